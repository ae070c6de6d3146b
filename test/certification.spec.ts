import type { Page } from '@playwright/test'
import { answer, becomes, button, expect, logIn, newMember, row, stored, test, toast } from './app'

const form = '/#/packageUser/companyInfo/index'
const status = '/#/packageUser/companyStatus/index'
const readable = 'src/static/images/qrcode.jpg'
const tooSmall = 'src/static/images/close_white.png'

async function addLicence(page: Page, file: string) {
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').click()
  await (await chosen).setFiles(file)
}

async function setText(page: Page, label: string, text: string) {
  await row(page, label).click()
  await page.locator('uni-input:visible input').fill(text)
  await button(page, '确认').click()
  await expect(row(page, label)).toContainText(text)
}

async function fillRest(page: Page) {
  await row(page, '企业类型').click()
  await page.getByText('贸易企业').click()
  await page.getByText('代理商').click()
  await expect(row(page, '企业类型')).toContainText('贸易企业/代理商')
  await row(page, '企业所在地').click()
  for (const name of ['广东省', '东莞市', '樟木头镇']) await page.getByText(name, { exact: true }).last().click()
  await expect(row(page, '企业所在地')).toContainText('广东省 东莞市')
}

test('a member has his company certified, also after an interruption, and publishes at once', async ({ page }) => {
  test.slow()
  await logIn(page, await newMember(page))
  await page.goto(status)
  await button(page, '立即认证').click()
  await addLicence(page, readable)
  await button(page, '下一步').click()
  await expect(row(page, '企业名称')).toContainText(/东莞市.+公司/)
  await button(page, '提交审核').click()
  await expect(toast(page)).toHaveText('请填写企业缩写')
  await setText(page, '企业缩写', '禾岚')

  await page.reload()
  await answer(page, '继续填写')
  await expect(row(page, '企业缩写')).toContainText('禾岚')
  await fillRest(page)

  const name = await row(page, '企业名称').locator('.break-all').innerText()
  await setText(page, '企业名称', '苏州岚通高分子材料有限公司')
  await button(page, '提交审核').click()
  await answer(page, '确认')
  await expect(page.getByText('注册手机号：138****0002')).toBeVisible()
  await answer(page, '我已知晓')

  await setText(page, '企业名称', name)
  await page.route('**/editCompanyCertification', route => route.abort(), { times: 1 })
  await button(page, '提交审核').click()
  await answer(page, '确认')
  await expect(page.getByText('提交失败，请稍后重试')).toBeVisible()
  await answer(page, '知道了')
  await button(page, '提交审核').click()
  await answer(page, '确认')
  await expect(page.getByText('已提交', { exact: true })).toBeVisible()
  expect(await stored(page, 'companyInfoDraft')).toBe('')

  await page.goto(status)
  await page.getByText('查看认证资料').click()
  await row(page, '企业名称').click({ force: true })
  await expect(toast(page)).toHaveText('企业认证审核中，信息不可修改')

  await expect(async () => {
    await page.goto('/#/pages/userCenter/index')
    await page.reload()
    await expect(page.getByText('已认证')).toBeVisible({ timeout: 1000 })
  }).toPass()
  await page.getByText('呆滞料供应').click()
  await button(page, '发布').click()
  await expect(row(page, '供应单价')).toBeVisible()
})

test('a draft is for the member who began it; he can also begin anew', async ({ page }) => {
  const [first, second] = [await newMember(page), await newMember(page)]
  await logIn(page, first)
  await page.goto(form)
  await addLicence(page, tooSmall)
  await answer(page, '手动填写')
  await setText(page, '法定代表人', '欧阳思远')
  await page.reload()
  await expect(page.locator('uni-modal:visible')).toContainText('是否继续填写')
  // Who leaves the question without an answer has dropped nothing.
  await page.keyboard.press('Escape')
  await expect(page.locator('uni-modal:visible')).toHaveCount(0)
  expect(await stored(page, 'companyInfoDraft')).toContain('欧阳思远')
  await page.reload()
  await answer(page, '清空')
  await expect(page.getByText('添加图片')).toBeVisible()
  expect(await stored(page, 'companyInfoDraft')).toBe('')

  await addLicence(page, readable)
  await expect(button(page, '下一步')).not.toHaveClass(/is-disabled/)
  await becomes(page, second)
  await page.reload()
  await expect(page.getByText('添加图片')).toBeVisible()
  await expect(page.locator('uni-modal:visible')).toHaveCount(0)
})

test('a draft outlives its unanswered question while only pages are turned; an ended session leads to the login and tells no failure', async ({ page }) => {
  await logIn(page, await newMember(page))
  const texts = { companyName: '禾岚塑料', companyAbbreviation: '禾岚', legalRepresentative: '周青', unifySocialCreditCodes: '99440099MA', companyTypeOne: '贸易企业', provinceName: '广东省', addr: '塑料城1栋' }
  await page.route('**/getCompanyCertification', route => route.fulfill({ json: { code: 200, data: { businessLicenseStatus: 0, businessLicense: '/static/images/person.png', ...texts } } }))
  await page.goto(form)
  await button(page, '下一步').click()
  await setText(page, '法定代表人', '欧阳思远')
  await page.reload()
  await expect(page.locator('uni-modal:visible')).toContainText('是否继续填写')
  await page.keyboard.press('Escape')
  await button(page, '下一步').click()
  await expect(row(page, '法定代表人')).toContainText('周青')
  expect(await stored(page, 'companyInfoDraft')).toContain('欧阳思远')

  await page.evaluate(() => localStorage.setItem('sessionid', JSON.stringify({ type: 'string', data: 'ended' })))
  await button(page, '提交审核').click()
  await answer(page, '确认')
  await expect(page).toHaveURL(/loginPage/)
  await expect(page.getByText('账号/密码登录')).toBeVisible()
  await expect(page.getByText('提交失败')).toHaveCount(0)
})

test('a member whose state could not be fetched does not hand in over a certified company', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/getCompanyCertification', route => route.abort(), { times: 1 })
  await page.goto(form)
  await expect(toast(page)).toHaveText('加载失败')
  await addLicence(page, readable)
  await button(page, '下一步').click()
  await setText(page, '企业缩写', '禾岚')
  await fillRest(page)
  await button(page, '提交审核').click()
  await answer(page, '确认')
  await expect(page.getByText('认证信息已通过审核，不可修改')).toBeVisible()
  await expect(row(page, '企业名称')).toContainText('苏州岚通高分子材料有限公司')
})

test('a member whose state could not be fetched is not told that his company lacks it', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/getMemberAuthsStatus', route => route.abort(), { times: 1 })
  await page.goto(status)
  await page.getByText('重新加载').click()
  await expect(page.getByText('企业认证已通过')).toBeVisible()
})
