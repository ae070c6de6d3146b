/*
 * Follows a buyer of small parcels from the list to the order and the counter-offer, with the
 * interruptions between: a slow address, a refusal, a lapsed session. Tests that check what is
 * sent begin to wait for the request before they submit, then compare its body with what was
 * chosen. The others check that the choices survive a failure.
 */
import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, row, test, toast, typeInto, typePassword } from './app'

const order = '/#/packageminbill/billsubmit/billsubmit?id=8001&num=100&price=1.00&finalPrice=0.01'
const search = async (page: Page, word: string) => {
  await page.locator('uni-input:visible input').first().fill(word)
  await page.keyboard.press('Enter')
}

test('a buyer finds a parcel, chooses how much, and follows his order', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageminbill/index/index')
  // The full count is awaited first, so that its disappearance after the search proves that the
  // list was narrowed.
  await expect(page.getByText('供应信息45条')).toBeVisible()
  await search(page, 'LLDPE')
  await expect(page.getByText('供应信息45条')).toHaveCount(0)
  await page.getByText(/^LLDPE\//).first().click()

  await button(page, '立即采购').click()
  const quantity = page.locator('uni-input:visible input')
  // 30 is not a whole number of packs and is refused. 25.5 followed by one press of 增加 must come
  // to 50.
  await typeInto(quantity, '30')
  await button(page, '确定').click()
  await expect(toast(page)).toContainText('请按照整包采购')
  await typeInto(quantity, '25.5')
  await page.getByLabel('增加').click()
  // The amount is read from the page and not fixed here; later steps compare the order with this
  // very text.
  const amount = await page.getByText('共50公斤').locator('uni-text').innerText()
  expect(amount).toMatch(/^￥\d+\.\d\d$/)
  await button(page, '确定').click()

  await expect(page.getByText(amount)).toBeVisible()
  await page.getByText('自提', { exact: true }).click()
  const sent = page.waitForRequest('**/createOrder')
  await button(page, '提交订单').click()
  await answer(page)
  // The page shows the amount with a currency sign and the request carries it without, hence the
  // slice. Fields of the body that are not named here are not compared.
  expect((await sent).postDataJSON()).toMatchObject({ orderCount: '50', totalPrice: amount.slice(1), shippingMethod: 1, needInvoice: 1, iiId: 1 })
  await expect(page).toHaveURL(/packagebilluser\/index/)
  await expect(page.getByText(amount.slice(1)).first()).toBeVisible()

  // Back on the form, the order just made can be looked at but not submitted a second time.
  await page.goBack()
  await expect(button(page, '查看订单')).toBeVisible()
  await expect(button(page, '提交订单')).toHaveCount(0)
})

test('an order waits for the address that was chosen last', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(order)
  await page.getByText('东吴南路88号').click()
  // The chosen address takes a second longer to arrive, so the order is submitted while it is
  // still on its way. The request must nevertheless carry address 2 and its street, not the one
  // shown before.
  await page.route('**/consigneeAddress/2', async (route) => {
    await page.waitForTimeout(1000)
    await route.continue()
  })
  await page.getByText('苏晓').click()
  await answer(page)
  const sent = page.waitForRequest('**/createOrder')
  await button(page, '提交订单').click()
  await answer(page)
  expect((await sent).postDataJSON()).toMatchObject({ caId: 2, addrDetail: expect.stringContaining('冶山路') })
})

test('an order that was not made says why and keeps what was chosen', async ({ page }) => {
  await logIn(page, '13800000002')
  // The code is 200 but data is null, so no order exists and msg holds the reason to show.
  await page.route('**/createOrder', route => route.fulfill({ json: { code: 200, msg: '该仓库今日停止发货', data: null } }))
  await page.goto(order)
  await page.getByText('自提', { exact: true }).click()
  await button(page, '提交订单').click()
  await answer(page)
  await expect(page.getByText('该仓库今日停止发货')).toBeVisible()
  await answer(page)
  // This note belongs to 自提, so seeing it shows that the chosen way of delivery was kept.
  await expect(page.getByText('(不含运费，物流费用自理)')).toBeVisible()
  await expect(button(page, '提交订单')).toBeVisible()
})

test('who orders a parcel after his session has ended logs in, and his choices are still there', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(order)
  await page.getByText('不需要', { exact: true }).click()
  // Replaces the stored session with one the server does not know, in the wrapped form in which
  // the app keeps its values. The page itself is not reloaded, so it learns of this when it
  // submits.
  await page.evaluate(() => localStorage.setItem('sessionid', JSON.stringify({ type: 'string', data: 'lapsed' })))
  await button(page, '提交订单').click()
  await answer(page)
  await typePassword(page, '13800000002', 'lanhe002')
  // The choice of invoice stays hidden because 不需要 was picked before the login and must still
  // hold.
  await expect(page.getByText('选择票据')).toBeHidden()
  await button(page, '提交订单').click()
  await answer(page)
  await expect(page).toHaveURL(/packagebilluser/)
})

test('a counter-offer that was refused keeps what was typed', async ({ page }) => {
  await page.goto('/#/packageminbill/hjDetail/hjDetail?id=8001&name=PP')
  // The number begins with 128, which the form refuses beside its row before anything is sent.
  for (const [label, text] of [['还盘数量', '500'], ['还盘单价(含税)', '7.9'], ['联系人', '周禾'], ['公司名称', '岚通'], ['手机号码', '12800000002']] as const) {
    await row(page, label).locator('input').fill(text)
  }
  await button(page, '提交').click()
  await expect(row(page, '手机号码').getByText('手机号码有误，请重新输入！')).toBeVisible()
  await row(page, '手机号码').locator('input').fill('13800000002')

  // One refusal, then the route steps aside, so the same form can be sent again unchanged and
  // succeed.
  await page.route('**/smallOrderCountBid/add/1', route => route.fulfill({ json: { code: 8002, msg: '还价次数已用完', data: null } }), { times: 1 })
  await button(page, '提交').click()
  await answer(page)
  await expect(toast(page)).toContainText('还价次数已用完')
  await expect(row(page, '还盘数量').locator('input')).toHaveValue('500')
  await button(page, '提交').click()
  await answer(page)
  await expect(page.getByText('还价成功！')).toBeVisible()
  await answer(page, '取消')
  // After success the form is emptied, unlike after the refusal, where 500 stayed.
  await expect(row(page, '还盘数量').locator('input')).toHaveValue('')
})
