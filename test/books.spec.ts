import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, newMember, row, test, toast } from './app'

const input = (page: Page, label: string) => row(page, label).locator('input')
const pickRegion = async (page: Page, label: string, names: string[]) => {
  await row(page, label).click()
  for (const name of names) await page.getByText(name, { exact: true }).first().click()
}

test('a buyer keeps the addresses that his goods go to', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto('/#/packagebilluser/shAddr/shAddr')
  await expect(page.getByText('你可以新增地址以方便收货')).toBeVisible()
  await button(page, '新建收货地址').click()
  await input(page, '收货人：').fill('周禾')
  await input(page, '手机号：').fill('13800000009')
  await button(page, '添加').click()
  await expect(row(page, '地区：').getByText('请选择地区！')).toBeVisible()
  await pickRegion(page, '地区：', ['江苏省', '苏州市', '吴中区'])
  await input(page, '详细地址：').fill('东吴南路88号&3#仓')
  await page.route('**/consigneeAddress/add', route => route.fulfill({ json: { code: 200, msg: '地址已满', data: 0 } }), { times: 1 })
  await button(page, '添加').click()
  await answer(page)
  await expect(toast(page)).toContainText('地址已满')
  await button(page, '添加').click()
  await answer(page)
  await expect(page.getByText('江苏省 苏州市 吴中区')).toBeVisible()

  await page.getByText('修改', { exact: true }).click()
  await expect(input(page, '详细地址：')).toHaveValue('东吴南路88号&3#仓')
  await input(page, '收货人：').fill('苏晓')
  await button(page, '修改').click()
  await answer(page)
  await expect(page.getByText('苏晓')).toBeVisible()

  await page.getByText('删除', { exact: true }).click()
  await answer(page)
  await expect(page.getByText('暂无收货地址')).toBeVisible()
})

test('new invoice details that their membership order did not get are not added twice', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto('/#/packagebilluser/addBill/addBill?type=1&apply=add&orderid=77')
  await button(page, '添加开票信息').click()
  for (const [label, text] of [['发票抬头：', '苏州岚通'], ['纳税识别号：', '9132050'], ['收件人：', '周禾'], ['手机号：', '13800000009']]) await input(page, label!).fill(text!)
  await pickRegion(page, '发票收件地址：', ['江苏省', '苏州市', '吴中区'])
  await button(page, '添加').click()
  await expect(row(page, '公司注册地址：').getByText('请输入公司注册地址！')).toBeVisible()
  await page.getByText('普通发票', { exact: true }).click()

  let bound = 0
  await page.route('**/updateInvoice/**', route => route.fulfill({ json: ++bound === 1 ? { code: 500, msg: '订单处理中' } : { code: 200, data: null } }))
  await button(page, '添加').click()
  await answer(page)
  await expect(toast(page)).toContainText('订单处理中')
  await button(page, '添加').click()
  await answer(page)
  await expect(page.getByText('9132050')).toHaveCount(1)
  expect(bound).toBe(2)
})
