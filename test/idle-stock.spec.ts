import { answer, button, expect, logIn, test, typeInto } from './app'

test('idle stock is corrected and withdrawn by its owner, and found by buyers until then', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageDzlUser/dzlmgr/dzlmgr')
  const card = page.locator('.card', { has: page.getByText('有效', { exact: true }) }).first()
  const model = (await card.locator('.font-bold').first().innerText()).split('/').at(-1)!
  await button(page, '编辑').click()
  const own = page.locator('.card', { hasText: model })
  await own.locator('input').nth(0).fill('')
  await button(page, '保存').click()
  await expect(page.getByText(/第\d+行,价格不能为空/)).toBeVisible()
  await typeInto(own.locator('input').nth(0), '.96')
  await button(page, '保存').click()
  await answer(page)
  await expect(page.getByText('修改成功')).toBeVisible()

  const found = `/#/packageDzl/dzsjg/dzsjg?searchtext=${encodeURIComponent(model)}`
  await page.goto(found)
  await expect(page.getByText('¥0.96')).toBeVisible()
  await page.goBack()
  await button(page, '退出').click()
  await own.getByText('撤盘', { exact: true }).click()
  await expect(own).toContainText('已撤盘')
  await page.goForward()
  await page.reload()
  await expect(page.getByText('暂无相关数据')).toBeVisible()
})
