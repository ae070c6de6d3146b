import type { Page } from '@playwright/test'
import { decipher } from '../src/core/aes'
import { becomes, button, expect, logIn, test } from './app'

process.loadEnvFile('.env')
const plain = (body: { data: string }) => JSON.parse(decipher(body.data, process.env.VITE_AES_TEXT_KEY!, process.env.VITE_AES_IV!))

const rows = (page: Page) => page.locator('.quote')
const prices = async (page: Page) => (await rows(page).locator('.price').allTextContents()).map(text => Number(text.replace(',', '')))
const openQuotes = (page: Page, grade: object) => page.goto(`/#/pages/gyList/gyList?listdata=${encodeURIComponent(JSON.stringify(grade))}`)
const descending = (values: number[]) => [...values].sort((a, b) => b - a)

const grade = { tradeName: 'PP', manufacturerName: '岚海石化', modelName: 'T303GP', tradeNameId: 30, manufacturerId: 201, modelId: 32010, ifFupai: 0, typeId: 0 }
/** A grade that everybody sells; its quotes are some megabytes. */
const busiest = { ...grade, modelId: 32012 }
const slow = { timeout: 20_000 }

test('from the market to a supplier on the phone', async ({ page }) => {
  await page.goto('/#/pages/market/index')
  await page.getByText('5000 个报价').click()
  await expect(page.getByText('5000家')).toBeVisible(slow)
  const newest = await prices(page)
  await page.getByText('价格', { exact: true }).click()
  await expect.poll(() => prices(page)).not.toEqual(newest)
  const dearest = await prices(page)
  expect(dearest).toEqual(descending(dearest))
  expect(dearest[0]).toBeGreaterThanOrEqual(Math.max(...newest))

  // The record tells of the quote that was tapped: its page shows the same price. A double tap calls once.
  const calls: string[] = []
  page.on('request', request => /^tel:|getMemberContactInformation/.test(request.url()) && calls.push(request.url()))
  const [contact] = await Promise.all([
    page.waitForRequest(/getMemberContactInformation/),
    page.waitForRequest(/^tel:139\d{8}$/),
    rows(page).nth(2).locator('.i-tabler-phone-filled').dblclick(),
  ])
  expect(calls).toHaveLength(2)
  const { priceId, ...asked } = plain(contact.postDataJSON())
  expect(asked).toMatchObject({ clientSide: 4, type: 0 })
  const { data } = await (await page.request.get(`/gateway/portal/chinaPrice/m/getChinaPriceDetails/${priceId}`)).json()
  expect(data.price).toBe(dearest[2])
})

test('a grade with 5,000 quotes draws those near the screen', async ({ page }) => {
  await openQuotes(page, busiest)
  await expect(rows(page).first()).toBeVisible(slow)
  const bottom = () => page.evaluate(() => scrollTo(0, document.documentElement.scrollHeight))
  for (let step = 1; step <= 5; step++) {
    await bottom()
    // Each step adds 20 rows below what was the end.
    await expect.poll(() => page.evaluate(() => document.documentElement.scrollHeight / 131.04)).toBeGreaterThan(20 * (step + 1))
    await page.waitForTimeout(400)
  }
  expect(await rows(page).count()).toBeLessThan(40)
  expect(await page.evaluate(() => Boolean(document.elementFromPoint(195, 500)?.closest('.quote')))).toBe(true)

  await page.getByText('筛选', { exact: true }).click()
  await page.getByText('已探店', { exact: true }).click()
  await page.locator('input:visible').fill('宁波')
  await button(page, '确定').click()
  await expect(rows(page).first()).toBeInViewport()
  for (const row of await rows(page).all()) await expect(row).toContainText(/宁波.*探/)
})

test('what is chosen while the quotes load is done when they are there', async ({ page }) => {
  let answer = () => {}
  await page.route('**/getChinaPriceDetailsListApp', async (route) => {
    await new Promise<void>(done => (answer = done))
    await route.continue()
  })
  const asked = page.waitForRequest('**/getChinaPriceDetailsListApp')
  await openQuotes(page, grade)
  await asked
  await page.getByText('筛选', { exact: true }).click()
  await page.getByText('含税', { exact: true }).click()
  await button(page, '确定').click()
  await page.getByText('价格', { exact: true }).click()
  answer()
  await expect(rows(page).first()).toBeVisible()
  const shown = await prices(page)
  expect(shown).toEqual(descending(shown))
  expect(await rows(page).locator('[style*="pj.png"]').count()).toBe(shown.length)
})

test('a grade without a market has no quotes, and a list without a grade can be left', async ({ page }) => {
  await openQuotes(page, { ...grade, typeId: undefined })
  await page.getByText('筛选', { exact: true }).click()
  await button(page, '重置').click()
  await button(page, '确定').click()
  await expect(page.getByText('抱歉！暂无相关数据')).toBeVisible()

  await page.goto('about:blank')
  await page.goto('/#/pages/gyList/gyList')
  await button(page, '返回首页').click()
  await expect(page).toHaveURL(/#\/$|pages\/index/)
})

test('a quote leads back to its place in the list', async ({ page }) => {
  await openQuotes(page, busiest)
  await expect(rows(page).first()).toBeVisible(slow)
  await page.evaluate(() => scrollTo(0, 2000))
  const rowOnScreen = () => page.evaluate(() => document.elementFromPoint(100, 700)?.closest('.quote')?.textContent)
  await expect.poll(rowOnScreen).toBeTruthy()
  const row = await rowOnScreen()
  await page.mouse.click(100, 700)
  await expect(page.getByText('商品详情')).toBeVisible()
  await page.goBack()
  await expect.poll(rowOnScreen).toBe(row)
})

test('the price history hands its grade to the quotes', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageHysj/marketPriceDetail/index?tradeNameId=30&modelId=32010&manufacturerId=201&tradeName=PP&modelName=T303GP&manufacturerName=%E5%B2%9A%E6%B5%B7%E7%9F%B3%E5%8C%96')
  await page.getByText('查看供应商报价').click()
  await expect(page.getByText('PP/岚海石化/T303GP')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
})

test('a quote is read section by section, and reported by a member', async ({ page }) => {
  await openQuotes(page, grade)
  await rows(page).nth(1).locator('.price').click()
  const tab = (name: string) => page.locator('.tabs > *', { hasText: name })
  await tab('历史价格').click()
  await expect(page.locator('.history canvas')).toBeInViewport()
  await expect(tab('历史价格')).toHaveClass(/text-link/)
  await page.waitForTimeout(700)
  // The page ends before the last section reaches the tabs.
  await page.evaluate(() => scrollBy(0, -5))
  await page.waitForTimeout(200)
  await expect(tab('历史价格')).toHaveClass(/text-link/)
  await page.evaluate(() => scrollTo(0, 0))
  await expect(tab('材料详情')).toHaveClass(/text-link/)
  await page.getByText('立即举报').click()
  await expect(page).toHaveURL(/loginPage/)
})

test('the telephone button says why it cannot call, and a double tap on a quote calls once', async ({ page }) => {
  await logIn(page, '13800000002')
  await openQuotes(page, grade)
  const records: string[] = []
  page.on('request', request => request.url().includes('getMemberContactInformation') && records.push(request.url()))
  await rows(page).nth(1).locator('.i-tabler-phone-filled').dblclick()
  await page.waitForTimeout(600)
  expect(records).toHaveLength(1)

  await rows(page).nth(1).locator('.price').click()
  await page.route('**/getMemberContactInformation', route => route.fulfill({ json: { code: 8002, msg: '今日查看次数已用完', data: null } }))
  await button(page, '电话').click()
  await expect(page.getByText('今日查看次数已用完')).toBeVisible()
})

test('Hong Kong quotes are in dollars and have no price history', async ({ page }) => {
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  await openQuotes(page, { ...grade, typeId: 2, ifFupai: 1, modelId: 32012 })
  await expect(page.getByText('T303GP(2)')).toBeVisible()
  await page.getByText('物性认证').click()
  await expect(page.getByText('暂无物性认证！')).toBeVisible()
  await rows(page).first().locator('.price').click()
  await expect(page.getByText('美元/公吨')).toBeVisible()
  await expect(page.locator('.tabs > *')).toHaveText(['材料详情', '物性认证'])
  expect(asked.filter(url => url.includes('getLineChar'))).toEqual([])
})

test('a market that failed to load can be asked again, and keeps what it shows', async ({ page }) => {
  let reply: object = { code: 500, msg: '服务繁忙' }
  await page.route('**/getHomePage*', route => route.fulfill({ json: reply }))
  await page.goto('/#/pages/market/index')
  await expect(page.getByText('服务繁忙')).toBeVisible()
  reply = { code: 200, data: { referencePrice: [{ tradeName: 'PP', locked: 1, supplierCount: 4 }] } }
  await button(page, '重新加载').click()
  await page.getByText('4 个报价').click()
  await expect(page.getByText('暂无查看权限')).toBeVisible()
  await expect(page).toHaveURL(/market/)
})

test('the market belongs to whoever is logged in', async ({ page }) => {
  const tab = (name: string) => page.locator('.uni-tabbar__item', { hasText: name }).click()
  const [withheld, shown] = [page.locator('.i-tabler-lock'), page.getByText('热门品种')]
  await page.goto('/#/pages/market/index')
  await expect(withheld).toBeVisible()

  // What a visitor may not see is there once he has logged in.
  await tab('我的')
  await becomes(page, '13800000002')
  await tab('行情')
  await expect(withheld).toHaveCount(0)
  await expect(shown).toBeVisible()

  await tab('我的')
  await becomes(page, '13800000001')
  await page.route('**/getHomePage*', route => route.abort())
  await tab('行情')
  await expect(button(page, '重新加载')).toBeVisible()
  await expect(shown).toHaveCount(0)
  await page.unroute('**/getHomePage*')
  await button(page, '重新加载').click()
  await expect(withheld).toBeVisible()
})
