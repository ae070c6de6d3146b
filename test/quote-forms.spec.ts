import type { Page } from '@playwright/test'
import { answer, becomes, button, expect, logIn, row, test, toast } from './app'

const input = (page: Page, label: string) => row(page, label).locator('input')
const company = '苏州岚通高分子材料有限公司'

test('a supplier publishes in a minute, and a buyer finds his quote', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/providerchadd/providerchadd?howDo=0&type=0')
  await button(page, '发布').click()
  await expect(toast(page)).toHaveText('请选择牌号')

  await row(page, '产品牌号').click()
  await button(page, '确认选择').click()
  await expect(toast(page)).toHaveText('请先选择牌号')
  await page.locator('uni-input:visible input').fill('lcp')
  await page.keyboard.press('Enter')
  const found = page.getByRole('radio').first()
  await expect(found).toContainText('LCP')
  const [, model, maker] = await found.locator('> uni-text').allInnerTexts()
  await found.click()
  await button(page, '确认选择').click()
  await expect(row(page, '产品牌号')).toContainText(`LCP/${maker}/${model}`)

  // The service finds the price far from its own, and says why.
  await input(page, '供应单价').fill('87654')
  await input(page, '供应数量').fill('5')
  await row(page, '供应单价').getByLabel('说明').click()
  await expect(page.getByText('报价建议')).toBeVisible()
  await page.mouse.click(10, 10)

  const sent = page.waitForRequest('**/chinaPrice/m/add')
  await button(page, '发布').click()
  const { modelId, manufacturerId, tradeNameId } = (await sent).postDataJSON()
  await expect(page.getByText('发布成功，已同步展示')).toBeVisible()
  await expect(row(page, '产品牌号')).toContainText('请选择')
  await expect(row(page, '交货地')).toContainText('苏州市')

  await becomes(page, '13800000001')
  const grade = { typeId: 0, ifFupai: 0, modelId, manufacturerId, tradeNameId, tradeName: 'LCP', manufacturerName: maker, modelName: model }
  await page.goto(`/?buyer#/pages/gyList/gyList?listdata=${encodeURIComponent(JSON.stringify(grade))}`)
  await expect(page.getByText(company)).toBeVisible()
  await expect(page.getByText('87,654')).toBeVisible()
})

test('a futures quote in Hong Kong keeps what is not changed, also when a save fails', async ({ page }) => {
  await logIn(page, '13800000002')
  const loaded = page.waitForResponse('**/hkqhPrice/getDetails/2')
  await page.goto('/#/packageUser/providerhkadd/providerhkadd?howDo=1&type=3&id=2')
  const { data: stored } = await (await loaded).json()
  await expect(row(page, '类别')).toContainText('香港期货')
  await input(page, '供应单价').fill('4321')

  await page.route('**/hkqhPrice/update', route => route.abort(), { times: 1 })
  await button(page, '发 布').click()
  await answer(page)
  await answer(page, '知道了')
  await expect(input(page, '供应单价')).toHaveValue('4321')

  await button(page, '发 布').click()
  await answer(page)
  await expect(page.getByText('您的信息已经保存成功！')).toBeVisible()
  const headers = { authorization: JSON.parse(await page.evaluate(() => localStorage.getItem('sessionid')!)).data }
  const { data: now } = await (await page.request.get('/gateway/member/hkqhPrice/getDetails/2', { headers })).json()
  expect(now).toMatchObject({ ...stored, time: expect.any(String), price: '4321', demurrageFreeTime: `${stored.demurrageFreeTime}天`, ptype: 1 })
})

test('whoever saves a quote that another phone has changed sees the change first', async ({ page }) => {
  await logIn(page, '13800000002')
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const ask = async (method: string, path: string, data?: object) =>
    (await (await page.request.fetch(`/gateway/member/chinaPrice/m/${path}`, { method, headers: { authorization }, data })).json()).data
  const { page: { records: [quote] } } = await ask('POST', 'getList', { size: 1 })
  await page.goto(`/#/packageUser/providerchadd/providerchadd?howDo=1&type=0&id=${quote.id}`)
  await input(page, '供应单价').fill('43210')
  await ask('PUT', 'simpleUpdate', { ...quote, quantity: 3 })
  await button(page, '保存').click()
  await expect(page.getByText('报价已变动，请核对后再保存')).toBeVisible()
  await answer(page, '知道了')
  await expect(input(page, '供应数量')).toHaveValue('3')
  const saved = page.waitForResponse('**/chinaPrice/m/update')
  await button(page, '保存').click()
  await saved
  expect(await ask('GET', `getChinaPriceDetails/${quote.id}`)).toMatchObject({ price: '43210', quantity: 3 })
})

test('warehouses belong to the place of delivery', async ({ page }) => {
  await logIn(page, '13800000001')
  await page.goto('/#/packageUser/providerchadd/providerchadd?howDo=0&type=1')
  await row(page, '交货仓库').click()
  await page.getByText('东莞市禾通仓储').click()
  await page.getByText('A区1号库').click()
  await page.getByText('露天堆场').click()
  await button(page, '确定').click()
  await page.getByLabel('取消禾通-露天堆场').click()
  await expect(row(page, '交货仓库')).toContainText('禾通-A区1号库')
  await expect(row(page, '交货仓库')).not.toContainText('露天堆场')

  // Who only looks into another province has no place, and no warehouse, any more.
  await row(page, '交货地').click()
  await page.getByText('福建省', { exact: true }).click()
  await expect(page.getByText('厦门市', { exact: true })).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(row(page, '交货地')).toContainText('福建省')
  await expect(row(page, '交货仓库')).toContainText('请选择')
})
