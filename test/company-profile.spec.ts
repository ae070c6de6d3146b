import type { Page } from '@playwright/test'
import { answer, button, codeOf, expect, logIn, newMember, row, test, toast } from './app'

const basics = '/#/packageUser/infocomplete/infocomplete'
const profile = '/#/packageUser/companyall/companyall'
const input = (page: Page, label: string) => row(page, label).locator('input')
const pick = async (page: Page, label: string, ...names: string[]) => {
  await row(page, label).click()
  for (const name of names) await page.getByText(name, { exact: true }).last().click()
}
const blurred = { name: 'certificate.png', mimeType: 'image/png', buffer: Buffer.from('too little to be read') }
const addPicture = async (page: Page, file: string | typeof blurred = 'src/static/images/person.png') => {
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').click()
  await answer(page)
  await (await chosen).setFiles(file)
}

test('a member tells the basics of his company and goes on to its profile; neither form loses what the other keeps', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(basics)
  await input(page, '企业名称').fill('广东青禾塑料有限公司')
  await input(page, '企业缩写').fill('青禾')
  await page.route('**/files/', route => route.abort(), { times: 1 })
  await addPicture(page)
  await expect(toast(page)).toContainText('上传失败')
  await expect(page.getByLabel('删除')).toHaveCount(0)
  await addPicture(page)
  await expect(page.getByLabel('删除')).toHaveCount(1)

  await pick(page, '企业类型', '其他')
  await expect(row(page, '企业类型')).toContainText('其他')
  await pick(page, '企业类型', '生产企业', '改性厂')
  await expect(row(page, '企业类型')).toContainText('生产企业->改性厂')
  await pick(page, '企业类型', '贸易企业')
  await expect(page.getByText('代理商', { exact: true })).toBeVisible()
  await page.goBack()
  await button(page, '保 存').click()
  await expect(row(page, '企业类型')).toContainText('请选择企业类型')
  await pick(page, '企业类型', '贸易企业', '代理商')
  await button(page, '保 存').click()
  await answer(page)

  await expect(page).toHaveURL(/companyall/)
  await expect(row(page, '企业类型')).toContainText('贸易企业 代理商')
  await pick(page, '企业所在地', '江苏省', '苏州市', '吴中区')
  await input(page, '生产线').fill('12')
  await page.route('**/updateBaseInfo', route => route.fulfill({ json: { code: 500, msg: '资料审核中' } }), { times: 1 })
  const save = async () => {
    await button(page, '修 改').click()
    await answer(page)
  }
  await save()
  await expect(toast(page)).toContainText('资料审核中')
  await save()
  await expect(toast(page)).toContainText('修改成功')

  await page.goto(basics)
  await expect(row(page, '地址选择')).toContainText('江苏省 苏州市 吴中区')
  const saved = page.waitForRequest('**/updateBaseInfo')
  await button(page, '保 存').click()
  expect((await saved).postDataJSON()).toMatchObject({ id: 0, productionLine: '12', companyTypeOnTwo: '代理商', areaName: '吴中区' })
})

test('the basics that are saved after the profile above them take nothing back', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(basics)
  await input(page, '企业缩写').fill('岚通塑料')
  await page.getByText('+添加更多企业信息').click()
  await input(page, '员工人数').fill('321')
  await row(page, '企业详细地址').locator('textarea').fill('青禾路2号')
  await button(page, '修 改').click()
  await answer(page)
  await expect(toast(page)).toContainText('修改成功')
  await page.goBack()

  await expect(input(page, '详细地址')).toHaveValue('青禾路2号')
  await expect(input(page, '企业缩写')).toHaveValue('岚通塑料')
  const saved = page.waitForRequest('**/updateBaseInfo')
  await button(page, '保 存').click()
  expect((await saved).postDataJSON()).toMatchObject({ companyAbbreviation: '岚通塑料', addr: '青禾路2号', numberOfEmployees: '321' })
})

test('what was typed into a profile outlasts the handing in of a certificate', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.route('**/getCompanyInfo', route => route.abort(), { times: 1 })
  await page.goto(profile)
  await page.getByText('网络出错，点击重试').click()
  await input(page, '企业签名').fill('现货直发')
  await page.getByText('企业认证', { exact: true }).click()
  await page.getByText('添加其他企业认证>>').click()
  await pick(page, '认证大类', '体系认证')
  await pick(page, '认证小类', 'ISO9001')
  await addPicture(page, blurred)
  const reloaded = page.waitForResponse('**/getCompanyInfo')
  await button(page, '上 传').click()
  await answer(page, '取消')
  await reloaded
  await page.getByLabel('原因').click()
  await answer(page, '知道了')
  await page.getByText('企业信息', { exact: true }).last().click()
  await expect(input(page, '企业签名')).toHaveValue('现货直发')

  await page.getByText('企业认证', { exact: true }).click()
  await page.getByLabel('删除').click()
  await answer(page)
  await expect(page.getByText('暂无认证')).toBeVisible()
})

test('a manager binds his e-mail address and his WeChat, and his card keeps both', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(`${profile}?bar=2`)
  await input(page, '部门').fill('销售部')
  await pick(page, 'Email')
  const email = `${Date.now()}@example.com`
  await page.locator('uni-input:visible input').fill(email)
  await button(page, '发送邮件').click()
  await answer(page)
  await page.locator('uni-input:visible input').fill(await codeOf(page, email))
  await button(page, '确认').click()
  await answer(page)
  await expect(row(page, 'Email')).toContainText(email)

  await row(page, '微信').click()
  await expect(page.getByText('点击二维码长按关注公众号进行绑定')).toBeVisible()
  await expect(row(page, '微信')).toContainText('已绑定')
  await expect(page.getByText('点击二维码长按关注公众号进行绑定')).toHaveCount(0)

  const saved = page.waitForRequest('**/updateEcManagerInfo')
  await button(page, '修 改').click()
  await answer(page)
  expect((await saved).postDataJSON()).toMatchObject({ email, department: '销售部' })
  await row(page, '微信').click()
  await answer(page)
  await expect(row(page, '微信')).toContainText('未绑定')
})

test('what a member tells of his company stands in its shop', async ({ page }) => {
  await logIn(page, '13800000005')
  await page.goto(profile)
  await row(page, '企业详细地址').locator('textarea').fill('青禾路88号')
  await button(page, '修 改').click()
  await answer(page)
  await expect(toast(page)).toContainText('修改成功')
  await page.getByText('电商经理', { exact: true }).click()
  await input(page, '电话').fill('0757-22223333')
  await button(page, '修 改').click()
  await answer(page)
  await expect(toast(page)).toContainText('修改成功！')

  await page.goto('/#/packageCommon/company/company?id=105')
  await page.getByText('联系我们').click()
  await expect(page.getByText(/青禾路88号/)).toBeVisible()
  await expect(page.getByText('0757-22223333')).toBeVisible()
})
