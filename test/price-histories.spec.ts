import type { Page } from '@playwright/test'
import { expect, logIn, stored, test, toast } from './app'

const history = '**/m/getChartList'
const detail = (page: string, query: object) => `/#/packageHysj/${page}/index?${Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')}`
const pp = detail('nationPriceDetail', { id: 61001, tradeName: 'PP', tradeType: 'CFR', standard: '拉丝', market: '东南亚' })
const rows = (page: Page) => page.getByText(/^\d\d-\d\d$/)

test('a price abroad opens on the terms it was listed with, and is followed per terms', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(pp)
  const follow = page.getByText('关注价格')
  await expect(rows(page)).toHaveCount(20)
  await follow.click()
  await expect(toast(page)).toContainText('关注成功')
  expect(await stored(page, 'nationPriceFollow')).toContain('PP|拉丝|CFR东南亚')
  await page.getByText('FOB中东').click()
  await expect(follow).toBeVisible()
  await page.reload()
  await page.getByText('已关注').click()
  await expect(follow).toBeVisible()
  expect(await stored(page, 'nationPriceFollow')).not.toContain('PP')
})

test('a monomer\'s other terms are asked for when they are tapped, and stay for another period', async ({ page }) => {
  await logIn(page, '13800000002')
  const asked: number[] = []
  page.on('request', request => request.url().includes('getChartList') && asked.push(request.postDataJSON().eid))
  await page.goto(detail('unitPriceDetail', { id: 62001, tradeName: '乙烯' }))
  await expect(rows(page)).toHaveCount(20)
  await page.getByText('CFR东南亚').click()
  await page.getByText('近7天').click()
  await expect(rows(page)).toHaveCount(7)
  expect(asked.map(Number)).toEqual([62001, 62002, 62002])

  // Who turns back before the answer has come finds the prices that he left.
  await page.route('**/getChartList', async (route) => {
    await new Promise(done => setTimeout(done, 500))
    await route.continue()
  })
  await page.getByText('FOB中东').click()
  const late = page.waitForResponse('**/getChartList')
  await page.getByText('CFR东南亚').click()
  await late
  await expect(rows(page)).toHaveCount(7)
})

test('without the membership older prices are locked, and longer periods offer it', async ({ page }) => {
  await page.goto(detail('factoryPricesDetail', { tradeName: 'PP', modelName: 'Q514FR', manufacturerName: '岚海石化' }))
  for (const tip of ['登录后查看出厂价走势', '登录后查看历史出厂价']) await expect(page.getByText(tip, { exact: true })).toBeVisible()
  await logIn(page, '13800000001')
  await page.reload()
  await page.getByText('锁定', { exact: true }).first().click()
  await expect(toast(page)).toContainText('开通行业数据会员后查看')
  await page.getByText('近90天').click()
  await expect(page.getByText('该功能仅限行业数据SVIP会员使用')).toBeVisible()
})

test('a series that is locked as a whole says what opens it', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route(history, route => route.fulfill({ json: { code: 200, data: { locked: 1, lockedText: '仅限SVIP会员查看', list: [{ tradeType: 'CFR', list: [{ dateTime: '2024-05-06', price: 1234 }] }] } } }))
  await page.goto(pp)
  await expect(page.getByText('仅限SVIP会员查看')).toHaveCount(2)
  await expect(page.getByText('1,234')).toBeHidden()
})
