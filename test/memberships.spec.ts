/*
 * Walks through buying memberships: renewing and paying one, opening one through a manager by
 * telephone, and returning from a purchase to the page that asked for it. Pages get their input
 * from the query behind the hash, from local storage and from the member's data, and the tests set
 * each of these as needed. Much is checked by going back and forward in the history, because a
 * page returned to must show the present state and not that of its first visit.
 */
import { answer, button, expect, logIn, newMember, test, toast } from './app'

test('a member renews a membership and pays it once', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto('/#/packageRenew/doOrder/doOrder?overday=0&type=1&kinds=2')
  await page.getByText('年度会员').click()
  await button(page, '立即续费').click()
  await expect(page.getByText('续费 (1年)')).toBeVisible()
  // Each submission stops at the first thing missing: first the choice about the invoice, then,
  // once the switch is set, the consent to the agreement.
  await button(page, '提交订单').click()
  await expect(toast(page)).toContainText('请选择开票信息')
  await page.locator('.wd-switch').click()
  await button(page, '提交订单').click()
  await expect(toast(page)).toContainText('请先阅读并勾选')
  await page.getByText('再生塑料会员服务协议').click()
  await expect(page.locator('uni-page-body .card')).toContainText('再生塑料')
  // The form has to keep its switch while the agreement is read, or the next submission would stop
  // at the invoice again.
  await page.goBack()
  await page.getByText('我已阅读并同意').click()
  await button(page, '提交订单').click()
  await answer(page)

  await expect(page.getByText('岚禾通网订单-再生塑料会员服务续费')).toBeVisible()
  const asked: string[] = []
  page.on('request', request => request.url().includes('wechaPayForApp') && asked.push(request.url()))
  await button(page, '立即支付').click()
  await page.getByText('支付失败').click()
  await expect(toast(page)).toContainText('支付失败')

  // Until it is paid, the same membership can't be ordered again.
  await page.goBack()
  await button(page, '提交订单').click()
  await answer(page)
  await expect(page.getByText('您已经有再生塑料会员的订单在进行中，请勿重复下单')).toBeVisible()
  await answer(page, '取消')
  // Going forward returns to the payment page of the order left unpaid, so the second attempt pays
  // that same order and needs no new one.
  await page.goForward()

  await button(page, '立即支付').click()
  await page.getByText('确认支付').click()
  await expect(page.getByText('支付成功')).toBeVisible()
  await expect(page.getByText('￥1800')).toBeVisible()
  await page.goBack()
  await expect(button(page, '立即支付')).toHaveCount(0)
})

test('the raw-material membership is opened by telephone; a transfer is told in full', async ({ page }) => {
  await logIn(page, '13800000001')
  // The login has told who looks after the member.
  await page.addInitScript(() => localStorage.setItem('khjlTel', JSON.stringify({ type: 'string', data: '13900000010' })))
  const managers = ['何立新', '苏晓']
  // Names and telephones are two lists matched by position. The stored number is the second in
  // phonelist, so the second name alone may be offered. Both lists are JSON and have to be encoded
  // to survive in the address.
  await page.goto(`/#/packageRenew/doOrder/doOrder?type=0&kinds=0&manager=${encodeURIComponent(JSON.stringify(managers))}&phonelist=${encodeURIComponent('["13900000009","13900000010"]')}`)
  await button(page, '申请开通').click()
  await expect(page.getByText('请联系您的专属客户经理')).toBeVisible()
  await page.getByText('客户经理', { exact: true }).click()
  await expect(page.getByText('何立新')).toHaveCount(0)
  await page.getByText('苏晓').click()
  await expect(page.getByText('请联系您的专属客户经理')).toBeHidden()

  await page.goto('/#/packageminbill/waitPage/waitPage?id=XH1&price=费用待定')
  await expect(page.getByText('待付款：费用待定')).toBeVisible()
  await expect(page.getByText('说明：')).toHaveCount(0)
})

test('who comes back from buying a membership isn\'t asked to buy it', async ({ page }) => {
  await logIn(page, '13800000002')
  let permission = 0
  // The real reply is passed on with three fields replaced. The permission is read at each
  // request, so setting it to 1 later stands for a purchase made in the meantime.
  await page.route('**/homepage/getMemberInfo', async (route) => {
    const reply = await (await route.fetch()).json()
    await route.fulfill({ json: { ...reply, data: { ...reply.data, rebirthPermission: permission, rebirthExpires: 0, rebirthEndTime: '2099-12-31' } } })
  })
  await page.goto('/#/packageZsUser/zsslmgr/zsslmgr')
  await page.getByText('立即开通').click()
  await expect(button(page, '申请开通')).toBeVisible()
  permission = 1
  // The first visit loaded a permission of 0. The term of validity can appear only if the page
  // asks for the member's data again on return.
  await page.goBack()
  await expect(page.getByText('有效期至')).toBeVisible()
})
