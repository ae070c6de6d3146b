/*
 * Carries quotes from the China station over to Vietnam: choose, set a rule, preview, correct and
 * publish. The first test works against the server and asks it directly what was stored, the
 * second feeds the list 45 made-up quotes to check paging and choice. In the first, preview sets
 * model, and the later lookups of cards and stored quotes depend on it, so it has to run before
 * them.
 */
import type { Page } from '@playwright/test'
import { button, expect, logIn, row, test, toast } from './app'

const card = (page: Page, text: string) => page.locator('.card:visible', { hasText: text })

test('a quote of the China station goes to Vietnam at the price of a rule, and takes the place of the one before', async ({ page }) => {
  await logIn(page, '13800000002')
  // Gets a token for the same member, so that the test can ask the server without going through
  // the page.
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const ask = async (path: string, data: object) =>
    (await (await page.request.post(`/gateway/member/vietnam/vietnamPrice/${path}`, { headers: { authorization }, data })).json()).data
  // Reads model when it is called, so it looks for the grade that the last preview chose.
  const own = async () => (await ask('getList', { keyword: model, priceType: '0', status: '', size: 100 })).page.records
  let model = ''

  async function preview(fee: string) {
    await page.getByText('从中国站导入').click()
    await expect(page.getByText('选择中国站报价导入')).toBeVisible()
    const first = page.locator('.card:visible').first()
    // Takes the second part of the title, T30 from PP/T30, as the name by which the quote is found
    // again.
    model = (await first.locator('.title').innerText()).split('/')[1]!
    await first.click()
    await button(page, '设置报价规则').click()
    await expect(row(page, '报价方式')).toContainText('海防港')
    await row(page, '海运费').locator('input').fill(fee)
    await button(page, '生成报价').click()
    await expect(page.getByText('共生成 1 条报价')).toBeVisible()
  }
  await page.goto('/#/packageVietnam/vietnam/vietnam')
  await preview('2800')
  await button(page, '确认发布').click()
  // Nothing is ticked yet, so publishing must ask for a product.
  await expect(toast(page)).toHaveText('请选择产品')
  await card(page, model).getByRole('checkbox').click()
  await card(page, model).getByText('越南报价').click()
  await row(page, '价格').locator('input').fill('')
  await button(page, '确认修改').click()
  await expect(toast(page)).toHaveText('请输入有效的价格')
  await row(page, '价格').locator('input').fill('1234')
  await button(page, '确认修改').click()
  await expect(card(page, model)).toContainText('1,234')

  // The first try to publish fails on the network; the second must still find the corrected price
  // of 1,234 and the choice.
  await page.route('**/syncUserPrice', route => route.abort(), { times: 1 })
  await button(page, '确认发布').click()
  await expect(toast(page)).toHaveText(/网络/)
  await button(page, '确认发布').click()
  await expect(card(page, model)).toHaveText(/1,234.*编辑报价/)
  // Comparing with a list of one entry also proves that the retry stored the quote once.
  expect(await own()).toMatchObject([{ price: 1234, portName: '海防港', standardContainers: 30, containerWeight: 28, status: 0 }])

  await preview('5600')
  // The doubled freight gives a new price, read from the card because the rule computes it.
  const made = await card(page, model).locator('.price').innerText()
  await page.getByText('检测到已有报价，可更新').click()
  await expect(page.getByText('1,234')).toBeVisible()
  await button(page, '否').click()
  await expect(page.getByText('检测到已有报价，可更新')).toHaveCount(0)
  await card(page, model).getByRole('checkbox').click()
  await button(page, '确认发布').click()
  await expect(card(page, model)).toHaveText(new RegExp(`${made}.*编辑报价`))
  const after = await own()
  // The list again has one entry, so the new price took the place of 1234. The commas are for
  // reading and go before the number is compared.
  expect(after).toMatchObject([{ price: Number(made.replace(/,/g, '')) }])
  // Deletes what was stored, so that a later run finds no earlier quote of this grade.
  await ask('deleteAll', after)
})

test('many quotes are drawn and chosen twenty at a time, and only those found are taken along', async ({ page }) => {
  await logIn(page, '13800000002')
  // Odd positions are PP and even ones ABS, which makes 22 and 23 of 45. The price has three
  // decimals to show that it is rounded to 12,345.68.
  const quotes = Array.from({ length: 45 }, (_, at) => ({ id: at + 1, tradeName: at % 2 ? 'PP' : 'ABS', modelName: `M${at + 1}`, cityName: '东莞市', price: 12345.678, priceType: 0 }))
  await page.route('**/getUserPriceSyncList/0', route => route.fulfill({ json: { code: 200, data: quotes } }))
  await page.goto('/#/packageVietnam/syncList/index')
  const rows = page.locator('.card:visible')
  await expect(rows).toHaveCount(20)
  await expect(rows.first()).toContainText('12,345.68')
  await page.getByText('全选').click()
  await expect(page.getByText('已选 20 条')).toBeVisible()
  await page.mouse.wheel(0, 9000)
  await expect(page.getByText('第 2/3 页')).toBeVisible()
  // The second page has been drawn, but choosing all took the 20 rows that were there, and the new
  // ones are not added to them.
  await expect(page.getByText('已选 20 条')).toBeVisible()

  await page.locator('input').fill(' pp ')
  await expect(page.getByText('共 22 条报价')).toBeVisible()
  // The filter ignores the spaces and the case and finds 22. Of the 20 chosen, ten are PP, so 10
  // remain chosen and 10 are sent.
  await expect(page.getByText('已选 10 条')).toBeVisible()
  await button(page, '设置报价规则').click()
  const sent = page.waitForRequest('**/createTempPrice')
  await expect(row(page, '报价方式')).toContainText('港')
  await button(page, '生成报价').click()
  expect((await sent).postDataJSON().priceList).toHaveLength(10)
})
