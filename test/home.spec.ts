/*
 * Checks the home page in a browser: how much it loads, how it copes with slow, partial or failing
 * replies, how the city is chosen, and whether its figures agree with the pages behind them.
 * Replies are held back, replaced or aborted through page.route, set up before the page or action
 * that asks. `askedCity` and `idOf` together prove a city by its id in a request header, not
 * merely by the name on screen.
 */
import { gzipSync } from 'node:zlib'
import { devices, type Page } from '@playwright/test'
import { answer, expect, logIn, test } from './app'

const shenzhen = { latitude: 22.54, longitude: 114.06 }

/** The city that the next page asks prices for. */
async function askedCity(page: Page) {
  // The wait starts before the click, or the request could be missed. Calling this leaves the home
  // page.
  const request = page.waitForRequest(/\/gateway\//)
  await page.getByText('行情', { exact: true }).click()
  return (await request).headers().cityid
}
async function idOf(page: Page, name: string) {
  // Flattens the provinces into one list of cities and looks for the exact name; an unknown name
  // throws. The id becomes a string because header values are strings.
  const { data } = await (await page.request.get('/gateway/portal/ip/getIpInfo')).json()
  return String(data.addrList.flatMap((province: any) => province.children).find((city: any) => city.name === name).id)
}

test('the first open loads little, and no charts', async ({ page }) => {
  const loaded = { script: [] as Buffer[], stylesheet: [] as Buffer[] }
  // Listening starts before the page opens, so the earliest files count too.
  page.on('response', async (response) => {
    const type = response.request().resourceType()
    if (type === 'script' || type === 'stylesheet') loaded[type].push(await response.body())
  })
  await page.goto('/')
  // The last block, whose code comes after the first screen.
  await expect(page.getByText('企业推荐')).toBeAttached()
  await page.waitForLoadState('networkidle')
  // Gzips the files one by one, as they would travel, and gives the sum in units of 1024 bytes.
  const size = (files: Buffer[]) => files.reduce((sum, file) => sum + gzipSync(file).length, 0) / 1024
  // The lower bound catches a run that measured next to nothing and would otherwise pass the upper
  // one.
  expect(size(loaded.script)).toBeGreaterThan(50)
  expect(size(loaded.script)).toBeLessThan(150)
  expect(size(loaded.stylesheet)).toBeLessThan(25)
  // zrender is the drawing layer under ECharts, so its name in a script would mean that chart code
  // came along.
  expect(loaded.script.some(file => file.includes('zrender'))).toBe(false)
})

test('a slow line shows the title bar at once', async ({ page }) => {
  // The handler never answers, so styles and scripts hang for good and the first paint has to come
  // from the HTML alone.
  await page.route(/\.(css|js)$/, () => {})
  // The load event would wait for those hanging files, so the test goes on as soon as the
  // navigation is committed.
  await page.goto('/', { waitUntil: 'commit' })
  await expect.poll(() => page.evaluate(() => performance.getEntriesByName('first-contentful-paint').length)).toBe(1)
})

test('the strip turns to the trades and back, and the menu leads to the market', async ({ page }) => {
  await page.goto('/')
  const trades = page.getByText('成交统计')
  await trades.click()
  await expect(page.getByText('ABS成交量')).toBeInViewport({ ratio: 1 })
  // Gives the sliding time to end, so that the highlight is checked at rest and not in passing.
  await page.waitForTimeout(600)
  await expect(trades).toHaveClass(/text-link/)
  // Scrolls the strip from outside, without a tap on its heading; the highlight must follow the
  // position.
  await page.getByText('华南塑胶原料').evaluate(card => card.scrollIntoView())
  await expect(page.getByText('价格指数', { exact: true })).toHaveClass(/text-link/)

  await page.getByText('行业数据').first().click()
  await expect(page).toHaveURL(/pages\/market\/index/)
})

test('a shared location changes the city, its id included, before the city list was ever seen', async ({ page, context }) => {
  await page.goto('/')
  await page.getByText('开启', { exact: true }).click()
  await expect(page.getByText('需要定位权限，请在设置中开启定位权限')).toBeVisible()
  await page.getByText('取消', { exact: true }).click()

  // The first try ran without the permission and led to the dialog; now the same button must
  // succeed.
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation(shenzhen)
  await page.getByText('开启', { exact: true }).click()
  await expect(page.getByText(/^深圳市?$/)).toBeVisible()
  await expect(page.getByText('开启定位权限')).toBeHidden()
  expect(await askedCity(page)).toBe(await idOf(page, '深圳'))
})

// Each list is a sequence of taps made before the city is picked, covering different ways to start
// or restart locating.
for (const taps of [['东莞', '重新定位'], ['东莞', '重新定位', '取消', '东莞'], ['开启', '东莞']]) {
  test(`a city picked by hand stays, though a location comes late after ${taps.join(', ')}`, async ({ page, context }) => {
    let answerLocation = () => {}
    // The executor runs at once, so answerLocation already resolves `picked` when the route below
    // uses it.
    const picked = new Promise<void>(done => (answerLocation = done))
    await page.route('**/geocode/regeo*', async (route) => {
      // Holds the address lookup until the test lets go, which makes the location arrive after the
      // choice by hand.
      await picked
      await route.continue()
    })
    await page.goto('/')
    await expect(page.getByText('开启', { exact: true })).toBeVisible()
    await context.grantPermissions(['geolocation'])
    await context.setGeolocation(shenzhen)
    const asked = page.waitForRequest(/geocode\/regeo/)
    for (const text of taps) await page.getByText(text, { exact: true }).first().click()
    // Makes sure a lookup is really under way; otherwise nothing would come late.
    await asked
    await page.locator('uni-input:visible input').fill('漯')
    await page.getByText('漯河').click()
    await expect(page.getByText('您确定将地址切换成漯河吗？')).toBeVisible()
    await answer(page)
    await expect(page.getByText('ABS价格指数')).toBeVisible()

    // Waits for the reply from before the release, so that it can't slip by.
    const located = page.waitForResponse(/geocode\/regeo/)
    answerLocation()
    await located
    // A wrong change of city would come shortly after the reply, so the name is checked after a
    // pause, not at once.
    await page.waitForTimeout(300)
    await expect(page.getByText('漯河', { exact: true })).toBeVisible()
    expect(await askedCity(page)).toBe(await idOf(page, '漯河'))
  })
}

test.describe('on an iPhone', () => {
  // Changes the user agent alone; the rest of the browser's settings stay.
  test.use({ userAgent: devices['iPhone 13'].userAgent })

  test('the terms are asked for once', async ({ page }) => {
    await page.goto('/')
    const terms = page.getByText('我们非常重视您的个人信息和隐私保护')
    await expect(terms).toBeVisible()
    await expect(page.locator('uni-tabbar')).toBeHidden()
    // Declining isn't remembered: after a reload the terms are there to be accepted. Accepting
    // must last through the next reload.
    await page.getByText('暂不使用').click()
    await page.reload()
    await page.getByText('同意', { exact: true }).click()
    await expect(terms).toBeHidden()
    await expect(page.locator('uni-tabbar')).toBeVisible()
    await page.reload()
    // Content must show first, because a page still loading has no terms on it either.
    await expect(page.getByText('ABS价格指数')).toBeVisible()
    await expect(terms).toBeHidden()
  })
})

test('what the server leaves out leaves the rest standing', async ({ page }) => {
  // The statistic has a name but no figures, so it must not appear, while the strip's heading
  // does.
  await page.route('**/homePage/m/index', route => route.fulfill({ json: { code: 200, data: { background: null, menu: null, banner: null, transactionStatistics: [{ name: 'ABS成交量' }] } } }))
  await page.goto('/')
  await expect(page.getByText('成交统计')).toBeVisible()
  await expect(page.getByText('ABS成交量')).toBeHidden()
})

test('opened without a network, it can be asked again', async ({ page }) => {
  await page.route('**/homePage/m/index', route => route.abort())
  await page.goto('/')
  const again = page.getByText('点击重试')
  await expect(again).toBeVisible()
  // The block is lifted before the retry, so the tap itself must bring the page back.
  await page.unroute('**/homePage/m/index')
  await again.click()
  await expect(page.getByText('ABS价格指数')).toBeVisible()
  await expect(again).toBeHidden()
})

test('the contact of an offer is called, the offer leads to the grade\'s quotes', async ({ page }) => {
  await page.goto('/')
  const offer = page.locator('.offer', { hasText: '家供应商' }).first()
  // Both run together so that the wait is in place before the click. The number is 139 and eight
  // more digits, eleven in all.
  await Promise.all([page.waitForRequest(/^tel:139\d{8}$/), offer.locator('.i-tabler-phone-filled').click()])
  const name = (await offer.locator('.title').textContent())!
  // The offer reads trade name, model, maker; the page behind it puts the maker second.
  const [tradeName, modelName, maker] = name.split('/')
  const [, suppliers] = /(\d+)家供应商/.exec((await offer.textContent())!)!
  await page.waitForTimeout(500)
  await offer.getByText(name).click()
  await expect(page.getByText(`${tradeName}/${maker}/${modelName}`)).toBeVisible()
  await expect(page.getByText(`供应商：${suppliers}家`)).toBeVisible()
  await expect(page.locator('.quote').first()).toBeVisible()
})

test('a figure of the day reads the same on the page behind it', async ({ page }) => {
  await logIn(page, '13800000002')
  // Drops sign and decimals and adds separators: '-1234.5' becomes '1,234'.
  const grouped = (figure = '') => Math.abs(Number.parseInt(figure)).toLocaleString('en')
  for (const title of ['ABS价格指数', 'PC成交量', '现货总成交量']) {
    await page.goto('/')
    const card = page.getByText(title, { exact: true })
    // Splits the card into its lines; the first, the title, is skipped, and a missing percentage
    // becomes empty.
    const [, value, change, percent = ''] = (await card.locator('..').innerText()).split(/\n+/)
    await card.click()
    // Looks for the three figures in order with a few non-digits between them, so units and signs
    // may differ. slice(1) drops the percentage's first character, its sign.
    await expect(page.locator('uni-page:visible')).toContainText(new RegExp(`${grouped(value)}\\D{0,12}${grouped(change)}\\D{0,4}${percent.slice(1)}`))
  }
})
