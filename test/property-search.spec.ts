import type { Page } from '@playwright/test'
import { button, expect, stored, test, toast } from './app'

const row = (page: Page, label: string) => page.locator('.form-row', { hasText: label })

test('datasheets are searched by a plastic and its producers, or by a word', async ({ page }) => {
  await page.goto('/#/packageWxb/wxSearch/wxSearch')
  await button(page, '搜索').click()
  await expect(toast(page)).toContainText('请选择要查询的条件！')
  await row(page, '制造商').click()
  await expect(toast(page)).toContainText('请选择品名')
  await row(page, '品名').click()
  await page.getByText('PC', { exact: true }).last().click()
  await expect(row(page, '品名')).toContainText('PC')
  await row(page, '制造商').click()
  await page.getByText('禾丰化工').click()
  await expect(row(page, '制造商')).toContainText('禾丰化工')
  await button(page, '重置').click()
  await expect(page.getByText('请选择...')).toHaveCount(3)

  await page.locator('uni-input:visible input').fill('PA66 30%GF')
  await page.locator('uni-input:visible input').press('Enter')
  expect(await stored(page, 'gjz')).toContain('"name":"PA66 30%GF"')
})
