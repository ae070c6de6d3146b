import { button, curve, expect, logIn, test, typePassword } from './app'

test('the strip of the home page leads to the index it shows, with the same figure', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/')
  const card = page.locator('uni-scroll-view').getByText('PC价格指数', { exact: true }).locator('..')
  const told = (await card.innerText()).match(/[\d,]+/)![0]
  await card.click()
  const chosen = page.getByRole('radio', { checked: true })
  await expect(chosen).toContainText('PC')
  await expect(chosen).toContainText(Number(told).toLocaleString('en'))

  // The action sheet changes what the table tells, without another request.
  await page.getByText('PC', { exact: true }).nth(1).click()
  await page.locator('uni-actionsheet').getByText('PA', { exact: true }).click()
  await expect(chosen).toContainText('PA')
})

test('a chart shows one line alone, however quickly the choices follow each other', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageHysj/crudeOil/index?name=布伦特原油')
  await expect(page.getByRole('radio', { checked: true })).toContainText('布伦特')
  await expect(page.getByText('共 29 条')).toBeVisible()
  await page.getByText('OPEC').first().click()
  await page.getByText('近1年').click()
  await expect(page.getByText(/共 36\d 条/)).toBeVisible()
  const quick = await curve(page)
  await page.getByText('WTI').first().click()
  expect(await curve(page)).not.toBe(quick)
  await page.getByText('OPEC').first().click()
  expect(await curve(page)).toBe(quick)
})

for (const [route, asked] of [
  ['pages/index/index', /homePage\/m\/index/],
  ['pages/market/index', /getHomePage/],
  ['packageHysj/marketPrice/index', /getReferencePriceList/],
  ['packageHysj/hotSearchIndex/index', /yestoday/],
  ['packageHysj/priceIndex/index', /getPriceIndex/],
  ['packageHysj/tradeData/index', /getTransactionStatistics/],
] as const) {
  test(`${route} shows the new day's figures to who left it open overnight`, async ({ page }) => {
    await logIn(page, '13800000002')
    await page.clock.install({ time: new Date('2026-05-31T20:00:00') })
    const isAsked = () => page.waitForRequest(request => asked.test(request.url()))
    const first = isAsked()
    await page.goto(`/#/${route}`)
    await (await first).response()
    await page.clock.setSystemTime(new Date('2026-06-01T08:00:00'))
    const anew = isAsked()
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    const { yearMonth } = (await anew).postDataJSON() ?? {}
    if (yearMonth) expect(yearMonth).toBe('2026-05')
  })
}

test('a visitor who logs in comes back to the figures', async ({ page }) => {
  await page.goto('/#/packageHysj/pmiIndex/index')
  await button(page, '立即登录').click()
  await typePassword(page, '13800000002', 'lanhe002')
  await expect(page.getByText('已加载全部数据')).toBeVisible()
  await page.getByText('近3年').click()
  await expect(page.getByText(/^\d{4}-\d\d$/)).toHaveCount(36)
})

test('a visitor who logs in without a membership is offered one, and no other login', async ({ page }) => {
  await page.goto('/#/packageHysj/outputStatistics/index')
  await button(page, '登录查看完整产量数据').click()
  await typePassword(page, '13800000001', 'lanhe001')
  await button(page, '开通会员查看完整产量数据').click()
  await expect(page.getByText('会员权益', { exact: true })).toBeVisible()
})

test('the trade of any month of the last ten years can be looked at', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageHysj/tradeData/index')
  await page.getByText('统计月份').click()
  const wheel = page.locator('.uni-picker-container:visible')
  await wheel.getByText('完成').click({ trial: true })
  const last = new Date(new Date().setDate(0))
  const year = last.getFullYear()
  const month = `${year - 3}-${String(last.getMonth() + 1).padStart(2, '0')}`
  await expect(wheel.getByText(/^\d{4}年$/).first()).toHaveText(`${year - 10}年`)
  await wheel.getByText(`${year - 3}年`).first().click({ force: true })
  const asked = page.waitForRequest(request => request.postData()?.includes('yearMonth') ?? false)
  await wheel.getByText('完成').click()
  expect((await asked).postDataJSON()).toEqual({ yearMonth: month })
  await expect(page.getByText(month)).toBeVisible()
})

test('the stock of another product takes its name along', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageHysj/inventoryIndex/index')
  await button(page, '查看库存明细').click()
  await expect(page.getByText(/^\d+月\d+日库存总量$/)).toBeVisible()
  await page.route('**/getInventoryList', route => route.abort(), { times: 1 })
  await page.getByText('PC现货库存量').first().click()
  await expect(page.getByText('加载失败')).toBeVisible()
  await expect(page.getByText('库存总量走势')).toBeVisible()
  await page.getByText('PC现货库存量').first().click()
  await expect(page.getByText('PC现货库存量走势')).toBeVisible()
})

test('a product\'s months are asked for once, and its head stays for its producers', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageHysj/tradeData/index?tab=PC')
  const head = page.getByText(/^\d+月PC成交量$/)
  await expect(head).toBeVisible()
  let again = 0
  page.on('request', request => request.url().includes('getTradeNameStatistics') && again++)
  let answer = () => {}
  await page.route('**/getManufacturerStatistics', async (route) => {
    await new Promise<void>(done => (answer = done))
    await route.continue()
  })
  const asked = page.waitForRequest('**/getManufacturerStatistics')
  await page.getByText('制造商分析').click()
  await asked
  await expect(head).toBeVisible()
  answer()
  await expect(page.getByText('查看', { exact: true }).first()).toBeVisible()
  expect(again).toBe(0)
})

test('自定义 is lit at the tap, which asks for nothing, and stays so without a choice', async ({ page }) => {
  await page.goto('/#/packageHysj/priceIndex/index')
  await expect(page.getByText('登录后查看价格指数走势')).toBeVisible()
  let asked = 0
  page.on('request', request => request.url().includes('getLineChart') && asked++)
  await page.getByText('自定义').click()
  await page.getByText('取消', { exact: true }).locator('visible=true').click()
  await expect(page.getByText('自定义')).toHaveClass(/text-link/)
  await page.getByText(/统计周期：/).click()
  await expect(page.getByText('选择统计周期')).toBeVisible()
  expect(asked).toBe(0)
})
