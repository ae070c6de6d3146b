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

test('an order from stock goes to another address of the book; cancelled, it gives its goods back', async ({ page }) => {
  await logIn(page, '13800000002')
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const headers = { authorization }
  const parcel = async () => (await (await page.request.get('/gateway/portal/smallOrder/getById/8033')).json()).data.smallOrderVO
  const { totalPrice: price, count } = await parcel()
  const order = { soId: 8033, orderCount: 25, price, totalPrice: (price * 25).toFixed(2), shippingMethod: 2, caId: 1, provinceName: '江苏省', addrDetail: '东吴南路88号', linkman: '周禾', phone: '13800000002', payType: 1, needInvoice: 2 }
  const { data: id } = await (await page.request.post('/gateway/portal/smallOrderForm/createOrder', { headers, data: order })).json()

  expect((await parcel()).count).toBe(count - 25)

  await page.goto(list)
  const card = page.locator('.card', { hasText: String(id) })
  await card.getByText('采购数量').click()
  await expect(page.getByText('待付款：费用待定')).toBeVisible()
  await page.getByText('东吴南路88号').click()
  await page.getByText('苏晓').click()
  await answer(page)
  await expect(page.getByText('城东新区冶山路466号')).toBeVisible()

  await page.goBack()
  await card.locator('uni-button', { hasText: '取消订单' }).click()
  await answer(page)
  await expect(page.getByText('订单已取消,看看其他的吧')).toBeVisible()
  expect((await parcel()).count).toBe(count)
  await button(page, '返回上一页').click()
  await expect(card.getByText('已取消')).toBeVisible()
  await expect(card.locator('uni-button')).toHaveCount(0)
})

test('an invitation to a joint visit stands among the orders at once', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(`${list}?type=1`)
  const cards = page.locator('.card', { hasText: '订单编号' })
  await button(page, '邀请协同拜访').waitFor()
  const before = await cards.count()
  await button(page, '邀请协同拜访').click()
  await answer(page)
  await answer(page, '立即邀请')
  await expect(cards).toHaveCount(before + 1)
  await expect(cards.first()).toContainText('待审核')
})

test('an order shows what another has done while its page lay below, and stays in sight meanwhile', async ({ page }) => {
  await logIn(page, '13800000002')
  const headers = { authorization: (await (await page.request.get('/session/13800000002')).json()).authorization }
  const ids = async (path: string) => (await (await page.request.post(`/gateway/${path}`, { headers, data: { currentPage: 1, size: 1 } })).json()).data.records[0].id
  for (const [address, operation] of [
    [`billDetail/billDetail?id=${await ids('portal/smallOrderForm/getList')}`, /smallOrderForm\/\d+$/],
    [`preSaleDetail/preSaleDetail?id=${await ids('member/presellOrderForm/getList')}`, /presellOrderForm\/getDetails\/\d+$/],
    [`sellInDetail/sellInDetail?type=1&id=${await ids('member/partTime/myBuy')}`, /myBuyOrderDetails\/\d+$/],
  ] as const) {
    const asked: string[] = []
    let number = 'NUMBER1'
    let answers = Promise.resolve()
    await page.route(operation, async (route) => {
      asked.push(route.request().url())
      const text = await (await route.fetch()).text()
      await answers
      await route.fulfill({ contentType: 'application/json', body: text.replace(/"orderNo":"[^"]*"/g, `"orderNo":"${number}"`) })
    })
    await page.goto(`/#/packagebilluser/${address}`)
    await expect(page.getByText('NUMBER1')).toBeVisible()
    expect(asked, address).toHaveLength(1)

    number = 'NUMBER2'
    let answer = () => {}
    answers = new Promise(done => (answer = done))
    await page.goto('/#/packageUser/aboutUs/index')
    await expect(page.getByText('NUMBER1')).toBeHidden()
    await page.goBack()
    await expect.poll(() => asked.length).toBe(2)
    await expect(page.getByText('NUMBER1')).toBeVisible()
    answer()
    await expect(page.getByText('NUMBER2')).toBeVisible()
  }
})
