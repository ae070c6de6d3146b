import { answer, button, expect, logIn, newMember, test } from './app'

test('a supplier who pays for the Vietnam station is its member at once', async ({ page }) => {
  await logIn(page, await newMember(page))
  const supply = '/#/packageMaterial/provideList/provideList?id=2101'
  await page.goto(supply)
  await expect(page.getByText('您尚未开通越南站供应商会员')).toBeVisible()
  await answer(page, '取消')

  await page.goto('/#/packageRenew/doOrder/doOrder?overday=0&type=1&kinds=5')
  await page.getByText('半年会员').click()
  await button(page, '立即续费').click()
  await page.locator('.wd-switch').click()
  await page.getByText('我已阅读并同意').click()
  await button(page, '提交订单').click()
  await answer(page)
  await button(page, '立即支付').click()
  await page.getByText('确认支付').click()
  await expect(page.getByText('支付成功')).toBeVisible()

  await page.goto(supply)
  await page.reload()
  await expect(page.getByText('您尚未发布越南站材料供应信息')).toBeVisible()
})
