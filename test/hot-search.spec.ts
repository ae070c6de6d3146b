import { expect, test, toast } from './app'

test('the other board waits ready, and a word leads to its course', async ({ page }) => {
  const month = page.waitForResponse('**/hotSearch/m/moth')
  await page.goto('/#/packageHysj/hotSearchIndex/index')
  await (await month).finished()
  await page.route('**/hotSearch/m/moth', route => route.abort())
  await page.getByText('月热榜').click()
  await expect(page.getByText('较上月')).toBeVisible()

  await page.getByText('ABS', { exact: true }).click()
  await expect(page.getByText(/月榜排名 No\.\d+/)).toBeVisible()
  await page.getByText('近30天').click()
  const days = page.getByText(/^\d\d-\d\d$/)
  await expect(days).toHaveCount(30)
  const row = days.nth(12).locator('..')
  await row.click()
  await expect(row).toHaveClass(/bg-brand/)
  await expect(page.getByText('热搜指数趋势'), 'the chart is back in sight').toBeInViewport()
})

test('a failure is told on the empty page alone, and over words in passing', async ({ page }) => {
  const board = '**/hotSearch/m/yestoday'
  await page.route(board, route => route.abort())
  await page.goto('/#/packageHysj/hotSearchIndex/index')
  const retry = page.getByText('加载失败，点击重试')
  await expect(retry).toBeVisible()
  await page.waitForTimeout(300)
  expect(await toast(page).isVisible()).toBe(false)
  await page.unroute(board)
  await retry.click()
  await expect(page.getByText('ABS', { exact: true })).toBeVisible()
})
