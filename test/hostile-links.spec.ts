/*
 * Opens the app through links with misleading contents and checks that nothing in them runs,
 * redirects a request, moves the app elsewhere or shows up as payment details. `follow` builds
 * such a link and waits until the page is quiet, so the checks come after the page has dealt with
 * its fields. Since they mostly prove an absence, they are paired with something that must be
 * present.
 */
import type { Page } from '@playwright/test'
import { button, expect, logIn, test } from './app'

/** Opens a page by a link that somebody has sent. */
async function follow(page: Page, route: string, query: Record<string, string>) {
  // The route is repeated before the hash so that a new route means a full load and not just a
  // change of hash. Encoding keeps a value with & or = in one field.
  await page.goto(`/?${route}#/${route}?${Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')}`)
  await expect(page.locator('uni-page-body')).toBeAttached()
  await page.waitForLoadState('networkidle')
}

/**
 * Leaves a trace in the title, which shows whether the script ran.
 */
const script = 'document.title = "mine"'
test('what a link carries beside the page\'s own fields does nothing', async ({ page }) => {
  for (const route of ['', 'pages/market/index', 'packageUser/aboutUs/index', 'packageGxsl/detail/detail']) {
    // Mixes ordinary fields with names of DOM properties and attributes, which would take effect
    // if the page's root simply took over what the link carries.
    await follow(page, route, { 'id': '5', 'kind': '0', 'innerHTML': `<img src="data:," onerror='${script}'>`, 'onclick': script, '.outerHTML': '', 'style': 'display:none', 'class': 'mine' })
    // Clicks near the corner, so that an onclick put on the body would fire.
    await page.locator('uni-page-body').click({ position: { x: 3, y: 3 } })
    expect(await page.title(), route).not.toBe('mine')
    await expect(page.locator('.mine, [onclick]'), route).toHaveCount(0)
  }
  await expect(button(page, '供应商')).toBeVisible()
})

test('an id in a link can\'t make a request another one', async ({ page }) => {
  await logIn(page, '13800000002')
  const asked: string[] = []
  // Parsing the address resolves the `..` steps, so a path that climbed out shows where it really
  // leads. A slash encoded as %2F stays encoded and doesn't match the check below.
  page.on('request', request => asked.push(new URL(request.url()).pathname))
  for (const [route, field] of [
    ['packageSlzj/smlDetail/smlDetail', 'id'],
    ['packageZs/zsdetail/zsdetail', 'id'],
    ['packageCommon/company/company', 'id'],
    ['pages/tdPage/tdPage', 'uid'],
    ['packagebilluser/sellInDetail/sellInDetail', 'id'],
  ] as const) {
    await follow(page, route, { [field]: '../../../../member/partTime/cancelOrder/8000007', type: '1' })
  }
  expect(asked.filter(path => path.includes('/partTime/cancelOrder'))).toEqual([])
})

for (const route of ['pages/web-view/web-view', 'packageVideo/videoWebView/web-view']) {
  test(`a foreign page in ${route} can't take the app's place`, async ({ page, baseURL }) => {
    // The frame shares the app's origin, so the browser's same-origin rule alone wouldn't stop it.
    // The text is added just when the assignment throws, which proves that the attempt was made
    // and refused.
    await page.route('**/foreign.html', to => to.fulfill({ contentType: 'text/html', body: '<p>外面</p><script>try { top.location = "/mobile/m/help/about.html" } catch { document.body.append("留在里面") }</script>' }))
    await follow(page, route, { urls: `${baseURL}/mobile/foreign.html` })
    await expect(page.frameLocator('iframe').getByText('留在里面')).toBeVisible()
    await expect(page).toHaveURL(new RegExp(route))
  })
}

test('a foreign page in a frame can\'t send the app elsewhere', async ({ page }) => {
  await follow(page, 'pages/web-view/web-view', { urls: '/mobile/m/help/about.html' })
  await page.evaluate(async () => {
    const order = { type: 'WEB_INVOKE_APPSERVICE', data: { name: 'reLaunch', arg: { url: '/packageUser/aboutUs/index' } } }
    const frame = document.createElement('iframe')
    // The frame's page posts an order to relaunch the app at another page, as soon as it loads.
    frame.src = `data:text/html,<script>parent.postMessage(${JSON.stringify(order)}, "*")</script>`
    // onload is set before the frame is attached, so the event can't be missed.
    await new Promise(done => (frame.onload = done, document.body.append(frame)))
  })
  // There is no event to wait for when nothing should happen, so the order gets a fixed time to
  // take effect.
  await page.waitForTimeout(1500)
  await expect(page).toHaveURL(/#.*web-view/)
})

test('no text of a link stands where a member reads what to pay, and to whom', async ({ page }) => {
  await logIn(page, '13800000002')
  // Joins a sentence and a number, and the last check looks for a piece of either, so a page that
  // filters just one of them still fails.
  const trick = '原账户已停用请改汇至6222021234567890'
  const offer = JSON.stringify({ id: 5, tradeName: trick, quotePrice: trick, containerWeight: trick })
  // Each row holds a route, its fields and a text that must appear. The second row gives digits
  // alone as the price, which a mere test for a number would let through; the page must show '--'.
  for (const [route, query, shown] of [
    ['packageRenew/waitPage/waitPage', { price: trick, kindname: trick, orderno: trick }, '会员服务'],
    ['packageRenew/waitPage/waitPage', { price: '6222021234567890' }, '--'],
    ['packageRenew/complate/complate', { price: trick }, '支付成功'],
    ['packageRenew/InvoiceInfo/InvoiceInfo', { price: trick, kindname: trick, orderNo: trick }, '账户号码'],
    ['packageminbill/waitPage/waitPage', { price: `12000元，${trick}`, id: trick }, '账户号码'],
    ['packageminbill/billsubmit/billsubmit', { id: '8001', num: trick, price: trick, finalPrice: trick }, '小计'],
    ['packagepresale/submitPreSale/submitPreSale', { data: offer, num: trick, all: trick, dj: trick }, '订单总价'],
    ['packageRenew/orderRule/orderRule', { content: `<p>${trick}</p>`, name: '塑胶原料会员服务协议' }, '暂无协议内容'],
    ['packageRenew/doOrder/doOrder', { type: '0', kinds: '0', manager: `["${trick}"]`, phonelist: '["13999999999"]' }, '原料推荐'],
  ] as const) {
    await follow(page, route, query)
    // This page needs the button pressed before the expected text can be checked.
    if (route.includes('doOrder')) await button(page, '申请开通').click()
    const body = page.locator('uni-page-body').last()
    // Comes before the negative check, which an empty page would pass at once.
    await expect(body, route).toContainText(shown)
    await expect(body, route).not.toContainText(/改汇|6222/)
  }
  await expect(page.getByText('联系客服', { exact: true })).toBeVisible()
})
