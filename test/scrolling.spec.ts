/*
 * Scrolls long lists with the wheel and checks that the end is reached and that a new order starts
 * at the top. Both tests rely on wheelToEnd, which watches position and height together, and wait
 * for the network to fall quiet before they scroll or measure.
 */
import type { Page } from '@playwright/test'
import { expect, logIn, test } from './app'

/** Turns the wheel by quick steps until the page moves no more. */
async function wheelToEnd(page: Page) {
  // Wheel events go to what lies under the pointer, so it is first put over the list.
  await page.mouse.move(195, 600)
  // The end counts as reached after twenty equal readings in a row, about half a second. Rows that
  // load meanwhile change the height and set the count back to 0.
  for (let [place, still] = ['', 0]; still < 20;) {
    await page.mouse.wheel(0, 900)
    await page.waitForTimeout(25)
    const now = await page.evaluate(() => `${scrollY}/${document.documentElement.scrollHeight}`)
    still = now === place ? still + 1 : 0
    place = now
  }
}

const grade = { tradeNameId: 30, manufacturerId: 201, modelId: 32011, tradeName: 'PP', manufacturerName: '岚海石化', modelName: 'Q514FR', typeId: 0 }
const query = new URLSearchParams(Object.entries(grade).map(([name, value]) => [name, String(value)]))
// The period is given for the table alone; the other two rows leave it undefined and skip the
// click.
for (const [what, address, period] of [
  ['prices that come page by page', 'packageHysj/factoryPrices/index'],
  ['quotes that have come whole', `pages/gyList/gyList?listdata=${encodeURIComponent(JSON.stringify(grade))}`],
  ['a year\'s prices in a table', `packageHysj/marketPriceDetail/index?${query}`, '近1年'],
] as const) {
  test(`who scrolls briskly sees all of ${what}`, async ({ page }) => {
    await logIn(page, '13800000002')
    await page.goto(`/#/${address}`)
    if (period) await page.getByText(period, { exact: true }).click()
    await page.waitForLoadState('networkidle')
    await wheelToEnd(page)
    await expect(page.getByText('已加载全部数据')).toBeInViewport()
  })
}

test('another order is read from its first row, under the headings that stay', async ({ page }) => {
  await page.goto('/#/packageminbill/index/index')
  await page.waitForLoadState('networkidle')
  await wheelToEnd(page)
  const heading = page.getByText('关注度', { exact: true })
  await heading.click()
  const first = page.getByText('供应量:').first()
  await expect(first).toBeInViewport()
  await page.waitForLoadState('networkidle')
  // Both boxes are measured from the top of the window, so they can be compared directly.
  const [above, below] = [await heading.boundingBox(), await first.boundingBox()]
  // The heading stays under the finger.
  expect(above!.y).toBeLessThan(100)
  expect(below!.y).toBeGreaterThan(above!.y + above!.height)
  // A first row further down would mean that the list does not begin right under its headings.
  expect(below!.y).toBeLessThan(250)
})
