import { expect, logIn, test } from './app'

test('a port is found by searches that narrow one another', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageNation/selectQyg/selectQyg?type=en')
  const field = page.locator('input')
  await expect(page.getByText('新加坡港')).toBeVisible()
  for (const word of ['海', '港']) {
    await field.fill(word)
    await field.press('Enter')
    await expect(page.getByText('上海洋山港')).toBeVisible()
    await expect(page.getByText('新加坡港')).toHaveCount(0)
  }
  await page.locator('.clear').click()
  await expect(page.getByText('新加坡港')).toBeVisible()
})
