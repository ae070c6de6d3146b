import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, row, test, toast } from './app'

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

const input = (page: Page, label: string) => row(page, label).locator('input')

test('a supplier offers containers to a port in Vietnam, and goes on with the next quote', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageVietnam/vietnamAdd/vietnamAdd?type=0&howDo=0&kind=1')
  for (const label of ['品名', '制造商', '型号']) {
    await row(page, label).click()
    await page.locator('.entry:visible').nth(1).click()
    await expect(row(page, label)).not.toContainText('请选择')
  }
  const model = await row(page, '型号').innerText()
  await row(page, '品名').click()
  await page.getByText('HDPE', { exact: true }).first().click()
  await expect(row(page, '品名')).toContainText('HDPE')
  await expect(row(page, '型号')).toHaveText(model, { useInnerText: true })
  await input(page, '每柜装运重量').fill('26')
  await row(page, '货柜数量').click()
  const wheel = page.locator('.uni-picker-container:visible')
  // The wheel has come up.
  await wheel.getByText('完成').click({ trial: true })
  await wheel.getByText('3个柜', { exact: true }).first().click({ force: true })
  await wheel.getByText('完成').click()
  await expect(input(page, '供应量')).toHaveValue('78')
  await input(page, '单价(美元/公吨)').fill('1150')
  await expect(row(page, '单价(美元/公吨)')).toContainText('≈8188人民币')

  await button(page, '发布').click()
  await expect(toast(page)).toHaveText('请选择目的港')
  await row(page, '目的港').click()
  await page.getByText('岘港').click()

  await button(page, '发布').click()
  await button(page, '同意并发布').click()
  const sent = page.waitForRequest('**/vietnam/rawmaterial/m/add')
  await answer(page)
  expect((await sent).postDataJSON()).toMatchObject({ price: 1150, quantity: 78, standardContainers: 30, containerQuantity: 3, containerWeight: 26, portId: 143 })
  await expect(page.getByText('您的信息已经发布成功')).toBeVisible()
  await answer(page)
  await expect(row(page, '品名')).toContainText('请选择品名')
  await expect(input(page, '供应量')).toHaveValue('26')
  await expect(row(page, '联系人')).toContainText('周禾')
})

test('a quote abroad that is changed keeps all else, also after a save that failed', async ({ page }) => {
  await logIn(page, '13800000002')
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const ask = async (path: string, data?: object) =>
    (await (await page.request.fetch(`/gateway/member/international/${path}`, { method: data ? 'POST' : 'GET', headers: { authorization }, data })).json()).data
  const { page: { records: [{ id, portName }] } } = await ask('m/getList', { priceType: 0, deliveryTerms: '5' })
  const before = await ask(`rawmaterial/m/getDetails/${id}`)

  await page.goto(`/#/packageNation/nationAdd/nationAdd?type=0&howDo=1&id=${id}`)
  await expect(row(page, '目的港')).toContainText(portName)
  await input(page, '单价(美元/公吨)').fill('1250.8')
  await page.route('**/rawmaterial/m/update', route => route.abort(), { times: 1 })
  await button(page, '保存').click()
  await answer(page)
  await answer(page, '知道了')
  await button(page, '保存').click()
  await answer(page)
  await expect(page.getByText('您的信息已经保存成功！')).toBeVisible()
  expect(await ask(`rawmaterial/m/getDetails/${id}`)).toMatchObject({ ...before, price: 1250.8, priceType: '0', version: before.version + 1 })
})

test('a quote that another phone changes while its form is open is saved at the second try, with what both have changed', async ({ page }) => {
  await logIn(page, '13800000002')
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const ask = async (method: string, path: string, data?: object) =>
    (await (await page.request.fetch(`/gateway/member/vietnam/${path}`, { method, headers: { authorization }, data })).json()).data
  const { page: { records: [quote] } } = await ask('POST', 'vietnamPrice/getList', { priceType: 0, size: 1 })
  await page.goto(`/#/packageVietnam/vietnamAdd/vietnamAdd?type=0&howDo=1&kind=1&id=${quote.id}`)
  await input(page, '单价(美元/公吨)').fill('1357')
  await ask('PUT', 'vietnamPrice/updateAll', [{ ...quote, periodOfValidity: 2 }])
  await button(page, '保存').click()
  await answer(page)
  await expect(page.getByText('报价已变动，请核对后再保存')).toBeVisible()
  await answer(page, '知道了')
  await expect(row(page, '有效期')).toContainText('2天')
  await button(page, '保存').click()
  await answer(page)
  await expect(page.getByText('您的信息已经保存成功！')).toBeVisible()
  expect(await ask('GET', `rawmaterial/m/getDetails/${quote.id}`)).toMatchObject({ price: 1357, periodOfValidity: 2 })
})

test('a price worked out for a tonne isn\'t taken for one of a kilogram', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageVietnam/vietnamAdd/vietnamAdd?type=4&howDo=0&kind=1')
  await page.getByText('美元/公斤').click()
  await row(page, '单价').getByText('价格核算').click()
  await input(page, '含税报价').fill('10000')
  await input(page, '每柜装运重量').fill('25')
  await button(page, '核算价格').click()
  await button(page, '确认使用').click()
  await expect(input(page, '单价')).toHaveValue(/^\d{4}$/)
  await expect(page.getByRole('radio', { name: '美元/公吨' })).toBeChecked()
})

test('where goods are picked up is the supplier\'s own choice', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageNation/nationAdd/nationAdd?type=3&howDo=0')
  await expect(row(page, '价格单位')).toContainText('*')
  await row(page, '交易条款').click()
  const wheel = page.locator('.uni-picker-container:visible')
  await wheel.getByText('完成').click({ trial: true })
  await wheel.getByText('EXW', { exact: true }).first().click({ force: true })
  await wheel.getByText('完成').click()
  await expect(row(page, '交货地')).toBeVisible()
  await page.waitForLoadState('networkidle')
  await expect(row(page, '交货地')).toContainText('请选择交货地')
  await row(page, '交货地').click()
  for (const place of ['广东省', '东莞市', '南城街道']) await page.getByText(place, { exact: true }).last().click()
  await expect(row(page, '交货地')).toContainText('广东省 东莞市 南城街道')
})

test('the form keeps the decimals that the list has taken', async ({ page }) => {
  await logIn(page, '13800000002')
  const { authorization } = await (await page.request.get('/session/13800000002')).json()
  const ask = async (path: string, data?: object, method = data ? 'POST' : 'GET') =>
    (await (await page.request.fetch(`/gateway/member/vietnam/${path}`, { method, headers: { authorization }, data })).json()).data
  for (const [priceType, path] of [[0, 'rawmaterial'], [4, 'masterbatch']] as const) {
    const { page: { records: [quote] } } = await ask('vietnamPrice/getList', { priceType })
    const figures = { price: 1234.5, quantity: 52.8, ...priceType === 0 && { containerWeight: 26.4 }, priceMeasureUnit: 0 }
    await ask('vietnamPrice/updateAll', [{ ...quote, ...figures }], 'PUT')
    await page.goto(`/?${path}#/packageVietnam/vietnamAdd/vietnamAdd?type=${priceType}&howDo=1&kind=1&id=${quote.id}`)
    const price = input(page, priceType ? '单价' : '单价(美元/公吨)')
    await expect(price).toHaveValue('1234.5')
    await price.tap()
    await input(page, '供应量').blur()
    await button(page, '保存').click()
    await answer(page)
    await expect(page.getByText('您的信息已经保存成功！')).toBeVisible()
    expect(await ask(`${path}/m/getDetails/${quote.id}`)).toMatchObject(figures)
  }
})
