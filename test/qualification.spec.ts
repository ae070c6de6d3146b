import type { Page } from '@playwright/test'
import { answer, becomes, button, codeOf, expect, logIn, newMember, newPhone, passCaptcha, row, stored, test, toast } from './app'

const route = '/#/packageUser/memberInfo/index'
const readable = 'src/static/images/qrcode.jpg'
const tooSmall = 'src/static/images/close_white.png'

async function choose(page: Page, file: string, tap: () => Promise<void>) {
  const chosen = page.waitForEvent('filechooser')
  await tap()
  await (await chosen).setFiles(file)
}

async function fillSide(page: Page, side: string) {
  await choose(page, readable, () => page.getByLabel(`上传${side}`).click())
  await expect(page.getByLabel(`删除${side}`)).toBeVisible()
}

async function setName(page: Page, name: string) {
  await row(page, '姓名').click()
  await page.locator('uni-input:visible input').fill(name)
  await button(page, '确认').click()
  await expect(row(page, '姓名')).toContainText(name)
}

test('an employee hands in his qualification, also after an interruption', async ({ page }) => {
  test.slow()
  await logIn(page, await newMember(page))
  await page.goto(route)
  await button(page, '提交审核').click()
  await expect(toast(page)).toHaveText('请上传身份证头像面')

  await choose(page, tooSmall, () => page.getByLabel('上传头像面').click())
  await expect(page.getByText('未能识别身份证信息')).toBeVisible()
  await choose(page, readable, () => answer(page, '重新上传'))
  await expect(row(page, '身份证号')).toContainText(/990101\d{12}/)
  await fillSide(page, '国徽面')
  await setName(page, '欧阳思远')

  await page.reload()
  await answer(page, '继续填写')
  await expect(row(page, '姓名')).toContainText('欧阳思远')
  await expect(row(page, '有效期')).toContainText(/^\*?有效期20\d\d-03-05 ~ /)
  for (const left of [3, 2, 1]) {
    await choose(page, readable, () => page.getByText('添加图片').first().click())
    await expect(page.getByText('添加图片')).toHaveCount(left - 1)
    await expect(page.getByText('上传成功')).toBeVisible()
  }
  await button(page, '提交审核').click()
  await answer(page)
  await expect(button(page, '联系客服')).toBeVisible()
  await expect(page.getByText('预计1-3个工作日完成审核')).toHaveCount(3)
  await expect(row(page, '姓名')).toContainText('欧阳思远')
  expect(await stored(page, 'memberInfo_draft')).toBe('')
})

test('a legal person is checked by SMS; a wrong name fails', async ({ page }) => {
  const phone = await newMember(page)
  await logIn(page, phone)
  await page.goto(route)
  await page.getByText('企业法人').click()
  await fillSide(page, '头像面')
  await fillSide(page, '国徽面')
  const name = await row(page, '姓名').locator('.break-all').innerText()

  await setName(page, '林无名')
  await row(page, '法人验证').click()
  await page.locator('uni-input:visible input').nth(0).fill(phone)
  await page.getByText('获取验证码').click()
  await expect(page.getByText(/^5\ds后重发$/)).toBeVisible()
  await page.locator('uni-input:visible input').nth(1).fill(await codeOf(page, phone))
  await button(page, '提交验证').click()
  await expect(page.getByText('姓名与身份证号码不一致')).toBeVisible()

  await setName(page, name)
  await page.getByText('重新验证').click()
  await button(page, '提交验证').click()
  await expect(page.getByText('已验证')).toBeVisible()
  await button(page, '提交审核').click()
  await expect(toast(page)).toHaveText('请上传企业铺面/门头照片')
  await expect(row(page, '铺面/门头照片')).toBeInViewport()
})

test('where the browser opens no window for a template that had to load, it is saved', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.addInitScript(() => (window.open = () => null))
  await page.goto(route)
  const saved = page.waitForEvent('download')
  await page.getByText('下载模板').first().click()
  expect((await saved).suggestedFilename()).toBe('岚禾通.pdf')
})

test('a draft is not for the next member on the same phone', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(route)
  await setName(page, '欧阳思远')
  expect(await stored(page, 'memberInfo_draft')).toContain('欧阳思远')

  await becomes(page, '13800000003')
  await page.reload()
  await expect(row(page, '姓名')).toContainText('陈田')
  await expect(page.getByText('检测到未完成的录入信息')).toBeHidden()
  expect(await stored(page, 'memberInfo_draft')).toBe('')
})

test('a contact proves his name, with a captcha on the way to the code', async ({ page }) => {
  const [member, phone] = [await newMember(page), newPhone()]
  const { authorization } = await (await page.request.get(`/session/${member}`)).json()
  const contact = { id: 0, linkman: '苏晓', phoneNumber: phone, officeNumber: '', type: 3, isDefault: 0, certification: 0 }
  await page.request.post('/gateway/member/leaguerLinkman/addLinkman', { headers: { authorization }, data: contact })
  await logIn(page, member)
  await page.route('**/sendMsg', route => route.fulfill({ json: { code: 3001, msg: '', data: null } }), { times: 1 })
  await page.goto('/#/packageUser/contactmgr/contactmgr?type=3')
  await page.getByText('实名认证').click()
  await fillSide(page, '头像面')
  await fillSide(page, '国徽面')
  await page.getByText('获取验证码').click()
  await passCaptcha(page)
  await expect(page.getByText(/^1[78]\ds后重发$/)).toBeVisible()
  await page.locator('uni-input:visible input').last().fill(await codeOf(page, phone))
  await button(page, '提交认证').click()
  await answer(page)
  await expect(page.getByText('实名认证成功！')).toBeVisible()
  await answer(page)
  await expect(page.getByText('已认证')).toBeVisible()
})
