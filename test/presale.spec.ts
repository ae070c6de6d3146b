import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, row, test, toast } from './app'

const input = (page: Page, label: string) => row(page, label).locator('input')
const wheel = (page: Page) => page.locator('.uni-picker-container:visible')

/** Takes what the wheel of a row stands on. */
async function turn(page: Page, label: string) {
  await row(page, label).click()
  await wheel(page).getByText('完成').click()
  await expect(row(page, label)).not.toContainText('请选择')
}
async function pick(page: Page, label: string, entry?: string) {
  await row(page, label).click()
  const name = entry ? page.getByText(entry, { exact: true }).locator('visible=true').last() : page.locator('.line-clamp-2:visible').nth(1)
  await name.click()
  await expect(row(page, label)).not.toContainText('请选择')
}

test('a supplier offers containers, changes the offer and withdraws it', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packagepresaleuser/index/index')
  await button(page, '＋发布').click()
  await pick(page, '品名', 'PEEK')
  await pick(page, '制造商')
  await pick(page, '型号')
  await input(page, '每柜重量').fill('26.4')
  await input(page, '货柜数量').fill('3')
  await expect(row(page, '供应量')).toContainText('79.2 吨')
  await input(page, '单价').fill('520000')
  await input(page, '预付款比例').fill('30')
  await turn(page, '预计到港日期')
  await turn(page, '预计交货日期')
  await turn(page, '报价截至日期')
  await button(page, '立即发布').click()
  await expect(toast(page)).toHaveText('请选择时间范围！')
  await turn(page, '时间范围')
  await button(page, '立即发布').click()
  await answer(page)

  const card = page.locator('.card:visible', { hasText: 'PEEK/' }).first()
  await expect(card).toContainText('520000 元/吨')
  await card.getByText('编辑').click()
  await expect(input(page, '货柜数量')).toHaveValue('3')
  await input(page, '单价').fill('510000')
  await button(page, '保存').click()
  await answer(page)
  await expect(card).toContainText('510000')
  await card.getByText('撤盘', { exact: true }).click()
  await answer(page)
  await expect(card).toContainText('已撤盘')
  await card.getByText('删除').click()
  await answer(page)
  await expect(page.getByText('PEEK/')).toHaveCount(0)
})
