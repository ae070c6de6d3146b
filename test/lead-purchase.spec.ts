import { answer, button, expect, logIn, newMember, test, toast } from './app'

const lead = { id: 1101, businessSource: 0, provinceName: '广东', cityName: '东莞', companyTypeName: '制品加工企业', typeName: '塑胶原料', tradeName: 'PP 100%', type: 0, time: '2026-05-08' }

test('a member buys lead counts and looks into a company with one of them', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(`/#/packageMaterial/recharge/recharge?type=0&page=list&data=${encodeURIComponent(JSON.stringify(lead))}`)
  await expect(page.getByText('中国广东东莞某制品加工企业采购线索')).toBeVisible()
  await expect(page.getByText('暂无可用')).toHaveCount(3)
  await button(page, '确定').click()
  await answer(page, '前往充值')

  await button(page, '立即充值').click()
  await expect(toast(page)).toContainText('请确认您已阅读并同意')
  await page.getByText('我已阅读并同意').click()
  await page.getByText('5 条').click()
  const orders: unknown[] = []
  page.on('request', request => request.url().includes('addRechargeOrders') && orders.push(request.postDataJSON().resourceBundleQuantity))
  await button(page, '立即充值').click()
  await page.getByText('支付失败').click()
  await expect(toast(page)).toContainText('支付失败')
  await button(page, '立即充值').click()
  await page.getByText('确认支付').click()
  await answer(page)
  expect(orders).toEqual([5])

  await expect(page.getByText('5条')).toBeVisible()
  await button(page, '确定').click()
  await answer(page)
  await expect(page.getByText('购买成功！')).toBeVisible()
  await answer(page)
  await expect(page).toHaveURL(/materialDetail\?id=1101&type=0/)
  await expect(page.getByText('统一社会信用代码')).toBeVisible()
})
