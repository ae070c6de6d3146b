/*
 * Follows membership orders through the list and their own page, from invoice and contract to
 * cancelling. The first test uses the orders a ready member already has; the second makes a new
 * member and creates an order and an invoice title by direct requests, so that only the invoice
 * itself is done by hand. Both check that the button for an invoice is gone once it has been asked
 * for.
 */
import { answer, button, codeOf, expect, logIn, newMember, test, toast } from './app'

test('a member follows his membership orders: invoice, contract, cancelling', async ({ page }) => {
  await logIn(page, '13800000002')
  // An init script runs before the page's own scripts at each load, so the manager's number is
  // there when the app first reads it. The dialog below names the same number, and the code is
  // fetched for it.
  await page.addInitScript(() => localStorage.setItem('khjlTel', JSON.stringify({ type: 'string', data: '13900000009' })))
  await page.goto('/#/packageRenew/myOrder/myOrder')

  await button(page, '申请开票').click()
  await page.getByText('91330200MA2LHT0022').click()
  await answer(page)
  await expect(page.getByText('申请开票')).toHaveCount(0)

  await button(page, '查看合同').click()
  await expect(page.getByText('您正在进行塑胶原料会员服务续费，请对您的电商经理手机号码（13900000009）进行验证，以确认交易')).toBeVisible()
  const sent = page.waitForResponse('**/sendSignContractMsg/*')
  await button(page, '获取验证码').click()
  // The code can be looked up only once the request that sends it has been answered.
  await sent
  await page.locator('uni-input:visible input').fill(await codeOf(page, '13900000009'))
  const file = page.waitForResponse('**/LHT202600002.pdf')
  await button(page, '确定').click()
  expect((await file).headers()['content-type']).toBe('application/pdf')

  await page.getByText('塑料助剂会员').click()
  await expect(page.getByText('浙江省/宁波市/余姚市/城东新区冶山路466号')).toBeVisible()
  // The first cancelling is refused in the body of the reply, and its message must reach the
  // member. The handler is then used up, so the second goes to the backend.
  await page.route('**/cancelOrder/*', route => route.fulfill({ json: { code: 8002, msg: '订单正在付款' } }), { times: 1 })
  await button(page, '取消订单').click()
  await answer(page)
  await expect(toast(page)).toContainText('订单正在付款')
  await button(page, '取消订单').click()
  await answer(page)
  await button(page, '查看订单').click()
  await expect(page.getByText('付款', { exact: true })).toHaveCount(0)
})

test('an order that got its invoice on its own page asks for none in the list', async ({ page }) => {
  const phone = await newMember(page)
  await logIn(page, phone)
  const { authorization } = await (await page.request.get(`/session/${phone}`)).json()
  // Direct requests don't pass through the app, so the session's token has to be added here by
  // hand.
  const post = (path: string, data: object) => page.request.post(`/gateway${path}`, { headers: { authorization }, data })
  await post('/member/orderInfo/createOrder', { method: '0', serviceId: 7, serviceTypeId: 73, payMethod: 1, invoice: 0 })
  await post('/portal/invoiceInfo/add', { type: 2, title: '苏州岚通', number: '9132050' })

  await page.goto('/#/packageRenew/myOrder/myOrder')
  await page.getByText('再生塑料会员').click()
  await button(page, '申请开票').click()
  await page.getByText('9132050').click()
  await answer(page)
  await expect(page.getByText('纳税人识别号')).toBeVisible()
  // The list was opened before the invoice was asked for; coming back must show the order's new
  // state.
  await page.goBack()
  await expect(button(page, '查看发票')).toBeVisible()
  await expect(button(page, '申请开票')).toHaveCount(0)
})
