import type { Page } from '@playwright/test'
import { button, expect, test } from './app'

const tab = (page: Page, name: string) => page.locator('.sheet:visible').getByText(name, { exact: true })
const tick = (page: Page, name: string) => page.locator('.sheet:visible').getByRole('checkbox', { name, exact: true }).click()
const tags = (page: Page) => page.locator('uni-page:visible [aria-label^=删除]')

test('a buyer narrows the modified plastics in the panel and takes it back tag by tag', async ({ page }) => {
  await page.goto('/#/packageGxsl/gxIndex/gxIndex')
  await expect(page.getByText(/元\/吨/).first()).toBeVisible()
  await page.getByText('筛选', { exact: true }).click()
  await tick(page, '汽车内饰')
  await tick(page, '管材')
  await tab(page, '报价信息').click()
  await tick(page, '无报价')
  // What is ticked and left waits for the next choice.
  await page.mouse.click(20, 400)
  await expect(tags(page)).toHaveCount(0)
  await page.getByText('品名', { exact: true }).click()
  await page.getByText('PP', { exact: true }).click()
  await expect(tags(page)).toHaveCount(3)

  await page.getByLabel('删除管材').click()
  await page.getByText('筛选', { exact: true }).click()
  await expect(page.locator('.mark')).toHaveText(['1', ''])
  await button(page, '重置').click()
  await expect(tags(page)).toHaveCount(0)
  await expect(page.getByText('PP', { exact: true })).toBeVisible()
  await expect(page.getByText(/^PC /)).toHaveCount(0)
  await expect(page.getByText(/^PP /).first()).toBeVisible()
})
