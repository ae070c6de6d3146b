import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, test, typeInto } from './app'

interface Quote { tradeName: string, manufacturerName: string, modelName: string, ifFupai: number, quantity: number }
const company = '苏州岚通高分子材料有限公司'
const card = (page: Page, name: string) => page.locator('.card', { has: page.getByText(name, { exact: true }) })

/** What a buyer finds of the supplier among the quotes of a grade. */
async function offerOf(buyer: Page, grade: object) {
  await buyer.goto(`/?${Math.random()}#/pages/gyList/gyList?listdata=${encodeURIComponent(JSON.stringify({ ...grade, typeId: 0 }))}`)
  await expect(buyer.locator('.quote').first()).toBeVisible({ timeout: 20_000 })
  return buyer.locator('.quote', { hasText: company })
}

test('a supplier\'s morning: he renews all, corrects a price, withdraws two quotes, and a buyer sees it', async ({ page, browser }) => {
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const headers = { authorization }
  const { data } = await (await page.request.post('/gateway/member/chinaPrice/m/getList', { headers, data: { size: 10 } })).json()
  const [corrected, ...withdrawn] = (data.page.records as Quote[]).filter(quote => !quote.ifFupai).slice(0, 3).map(quote => ({ quote, name: `${quote.tradeName} ${quote.manufacturerName} ${quote.modelName}` }))
  // All three are valid, also when this has run before.
  for (const { quote } of [corrected!, ...withdrawn]) await page.request.put('/gateway/member/chinaPrice/m/simpleUpdate', { headers, data: { ...quote, quantity: quote.quantity + 1 } })

  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/rawMateriaList/index')
  await button(page, '我已知晓').click()

  await button(page, '一键更新报价').click()
  await answer(page)
  await expect(page.getByText(/成功更新\d+条报价！/)).toBeVisible()

  const own = card(page, corrected!.name)
  await own.getByText('价格(元/吨)').click()
  const price = page.locator('input:visible').last()
  await typeInto(price, '2999')
  await button(page, '确认修改').click()
  await expect(page.getByRole('status')).toHaveText('价格范围3000~1000000')
  await typeInto(price, '43210')
  await page.route('**/simpleUpdate', route => route.abort(), { times: 1 })
  await button(page, '确认修改').click()
  await expect(page.getByRole('status')).toHaveText('修改失败')
  await button(page, '确认修改').click()
  await expect(page.getByRole('status')).toHaveText('已更新')
  await expect(own).toContainText('43210')

  await page.getByText('状态', { exact: true }).click()
  await page.getByText('有效', { exact: true }).first().click()
  await expect(page.getByText(/已筛选\d+条报价/)).toBeVisible()
  await button(page, '管理').click()
  await button(page, '撤盘').click()
  await expect(page.getByRole('status')).toHaveText('请先勾选需要撤盘的报价')
  for (const { name } of withdrawn) await card(page, name).getByRole('checkbox').click()
  await button(page, '撤盘').click()
  await expect(page.getByText('确认撤盘选中的 2 条报价？')).toBeVisible()
  await answer(page)
  await expect(page.getByRole('status')).toHaveText('撤盘成功！')
  for (const { name } of withdrawn) await expect(card(page, name)).toHaveCount(0)

  const buyer = await browser.newPage()
  await expect(await offerOf(buyer, corrected!.quote)).toContainText('43,210')
  await expect(await offerOf(buyer, withdrawn[0]!.quote)).toHaveCount(0)
  await buyer.close()
})

test('a price corrected in the list puts back nothing that another phone has changed, nor a quote that it has deleted', async ({ page }) => {
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const ask = async (method: string, path: string, data?: object) =>
    (await (await page.request.fetch(`/gateway/member/chinaPrice/m/${path}`, { method, headers: { authorization }, data })).json()).data
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/rawMateriaList/index')
  await button(page, '我已知晓').click()
  const [quote] = (await ask('POST', 'getList', { size: 1 })).page.records
  const own = page.locator('.card', { hasText: '添加成交记录' }).first()
  const correct = async (price: string) => {
    await own.getByText('价格(元/吨)').click()
    await typeInto(page.locator('input:visible').last(), price)
    await button(page, '确认修改').click()
  }

  await ask('PUT', 'simpleUpdate', { ...quote, quantity: 3 })
  await correct('43211')
  await expect(page.getByRole('status')).toHaveText('已更新')
  expect(await ask('GET', `getChinaPriceDetails/${quote.id}`)).toMatchObject({ price: 43211, quantity: 3 })

  const counts = page.getByText(/共 \d+ 条发盘/)
  const total = Number((await counts.textContent())!.match(/\d+/))
  await ask('DELETE', 'deleteBatch', [quote.id])
  await correct('43212')
  await expect(page.getByRole('status')).toHaveText('报价不存在')
  await expect(counts).toContainText(`共 ${total - 1} 条发盘`)
})

test('a quote that has left the filter can still be corrected on its card', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/rawMateriaList/index')
  await button(page, '我已知晓').click()
  const own = page.locator('.card', { hasText: '添加成交记录' }).first()
  await own.getByText('价格(元/吨)').click()
  await page.route('**/chinaPrice/m/getList', route => route.fulfill({ json: { code: 200, data: { page: { records: [], total: 0 } } } }))
  await typeInto(page.locator('input:visible').last(), '43213')
  await button(page, '确认修改').click()
  await expect(page.getByRole('status')).toHaveText('已更新')
  await expect(own).toContainText(/43,?213/)
})

test('a changed quote stays one, whatever the service says of it', async ({ page }) => {
  await logIn(page, '13800000002')
  for (const [form, market, details] of [['providerchadd', 0, 'getChinaPriceDetails'], ['providerhkadd', 2, 'getDetails']] as const) {
    const { authorization } = await (await page.request.get('/session/13800000002')).json()
    const office = ['chinaPrice', 'gnqhPrice', 'hkxhPrice'][market]
    const { data } = await (await page.request.post(`/gateway/member/${office}/m/getList`, { headers: { authorization }, data: { size: 1 } })).json()
    const { id } = data.page.records[0]
    await page.route(`**/${details}/*`, async (route) => {
      const reply = await (await route.fetch()).json()
      await route.fulfill({ json: { ...reply, data: { ...reply.data, id: undefined } } })
    })
    await page.goto(`/#/packageUser/${form}/${form}?howDo=1&type=${market}&id=${id}`)
    await expect(page.getByText('品名/制造商/型号')).toBeVisible()
    const sent = page.waitForRequest(request => new RegExp(`${office}/(m/)?(add|update)$`).test(request.url()))
    await button(page, market ? '发 布' : '保存').click()
    if (market) await answer(page)
    expect((await sent).postDataJSON().id, form).toBe(String(id))
  }
})

test('a withdrawn quote that is corrected in its form stands among the valid ones again', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/rawMateriaList/index')
  await button(page, '我已知晓').click()
  await page.getByText('状态', { exact: true }).click()
  await page.getByText('撤盘', { exact: true }).first().click()
  const count = page.getByText(/已筛选\d+条报价/)
  const withdrawn = Number((await count.textContent())!.match(/\d+/))
  await page.getByText('编辑', { exact: true }).first().click()
  await expect(button(page, '保存')).not.toHaveClass(/is-disabled/)
  await button(page, '保存').click()
  await expect(count).toContainText(`已筛选${withdrawn - 1}条报价`)
  await expect(page.getByText('编辑', { exact: true })).toHaveCount(withdrawn - 1)
})
