import type { Page } from '@playwright/test'
import { answer, button, expect, test } from './app'

const heading = (page: Page) => page.locator('uni-page:visible').getByText('筛选', { exact: true }).first()
const isLit = (page: Page) => heading(page).evaluate(text => Boolean(text.closest('.lit')))
const closeDrawer = (page: Page) => page.mouse.click(20, 600)

test('the filters\' heading is lit for what the list was loaded with, not for what was only typed', async ({ page }) => {
  await page.goto('/#/packageZs/zsSearchList/zsSearchList')
  await heading(page).click()
  await page.getByText('冲击强度').click()
  await page.locator('input:visible').first().fill('5')
  await closeDrawer(page)
  await expect(button(page, '确定')).toBeHidden()
  expect(await isLit(page)).toBe(false)
  await heading(page).click()
  await button(page, '确定').click()
  await expect.poll(() => isLit(page)).toBe(true)
})

test('a flagship store is chosen by its sign', async ({ page }) => {
  await page.goto('/#/packageSlzj/smlList/smlList')
  await heading(page).click()
  await page.getByRole('checkbox').filter({ has: page.locator('uni-image') }).first().click()
  const asked = page.waitForRequest('**/getMasterbatchList')
  await button(page, '确定').click()
  expect((await asked).postDataJSON()).toMatchObject({ loginName: expect.stringMatching(/./) })
})

test('a choice that comes into force by another one is shown, too', async ({ page }) => {
  await page.goto('/#/pages/providerList/providerList?key=PP')
  await heading(page).click()
  await page.getByText('现货', { exact: true }).click()
  await closeDrawer(page)
  await expect(button(page, '确定')).toBeHidden()
  expect(await isLit(page)).toBe(false)
  await page.getByText('制造商', { exact: true }).first().click()
  const asked = page.waitForRequest('**/search/price/m/list')
  await page.getByText('岚海石化', { exact: true }).first().click()
  await asked
  await expect.poll(() => isLit(page)).toBe(true)
})

for (const [list, menu, entry, others] of [
  [`/pages/gyList/gyList?listdata=${encodeURIComponent('{"tradeName":"PP","manufacturerName":"岚海石化","modelName":"T303GP","tradeNameId":30,"manufacturerId":201,"modelId":32010,"ifFupai":0,"typeId":0}')}`, '排序', 'text=成交量', ['综合', '价格', '筛选']],
  ['/packageDzl/dzpage/dzpage', 'COA证书', '.option', ['时间', '折扣']],
  ['/pages/providerList/providerList?key=PP', '制造商', '.option', ['筛选']],
] as const) {
  test(`a list that drops down from ${menu} closes with a tap on another heading`, async ({ page }) => {
    await page.goto(`/#${list}`)
    for (const other of others) {
      await page.getByText(menu, { exact: true }).first().click()
      await expect(page.locator(entry).first()).toBeVisible()
      await page.getByText(other, { exact: true }).first().click()
      await expect(page.locator(entry)).toHaveCount(0)
    }
  })
}

test('the search field of a list leads to the search, wherever the list was opened', async ({ page }) => {
  await page.goto('/#/pages/index/index')
  await page.getByText('再生料', { exact: true }).first().click()
  await expect(page).toHaveURL(/zsSearchList/)
  const field = page.locator('uni-page:visible').getByText(/请输入品名、材料特性/)
  await field.click()
  await expect(page).toHaveURL(/packagePublic\/search\/search/)

  await answer(page, '取消')

  // From there on the search lies below the list, and keeps the word.
  await page.locator('uni-input:visible input').first().fill('ABS')
  await page.locator('uni-input:visible input').first().press('Enter')
  await expect(page).toHaveURL(/zsSearchList.*ABS/)
  await page.locator('uni-page:visible').getByText('ABS', { exact: true }).first().click()
  await expect(page).toHaveURL(/packagePublic\/search\/search/)
  await expect(page.locator('uni-input:visible input').first()).toHaveValue('ABS')
})
