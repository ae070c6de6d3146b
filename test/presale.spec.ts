import type { Page } from '@playwright/test'
import type { PresaleOffer } from '../src/component/trade/presale'
import { answer, button, expect, logIn, row, test, toast, typePassword } from './app'

const input = (page: Page, label: string) => row(page, label).locator('input')
const wheel = (page: Page) => page.locator('.uni-picker-container:visible')

/** Takes what the wheel of a row stands on. */
async function turn(page: Page, label: string) {
  await row(page, label).click()
  await wheel(page).getByText('完成').click()
  await expect(row(page, label)).not.toContainText('请选择')
}
async function pick(page: Page, label: string, entry?: string) {
  await row(page, label).click()
  const name = entry ? page.getByText(entry, { exact: true }).locator('visible=true').last() : page.locator('.entry:visible').nth(1)
  await name.click()
  await expect(row(page, label)).not.toContainText('请选择')
}

/** The second sample member offers containers like those that he has on offer already. */
async function publish(page: Page, own: Partial<PresaleOffer>) {
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const headers = { authorization }
  const post = async (path: string, data: object) => (await (await page.request.post(`/gateway/member/presell/${path}`, { headers, data })).json()).data
  const offer: PresaleOffer = { ...(await post('getList', { status: 0, tradeType: 0 })).page.records[0], id: undefined, ...own }
  return { headers, offer: { ...offer, id: await post('add', offer) } }
}

test('a supplier offers containers, changes the offer and withdraws it', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packagepresaleuser/index/index')
  await button(page, '＋发布').click()
  await pick(page, '品名', 'PEEK')
  await pick(page, '制造商')
  await pick(page, '型号')
  await input(page, '每柜重量').fill('26.4')
  await input(page, '货柜数量').fill('3')
  await expect(row(page, '供应量')).toContainText('79.2 吨')
  await input(page, '单价').fill('520000')
  await input(page, '预付款比例').fill('30')
  await turn(page, '预计到港日期')
  await turn(page, '预计交货日期')
  await turn(page, '报价截至日期')
  await button(page, '立即发布').click()
  await expect(toast(page)).toHaveText('请选择时间范围！')
  await turn(page, '时间范围')
  await button(page, '立即发布').click()
  await answer(page)

  const card = page.locator('.card:visible', { hasText: 'PEEK/' }).first()
  await expect(card).toContainText('520000 元/吨')
  await card.getByText('编辑').click()
  await expect(input(page, '货柜数量')).toHaveValue('3')
  await input(page, '单价').fill('510000')
  await button(page, '保存').click()
  await answer(page)
  await expect(card).toContainText('510000')
  await card.getByText('撤盘', { exact: true }).click()
  await answer(page)
  await expect(card).toContainText('已撤盘')
  // The last offer of a trade name takes the filter by that name along.
  await page.getByText('品名', { exact: true }).click()
  await page.getByText('PEEK', { exact: true }).click()
  await expect(page.locator('.card:visible')).toHaveCount(1)
  await card.getByText('删除').click()
  await answer(page)
  await expect(page.getByText('PEEK')).toHaveCount(0)
  await expect(page.locator('.card:visible').first()).toBeVisible()
  await expect(page.getByText('品名', { exact: true })).toBeVisible()
})

test('containers that were sold since a supplier opened his list aren\'t on offer again when he corrects the price', async ({ page }) => {
  const { offer: { id } } = await publish(page, { quotePrice: '7001', countersQuantity: '6', restrictionQuantity: '', deliveryGuarantee: 1, advancePaymentRatio: '30' })
  const { authorization } = await (await page.request.get('/session/13800000001')).json()
  const buy = (countersQuantity: number) =>
    page.request.post('/gateway/portal/presellOrderForm/add', { headers: { authorization }, data: { presellId: id, countersQuantity, needInvoice: 2 } })
  await logIn(page, '13800000002')
  await page.goto('/#/packagepresaleuser/index/index')
  const card = page.locator('.card:visible', { hasText: /700[12] 元/ })
  await expect(card).toContainText('6个柜')
  await buy(2)
  await card.getByText('编辑').click()
  await expect(input(page, '货柜数量')).toHaveValue('4')
  await input(page, '单价').fill('7002')
  await buy(1)
  await button(page, '保存').click()
  await answer(page)
  await expect(toast(page)).toHaveText('发盘已变动，现有3个柜，请核对后再保存')
  await expect(input(page, '货柜数量')).toHaveValue('3')
  await button(page, '保存').click()
  await answer(page)
  await expect(card).toContainText('7002 元')
  await expect(card).toContainText('3个柜')
})

test('invoice details that didn\'t come aren\'t told to be missing', async ({ page }) => {
  await logIn(page, '13800000002')
  const { data } = await (await page.request.post('/gateway/portal/presell/getList', { data: { currentPage: 1, size: 1 } })).json()
  const offer = encodeURIComponent(JSON.stringify((data.records ?? data.page.records)[0]))
  await page.route('**/portal/invoiceInfo/getList', route => route.fulfill({ json: { code: 500, msg: '票据服务繁忙' } }))
  await page.goto(`/#/packagepresale/submitPreSale/submitPreSale?num=1&all=10&dj=1&data=${offer}`)
  await expect(toast(page)).toHaveText('票据服务繁忙')
  await expect(row(page, '选择票据')).toContainText('请选择')
  await expect(page.getByText('新增开票信息')).toHaveCount(0)

  await page.unroute('**/portal/invoiceInfo/getList')
  await page.getByText('我已阅读并同意').click()
  await button(page, '提交订单').click()
  await expect(row(page, '选择票据')).toContainText('苏州岚通高分子材料有限公司')
})

test('a buyer finds containers of another member and orders them once', async ({ page }) => {
  const { headers, offer } = await publish(page, { quotePrice: '8123.5', containerWeight: '26.4', countersQuantity: '5', restrictionQuantity: '3', deliveryGuarantee: 1, advancePaymentRatio: '30' })
  const sold = async () => {
    const { data } = await (await page.request.post('/gateway/member/presellOrderForm/getList', { headers, data: {} })).json()
    return data.records.filter(({ unitPrice }: { unitPrice: string }) => unitPrice === '8123.5')
  }
  const before = (await sold()).length

  await logIn(page, '13800000001')
  await page.goto('/#/packagepresale/index/index')
  await page.locator('input').fill(offer.modelName!)
  await page.keyboard.press('Enter')
  await page.locator('.card', { hasText: '8123.5' }).first().click()
  await button(page, '立即采购').click()
  for (let n = 0; n < 3; n++) await page.getByLabel('增加').click()
  await expect(toast(page)).toHaveText('最多可采购3个柜')
  await expect(page.getByText('643381.2元')).toBeVisible()
  await button(page, '确定').click()

  await page.getByText('不需要', { exact: true }).click()
  await expect(page.getByText('193014.36元').last()).toBeVisible()
  await button(page, '提交订单').click()
  await expect(toast(page)).toHaveText('请先预览合同！')
  await page.getByText('我已阅读并同意').click()
  const ordered = page.waitForRequest('**/presellOrderForm/add')
  await button(page, '提交订单').click()
  await answer(page)
  expect((await ordered).postDataJSON()).toMatchObject({ countersQuantity: '3', needInvoice: 2, invoiceId: '', fileUrl: '' })
  await expect(page).toHaveURL(/waitPage.*buyway=1/)
  await expect(page.getByText('待付款(定金)：193014.36元')).toBeVisible()

  // Whoever comes back to the order sees again how to pay it.
  await page.goBack()
  await button(page, '提交订单').click()
  await expect(page).toHaveURL(/waitPage/)
  // The offer below has fewer left, and no sheet lies over it any more.
  await page.goBack()
  await page.goBack()
  await expect(page.getByText('采购数量')).toHaveCount(0)
  await expect(page.getByText('2柜', { exact: true })).toBeVisible()
  const orders = await sold()
  expect(orders).toHaveLength(before + 1)
  expect(orders[0]).toMatchObject({ totalMoney: 643381.2 })
})

test('a buyer whose session has ended logs in, and is back on his order with his choices', async ({ page }) => {
  await logIn(page, '13800000002')
  const { data } = await (await page.request.post('/gateway/portal/presell/getList', { data: { currentPage: 1, size: 1 } })).json()
  const offer = encodeURIComponent(JSON.stringify((data.records ?? data.page.records)[0]))
  await page.goto(`/#/packagepresale/submitPreSale/submitPreSale?num=1&data=${offer}`)
  await page.getByText('不需要', { exact: true }).click()
  await page.getByText('我已阅读并同意').click()
  // A captcha that comes in between isn't told as a failure.
  await page.route('**/presellOrderForm/add', route => route.fulfill({ json: { code: 3001, msg: '' } }), { times: 1 })
  await button(page, '提交订单').click()
  await answer(page)
  await expect(page).toHaveURL(/verifycode/)
  // The toast keeps its last text: that of the order on its way.
  await expect(toast(page)).toBeHidden()
  await expect(toast(page)).toHaveText('订单提交中...')
  await page.goBack()
  await page.evaluate(() => localStorage.setItem('sessionid', JSON.stringify({ type: 'string', data: 'lapsed' })))
  await button(page, '提交订单').click()
  await answer(page)
  await typePassword(page, '13800000002', 'lanhe002')
  await expect(page.getByText('选择票据')).toBeHidden()
  const ordered = page.waitForRequest('**/presellOrderForm/add')
  await button(page, '提交订单').click()
  await answer(page)
  expect((await ordered).postDataJSON()).toMatchObject({ countersQuantity: '1', needInvoice: 2 })
})

test('a buyer sees what containers cost by now before he orders them', async ({ page }) => {
  await logIn(page, '13800000001')
  const { data } = await (await page.request.post('/gateway/portal/presell/getList', { data: { currentPage: 1, size: 1 } })).json()
  const offer = (data.records ?? data.page.records)[0]
  const ordered: string[] = []
  page.on('request', request => request.url().endsWith('/presellOrderForm/add') && ordered.push(request.url()))
  await page.route('**/presell/getDetails/*', route => route.fulfill({ json: { code: 200, data: { ...offer, quotePrice: 1 } } }), { times: 1 })
  await page.goto(`/#/packagepresale/submitPreSale/submitPreSale?num=1&data=${encodeURIComponent(JSON.stringify(offer))}`)
  await expect(page.getByText('1 元/吨', { exact: true })).toBeVisible()
  await page.getByText('不需要', { exact: true }).click()
  await page.getByText('我已阅读并同意').click()
  await button(page, '提交订单').click()
  await expect(toast(page)).toHaveText('报价已变动，请核对后再提交')
  await expect(page.getByText(`${offer.quotePrice} 元/吨`)).toBeVisible()
  expect(ordered).toEqual([])
})
