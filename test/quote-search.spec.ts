import type { Page } from '@playwright/test'
import { decipher } from '../src/core/aes'
import { button, expect, test, typeInto } from './app'

process.loadEnvFile('.env')
const { VITE_AES_TEXT_KEY: key = '', VITE_AES_IV: vector = '' } = process.env

/** What the next search asks for. */
async function asked(page: Page, act: () => Promise<unknown>) {
  const [request] = await Promise.all([page.waitForRequest('**/search/price/m/list'), act()])
  expect(request.headers().authorization).toBeUndefined()
  return JSON.parse(decipher(new URLSearchParams(request.postData()!).get('data')!, key, vector))
}
const drawer = (page: Page) => page.locator('.sheet')
const chip = (page: Page, name: string) => drawer(page).getByRole('checkbox', { name, exact: true })

test('a search leads from the home page to who sells the grade', async ({ page }) => {
  await page.goto('/')
  await page.getByText('原料报价', { exact: true }).click()
  await expect(page.getByText(/^共\d+条信息$/)).toBeVisible()
  const rows = page.locator('.card', { hasText: '家供应商' })
  const count = await rows.nth(1).getByText(/^\d+$/).textContent()
  const title = await rows.nth(1).locator('.title').textContent()
  const counted = page.waitForRequest('**/flowStatistics/statistics')
  await rows.nth(1).click()
  expect((await counted).postDataJSON()).toMatchObject({ pageName: '原料', platform: 'ios' })
  await expect(page.getByText(title!, { exact: true }).last()).toBeVisible()
  await expect(page.getByText(`供应商：${count}家`)).toBeVisible()

  await page.goBack()
  await page.locator('.card', { hasText: '推广' }).click()
  await expect(page).toHaveURL(/detail2.*typeId=0&com_id=\d+/)
})

test('a search is narrowed by city, chips and properties, and widened again', async ({ page }) => {
  const start = await asked(page, () => page.goto('/#/pages/providerList/providerList?key=PP'))
  expect(Object.keys(start)).toEqual([
    'applicationArea', 'cityName', 'currentPage', 'densityEnd', 'densityStart', 'hdtEnd', 'hdtStart', 'priceTypeName', 'isosbnEnd', 'isosbnStart', 'keyword',
    'manufacturerName', 'materialBehavior', 'size', 'tensileStrengthEnd', 'tensileStrengthStart', 'tradeName', 'typeId', 'mfrStart', 'mfrEnd',
  ])
  expect(start).toMatchObject({ keyword: 'PP', currentPage: 1, size: '20', typeId: '' })

  await page.getByText('地区').click()
  await page.getByText('华东').click()
  expect(await asked(page, () => page.getByText('厦门', { exact: true }).first().click())).toMatchObject({ cityName: '厦门' })
  await expect(page.locator('.card', { hasText: '家供应商' }).first()).toContainText('厦门')

  await page.getByText('筛选').click()
  await chip(page, '现货').click()
  await chip(page, '原料').click()
  await chip(page, '原料').click()
  await drawer(page).getByText('关键物性').click()
  await drawer(page).getByText('熔融指数').click()
  await typeInto(drawer(page).locator('input').first(), '20')
  const narrowed = await asked(page, () => button(page, '确定').click())
  expect(narrowed).toMatchObject({ cityName: '厦门', typeId: 0, priceTypeName: '', mfrStart: '20', mfrEnd: '' })
  await expect(page.locator('.card', { hasText: '家供应商' }).filter({ hasText: /熔体流动速率 1?\d(\.\d+)?g/ })).toHaveCount(0)

  await expect(page.locator('.lit', { hasText: '筛选' })).toBeVisible()
  await page.getByText('筛选').click()
  expect(await asked(page, () => button(page, '重置').click())).toMatchObject({ keyword: 'PP', cityName: '厦门', typeId: '', mfrStart: '' })
})
