import { answer, button, expect, logIn, newMember, test } from './app'

const list = '/#/packagebilluser/index/index'

test('a supplier says when the goods come, and their buyer sees it', async ({ page, browser }) => {
  await logIn(page, '13800000002')
  await page.goto(`${list}?type=100`)
  await page.getByText('苏州岚通高分子材料有限公司').first().waitFor()
  await button(page, '设置交货时间').click()
  const saved = page.waitForResponse('**/presellOrderForm/update')
  await page.locator('.wd-popup').getByText('确定').click()
  const { startTimeOfDelivery, id } = (await saved).request().postDataJSON()
  await expect(page.getByText('设置成功！')).toBeVisible()

  const buyer = await browser.newPage()
  await logIn(buyer, '13800000001')
  await buyer.goto(`/#/packagebilluser/preSaleDetail/preSaleDetail?id=${id}`)
  await expect(buyer.getByText(`${startTimeOfDelivery}-`)).toBeVisible()
  await buyer.close()
})

test('a member pays for a joint visit among his orders, and judges the lead', async ({ page }) => {
  const phone = await newMember(page)
  await logIn(page, phone)
  const { authorization } = await (await page.request.get(`/session/${phone}`)).json()
  await page.request.post('/gateway/portal/partTimeNew/addOrder', { headers: { authorization }, data: { sid: 1102, type: '1', businessSource: 0 } })

  await page.goto(list)
  await expect(page.getByText('暂无相关数据')).toBeVisible()
  await page.getByText('国内采购线索').click()
  await button(page, '立即付款').click()
  await page.getByText('确认支付').click()
  await answer(page)
  await expect(page.getByText('已付款', { exact: true }).last()).toBeVisible()

  await button(page, '评价').click()
  await button(page, '评价').click()
  await expect(page.getByText('请输入您想说的话！').last()).toBeVisible()
  await page.locator('textarea').fill('地址和联系人都对')
  await button(page, '评价').click()
  await answer(page)
  await answer(page)
  await expect(page).toHaveURL(/packagebilluser\/index/)
  await expect(button(page, '评价')).toHaveCount(0)
})
