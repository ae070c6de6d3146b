import type { Page } from '@playwright/test'
import { checkBuild } from '../service/builds'
import { expect, row, test } from './app'

test.beforeAll(() => checkBuild('gallery'))

/** One component of the gallery in one state. */
async function show(page: Page, group: string, only: string) {
  await page.goto(`/gallery/#/pages/group?name=${encodeURIComponent(group)}&only=${encodeURIComponent(only)}`)
  const shown = page.locator('.show')
  const tap = (text: string | RegExp) => shown.getByText(text, { exact: true }).last().click()
  return { tap, shown, told: shown.locator('.told'), field: shown.locator('input') }
}

test('the filter bar reports every choice, and resets in silence', async ({ page }) => {
  const { tap, told, shown } = await show(page, 'list', '筛选栏')
  await tap('品名')
  await tap('ABS')
  await tap('制造商')
  // Of thousands of options only some are drawn.
  expect(await shown.getByText(/^第\d+化工$/).count()).toBeLessThan(60)
  await tap('岚海石化')
  await expect(told).toHaveText('filter-change {"tradeName":2,"manufacturer":1}')
  await tap('岚海石化')
  await tap('全部')
  await expect(told).toHaveText('filter-change {"tradeName":2,"manufacturer":""}')
  await expect(shown.getByText('制造商')).toBeVisible()
  await tap('重置品名')
  await expect(shown.getByText('品名', { exact: true })).toBeVisible()
  await expect(told).toHaveText('filter-change {"tradeName":2,"manufacturer":""}')
  await tap('地区')
  await tap('选东莞')
  await expect(told).toHaveText('filter-change {"tradeName":"","manufacturer":"","cityName":74}')
  await expect(shown.getByText('东莞', { exact: true })).toBeVisible()
  await tap('筛选')
  await expect(told).toHaveText('open')
})

test('the filter drawer keeps one chip of a group and always shows it', async ({ page }) => {
  const one = await show(page, 'list', '筛选抽屉：一组一个')
  const group = (title: string) => one.shown.locator('.chips', { has: page.getByText(title, { exact: true }) })
  // Folded, a group still shows its choice.
  await expect(group('交货地').getByRole('checkbox')).toHaveText(['东莞', '苏州', '宁波'])
  await one.tap('东莞')
  await expect(group('交货地').getByRole('checkbox')).toHaveText(['苏州', '宁波', '青岛'])
  await one.tap('苏州')
  await one.tap('宁波')
  await expect(group('交货地').getByRole('checkbox', { checked: true })).toHaveText('宁波')
  await expect(one.told).toHaveText('change "city"')
})

test('the filter drawer takes several chips, finds them by their text and counts them', async ({ page }) => {
  const several = await show(page, 'list', '筛选抽屉：分栏多选')
  await several.field.fill('ral')
  await expect(several.shown.getByRole('checkbox')).toHaveText(['RAL 7035'])
  await several.tap('RAL 7035')
  await several.field.fill('')
  await several.tap('黑色')
  await expect(several.shown.getByRole('checkbox', { checked: true })).toHaveText(['黑色', 'RAL 7035'])
  await several.tap('认证')
  await several.tap('已认证')
  await expect(several.shown.locator('.mark')).toHaveText(['2', ''])
})

test('the listing menus forget a choice that has gone', async ({ page }) => {
  const { tap, told, shown } = await show(page, 'list', '我的产品筛选')
  await tap('产品状态')
  await tap('下架')
  await tap('品名')
  await tap('ABS')
  await expect(told).toHaveText('change {"detail":{"index":1,"selected":{"id":"ABS","name":"ABS"}}}')
  await tap('换菜单')
  await expect(shown.getByText('品名', { exact: true })).toBeVisible()
  await expect(shown.getByText('下架', { exact: true })).toBeVisible()
  await expect(told).toContainText('"index":1')
  await tap('重置菜单')
  await expect(shown.getByText('产品状态', { exact: true })).toBeVisible()
  await tap('产品状态')
  await tap('全部')
  await expect(told).toHaveText('change {"detail":{"index":0,"selected":-1}}')
})

test('the listing search reports an emptied field at once', async ({ page }) => {
  const { field, tap, told, shown } = await show(page, 'list', '我的产品搜索')
  await field.fill('PP')
  await tap('搜索')
  await expect(told).toHaveText('doSearch {"detail":"PP"}')
  await shown.locator('.clear').tap()
  await expect(told).toHaveText('doSearch {"detail":""}')
  await field.fill('ABS')
  await field.press('Enter')
  await expect(told).toHaveText('doSearch {"detail":"ABS"}')
  await field.press('End')
  for (const _ of 'ABS') await field.press('Backspace')
  await expect(told).toHaveText('doSearch {"detail":""}')
})

test('beside the open keyboard, a tall panel keeps its button in reach', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 420 })
  const { tap, shown } = await show(page, 'member', '开通会员')
  await tap('打开')
  await expect(shown.getByText('申请开通')).toBeInViewport({ ratio: 1 })
  await shown.getByText('会员可同时拥有').scrollIntoViewIfNeeded()
  await expect(shown.getByText('会员可同时拥有')).toBeInViewport()
})

test('suggestions belong to what stands in the field', async ({ page }) => {
  const late: (() => void)[] = []
  const asked: string[] = []
  await page.route('**/getMatch?*', async (route) => {
    const query = new URL(route.request().url()).searchParams
    const keyword = query.get('keyword')!
    asked.push(`${keyword} ${query.get('type')}`)
    if (keyword === 'P' || keyword === 'PC') await new Promise<void>(done => late.push(done))
    await route.fulfill({ json: { code: 200, msg: '', data: [`${keyword} 一`, `x${keyword.toLowerCase()}`, 'axb'] } })
  })
  const { field, tap, told, shown } = await show(page, 'list', '搜索提示：原料')
  const answer = async () => {
    const answered = page.waitForResponse(/getMatch/)
    late.shift()!()
    await (await answered).finished()
  }

  await field.fill('P')
  await field.fill('P.')
  await expect(shown.getByText('P. 一')).toBeVisible()
  await answer()
  await expect(shown.getByText('P 一')).toHaveCount(0)
  // The dot stands for itself.
  await expect(shown.locator('[style*="color"]')).toHaveText(['P.', 'p.'])

  await tap('P. 一')
  await expect(field).toHaveValue('P. 一')
  await expect(told).toHaveText('select "P. 一"')
  await expect(shown.getByText('axb')).toHaveCount(0)

  await tap('找色母粒')
  await field.fill('PC')
  await expect.poll(() => asked.at(-1)).toBe('PC 5')
  await tap('搜索')
  await expect(told).toHaveText('submit "PC"')
  await answer()
  await expect(shown.getByText('axb')).toHaveCount(0)
  // A search says all there is to say: nothing is left to suggest.
  expect(asked.filter(one => one === 'PC 5')).toHaveLength(1)

  // Who types fast has searched before the field tells the last letters.
  await field.fill('')
  await field.pressSequentially('ABS')
  await field.press('Enter')
  await expect(told).toHaveText('submit "ABS"')
  await page.waitForTimeout(400)
  await expect(shown.getByText('axb')).toHaveCount(0)
})

test('a long form takes a pick once, cuts numbers to size and opens the section that a check is about', async ({ page }) => {
  const { tap, shown } = await show(page, 'form', '长表单：填写')
  const grade = row(page, '等级')
  await tap('从列表交回')
  await expect(grade).toContainText('阻燃级')
  await grade.getByLabel('清除').click()
  await expect(grade).toContainText('请选择')
  await row(page, 'PCR材料').locator('.wd-switch').click()
  await expect(row(page, 'PCR含量')).toBeVisible()
  await expect(grade).toContainText('请选择')

  const price = row(page, '价格').locator('input')
  await price.pressSequentially('12.345', { delay: 120 })
  await expect(price).toHaveValue('12.3')

  await expect(shown.locator('textarea')).toHaveCount(0)
  await tap('查错')
  await expect(shown.locator('textarea')).toBeVisible()
})
