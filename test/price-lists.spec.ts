import type { Page } from '@playwright/test'
import { expect, test } from './app'

const open = (page: Page, route: string) => page.goto(`/#/packageHysj/${route}`)
const card = (page: Page, text: string) => page.locator('.card:visible', { hasText: text })
const tap = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click()
const field = (page: Page) => page.locator('uni-input:visible input').last()

test('a buyer narrows the reference prices and reaches the history of one', async ({ page }) => {
  await open(page, 'marketPrice/index')
  await tap(page, '全部品名')
  await field(page).fill('ab')
  await expect(page.getByText('找到 2 个')).toBeVisible()
  await expect(page.locator('.letters'), 'two names need no letters beside them').toHaveCount(0)
  await tap(page, 'ABS')
  await expect(card(page, 'ABS').first()).toBeVisible()
  await expect(card(page, 'PP ')).toHaveCount(0)
  // The name picked last stands on top at the next opening.
  await tap(page, 'ABS')
  await expect(page.getByText('最近选择')).toBeVisible()
  await tap(page, '重置')
  await expect(card(page, 'PP ').first()).toBeVisible()

  await field(page).fill('PP Q514FR')
  await expect(card(page, '参考价：')).toHaveCount(1)
  const price = await card(page, 'PP Q514FR').locator('.price').textContent()
  await card(page, 'PP Q514FR').click()
  await expect(page).toHaveURL(/marketPriceDetail.*modelName=Q514FR/)
  expect(price).toMatch(/^\d,\d{3}$/)
})

test('more prices come as the list is scrolled, in the order of one question', async ({ page }) => {
  await open(page, 'factoryPrices/index')
  await expect(card(page, '出厂价：')).toHaveCount(10)
  await page.mouse.wheel(0, 5000)
  await expect(card(page, '出厂价：')).toHaveCount(20)
  const titles = await page.locator('.card:visible .title').allTextContents()
  expect(new Set(titles).size).toBe(20)
})

test('both tabs answer a search, each with its own filter', async ({ page }) => {
  await open(page, 'searchRes/index?keyword=PP')
  await expect(card(page, '参考价：').first()).toBeVisible()
  await page.waitForLoadState('networkidle')
  let asked = 0
  page.on('request', request => request.url().includes('/gateway/') && request.method() === 'POST' && asked++)
  await tap(page, '石化出厂价')
  await expect(card(page, '出厂价：').first()).toBeVisible()
  expect(asked).toBe(0)
  await tap(page, '全部品种')
  await tap(page, 'GPPS')
  await expect(card(page, 'GPPS').first()).toBeVisible()
  await expect(card(page, 'PP T')).toHaveCount(0)
  await tap(page, '市场参考价')
  await expect(page.getByText('全部品种')).toBeVisible()
  await expect(card(page, 'PP T').first()).toBeVisible()
})

test('the quotes tab leads to the functions and to the prices', async ({ page }) => {
  await page.goto('/#/pages/market/index')
  await tap(page, '全部')
  await tap(page, '单体价格')
  await expect(card(page, '主流价格：').first()).toBeVisible()
})

test('prices are as old as they say, not as the answer that brings them', async ({ page }) => {
  const data = { dateTime: '2024-05-09', records: [{ tradeName: 'PP', modelName: 'T30S', price: 8000, dateTime: '2024-05-06 10:00' }] }
  await page.route('**/exFactory/m/getList', route => route.fulfill({ json: { code: 200, data } }))
  await open(page, 'factoryPrices/index')
  await expect(page.getByText('更新于：05-06')).toBeVisible()
})
