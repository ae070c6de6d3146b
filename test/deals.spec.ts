import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, row, test, toast } from './app'

const cards = (page: Page) => page.locator('.card:visible', { hasText: '提交时间' })

test('a supplier reports a deal from his quote, corrects the report and takes it back', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/rawMateriaList/index')
  await button(page, '我已知晓').click()
  await page.getByText('添加成交记录', { exact: true }).first().click()
  const quantity = row(page, '成交量（吨）:').locator('input')
  await expect(row(page, '成交单价（元/吨）:').locator('input')).toHaveValue(/^\d+$/)

  await quantity.fill('0.0')
  await button(page, '提交').click()
  await expect(toast(page)).toContainText('请输入成交量！')
  await quantity.fill('12.34.5吨')
  await expect(quantity).toHaveValue('12.3')
  await button(page, '提交').click()
  await expect(toast(page)).toContainText('请上传成交记录证明！')
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').click()
  await (await chosen).setFiles(['src/static/images/person.png', 'src/static/images/person.png'])
  await expect(page.getByLabel('删除')).toHaveCount(2)
  const [sent] = await Promise.all([
    page.waitForRequest('**/tradingRecord/add'),
    button(page, '提交').click().then(() => answer(page)),
  ])
  expect(sent.postDataJSON()).toMatchObject({ id: '', quantity: '12.3', type: 0, pics: [/vell-image\/cjRecord\/\d{4}-\d\d-\d\d\//, /cjRecord/].map(part => expect.stringMatching(part)) })
  await answer(page, '成交记录')

  const reported = cards(page).first()
  await expect(reported).toContainText(/待审核.*12\.3吨/)
  await reported.getByText('编辑').click()
  await expect(quantity).toHaveValue('12.3')
  await quantity.fill('20')
  await button(page, '提交').click()
  await answer(page)
  await answer(page, '关闭')
  await expect(reported).toContainText('20吨')
  await reported.getByText('删除').click()
  await answer(page)
  await expect(reported).not.toContainText('20吨')
})

test('deals are found by grade, place and state', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/cjRecord/cjRecord')
  const heading = page.locator('.filters')
  const asked = async (act: () => Promise<unknown>) => (await Promise.all([page.waitForRequest('**/m/getList'), act()]))[0].postDataJSON()
  await heading.getByText('牌号').click()
  await asked(() => heading.getByText('PP', { exact: true }).click())
  const maker = await asked(() => heading.getByText('岚海石化').click())
  await asked(() => heading.locator('.column').last().locator('.option').first().click())
  await expect(heading.getByText('品名')).toHaveCount(0)
  for (const card of await cards(page).all()) await expect(card).toContainText('PP / 岚海石化')

  // Another trade name begins anew.
  await heading.locator('.menu').first().click()
  expect(await asked(() => heading.getByText('LLDPE', { exact: true }).click())).toMatchObject({ manufacturerId: '', modelId: '', currentPage: 1 })
  expect(maker.manufacturerId).toBe(201)
  await expect(cards(page).first()).toContainText('LLDPE')
  await heading.getByText('状态').click()
  expect(await asked(() => heading.getByText('已通过').click())).toMatchObject({ status: '1' })
  await expect(cards(page).first()).toContainText('已通过')
  await expect(cards(page).getByText('编辑')).toHaveCount(0)
})
