import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, newMember, row, test, toast } from './app'

/** What a member does on his other phone; gives the reply's data. */
async function otherPhone(page: Page, phone: string) {
  const { authorization } = await (await page.request.get(`/session/${phone}`)).json()
  return async (method: string, path: string, data?: object) =>
    (await (await page.request.fetch(`/gateway${path}`, { method, headers: { authorization }, data })).json()).data
}
type Other = Awaited<ReturnType<typeof otherPhone>>
const address = (linkman: string, ifDefault: 0 | 1) => ({ linkman, phone: '13800000009', provinceId: 11, provinceName: '江苏省', cityId: 12, cityName: '苏州市', areaId: '', areaName: '', addrDetail: `${linkman}仓`, ifDefault })

async function orderParcel(other: Other) {
  const { totalPrice: price } = (await other('GET', '/portal/smallOrder/getById/8021')).smallOrderVO
  return other('POST', '/portal/smallOrderForm/createOrder', { soId: 8021, orderCount: 25, price, totalPrice: (price * 25).toFixed(2), shippingMethod: 1 })
}

for (const [act, told] of [['取消订单', '订单状态已变化，请刷新后重试'], ['立即付款', '订单状态已变化，请核对后再付款']] as const) {
  test(`${act} on an order that another phone has cancelled says so and shows how it stands`, async ({ page }) => {
    const phone = await newMember(page)
    const other = await otherPhone(page, phone)
    const id = await orderParcel(other)
    await logIn(page, phone)
    await page.goto('/#/packagebilluser/index/index')
    await button(page, act).waitFor()
    await other('PUT', `/portal/smallOrderForm/cancelOrder/${id}`)
    await button(page, act).click()
    if (act === '取消订单') await answer(page)
    await expect(toast(page)).toHaveText(told)
    await expect(page.getByText('已取消')).toBeVisible()
    await expect(page.locator('.card uni-button')).toHaveCount(0)
  })
}

test('who comes back to a parcel that was withdrawn meanwhile is told so there, too', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageminbill/detail/detail?id=8018')
  await button(page, '立即采购').click()
  await page.getByLabel('增加').click()
  await page.route('**/smallOrder/getById/*', route => route.fulfill({ json: { code: 500, msg: '该供应信息已下架' } }))
  await button(page, '确定').click()
  await expect(page.getByText('该供应信息已下架，点击重试')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('该供应信息已下架', { exact: true }).locator('visible=true').first()).toBeVisible()
  await expect(button(page, '立即采购')).toHaveCount(0)
})

test('a supplier can\'t name the delivery time of an order that its buyer has cancelled meanwhile', async ({ page }) => {
  const buyer = await otherPhone(page, '13800000001')
  const { page: { records: [offer] } } = await (await otherPhone(page, '13800000002'))('POST', '/member/presell/getList', { status: 0, tradeType: 0 })
  const orderNo = await buyer('POST', '/portal/presellOrderForm/add', { presellId: offer.id, countersQuantity: 1, needInvoice: 2 })
  await logIn(page, '13800000002')
  await page.goto('/#/packagebilluser/index/index?type=100')
  const card = page.locator('.card', { hasText: orderNo })
  await card.getByText('设置交货时间').waitFor()
  const { records } = await buyer('POST', '/member/presellOrderForm/getList', {})
  await buyer('PUT', '/member/presellOrderForm/update', { status: 1, id: records.find((order: { orderNo: string }) => order.orderNo === orderNo).id })
  await card.locator('uni-button', { hasText: '设置交货时间' }).click()
  await page.locator('.wd-popup').getByText('确定').click()
  await expect(toast(page)).toHaveText('订单状态已变化，请刷新后重试')
  await expect(card.getByText('已取消')).toBeVisible()
  await expect(card.locator('uni-button')).toHaveCount(0)
})

test('a membership order that was cancelled on another phone can\'t be paid, and its list says so', async ({ page }) => {
  const phone = await newMember(page)
  const other = await otherPhone(page, phone)
  const { id } = await other('POST', '/member/orderInfo/createOrder', { method: '0', serviceId: 7, serviceTypeId: 73, payMethod: 2, invoice: 0 })
  await logIn(page, phone)
  await page.goto('/#/packageRenew/myOrder/myOrder')
  await page.getByText('再生塑料会员').click()
  await button(page, '付款').click()
  await button(page, '立即支付').waitFor()
  await other('PUT', `/portal/orderInfo/cancelOrder/${id}`)
  await button(page, '立即支付').click()
  await expect(toast(page)).toHaveText('订单已取消')
  await expect(button(page, '查看订单')).toBeVisible()
  // A refusal may also mean that the server is busy.
  await expect(button(page, '立即支付')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('订单已取消，看看其他的吧')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('已取消', { exact: true })).toBeVisible()
  await expect(button(page, '付款')).toHaveCount(0)
})

test('a company that was looked into on another phone is shown, and isn\'t sold twice', async ({ page }) => {
  const other = await otherPhone(page, '13800000002')
  await logIn(page, '13800000002')
  await page.goto('/#/packageMaterial/materialList/materialList')
  await page.getByText('查看企业').first().click()
  await button(page, '确定').waitFor()
  const { id: sid, businessSource } = JSON.parse(decodeURIComponent(new URLSearchParams(page.url().split('?')[1]).get('data')!))
  await other('POST', '/portal/partTimeNew/useResourceBundle', { sid, type: '0', businessSource })
  await button(page, '确定').click()
  await answer(page)
  await expect(page.getByText('您已购买过该企业的信息')).toBeVisible()
  await answer(page)
  await expect(page).toHaveURL(new RegExp(`materialDetail\\?id=${sid}`))
  await expect(page.getByText('统一社会信用代码')).toBeVisible()
})

test('a joint visit that was paid on another phone is refused with one message, and its contact shows', async ({ page }) => {
  const phone = await newMember(page)
  const other = await otherPhone(page, phone)
  await logIn(page, phone)
  await page.goto('/#/packageMaterial/materialDetail/materialDetail?id=1101&type=0')
  await button(page, '协同拜访').waitFor()
  const { orderNo } = await other('POST', '/portal/partTimeNew/addOrder', { sid: 1101, type: '1', businessSource: 0 })
  const { prepayid } = await other('POST', `/portal/partTimeNew/wechaPayRechargeForApp/0/${orderNo}`)
  await page.request.post(`/payments/${prepayid}`)
  await button(page, '协同拜访').click()
  await answer(page, '立即支付')
  await expect(page.getByText('您已购买该企业的协同拜访服务')).toBeVisible()
  await answer(page, '知道了')
  await expect(page.getByText('手机号：')).toBeVisible()
  await expect(button(page, '协同拜访')).toHaveCount(0)
  await expect(toast(page)).toBeHidden()
})

test('an order whose address was deleted on another phone asks for one, and takes none unseen', async ({ page }) => {
  const phone = await newMember(page)
  const other = await otherPhone(page, phone)
  await other('POST', '/portal/consigneeAddress/add', address('甲', 1))
  await other('POST', '/portal/consigneeAddress/add', address('乙', 0))
  await logIn(page, phone)
  await page.goto('/#/packageminbill/billsubmit/billsubmit?id=8001&num=100')
  await page.getByText('甲仓').click()
  await page.getByText('乙仓').click()
  await answer(page)
  await page.getByText('乙仓').click()
  const { records } = await other('POST', '/portal/consigneeAddress/getList', {})
  await other('DELETE', `/portal/consigneeAddress/${records.find(({ linkman }: { linkman: string }) => linkman === '乙').id}`)
  await page.getByText('删除').first().click()
  await answer(page)
  await expect(toast(page)).toHaveText('记录不存在')
  await expect(page.getByText('乙仓')).toHaveCount(0)
  await page.goBack()
  await button(page, '选择收货地址').click()
  await page.getByText('甲仓').click()
  await answer(page)
  await expect(button(page, '提交订单')).toBeVisible()
  await expect(page.getByText('甲仓')).toBeVisible()
})

test('a listing that was deleted on another phone is gone from the owner\'s list once it can\'t be changed', async ({ page }) => {
  const other = await otherPhone(page, '13800000002')
  const offers = async () => (await other('POST', '/member/presell/getList', { tradeType: 1 })).page.records
  const [first, second] = await offers()
  await logIn(page, '13800000002')
  await page.goto('/#/packagepresaleuser/index/index')
  await page.getByText('预售-美元').click()
  const cards = page.locator('.card:visible')
  const count = (await offers()).length
  await expect(cards).toHaveCount(count)
  await other('DELETE', '/member/presell/batchDelete', [first.id])
  await cards.first().getByText('删除').click()
  await answer(page)
  await expect(toast(page)).toHaveText('记录不存在')
  await expect(cards).toHaveCount(count - 1)
  await other('DELETE', '/member/presell/batchDelete', [second.id])
  await cards.first().getByText('编辑').click()
  await expect(page.getByText('未找到这条发盘')).toBeVisible()
  await page.goBack()
  await expect(cards).toHaveCount(count - 2)
})

test('a listing that another phone has withdrawn meanwhile isn\'t put on offer again by its open form', async ({ page }) => {
  const other = await otherPhone(page, '13800000002')
  await logIn(page, '13800000002')
  for (const [form, list, status] of [
    ['packageSlzjUser/slzjadd/slzjadd', '/member/zhujiInfo/m/getList', '/portal/adjuvant/m/updateStatus'],
    ['packageSlzjUser/smladd/smladd', '/member/masterbatch/m/getList', '/member/masterbatch/m/updateStatus'],
  ]) {
    const { page: { records } } = await other('POST', list!, { status: 0 })
    const { id } = records.find((listing: { price: number, productPicture?: string[], productPictures?: string[] }) => listing.price && (listing.productPicture ?? listing.productPictures)?.length)
    await page.goto(`/#/${form}?isEdit=true&id=${id}`)
    await expect(row(page, '发布状态')).toContainText('有效')
    await other('PUT', `${status}/${id}/1`)
    await button(page, '修 改').click()
    await answer(page)
    await expect(toast(page)).toHaveText('报价已变动，请核对后再保存')
    await expect(row(page, '发布状态')).toContainText('无效')
  }
})
