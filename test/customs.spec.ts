import { button, expect, logIn, resting, test } from './app'

const overview = '/#/packageHysj/importExportData/index'

test('a variety and a country lead to their months and their structure', async ({ page }) => {
  const rest = resting(page)
  await logIn(page, '13800000002')
  await page.goto(`${overview}?customsType=2`)
  await page.getByText('贸易方式', { exact: true }).click()
  await page.getByText('PP', { exact: true }).first().click()
  await expect(page.getByText('品种结构')).toBeHidden()
  await expect(page.getByText('进料加工贸易'), 'the chosen structure stays').toBeVisible()
  await page.getByText('贸易国/地区', { exact: true }).first().click()
  await page.getByText('俄罗斯联邦').click()

  await page.getByText('查看历史数据').click()
  await expect(page.getByText('当前品种：PP')).toBeVisible()
  await expect(page.getByText('俄罗斯联邦').last()).toBeVisible()
  await expect(page.getByText('出口量(吨)')).toBeVisible()
  await rest()
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  await page.getByText('出口额', { exact: true }).click()
  await expect(page.getByText('出口额(万美元)')).toBeVisible()
  expect(asked.filter(url => url.includes('getCustomsDataList')), 'the other figures have come ahead').toEqual([])

  await page.goBack()
  await page.getByText('查看详细结构').click()
  await expect(page.getByText('贸易方式（按出口量）')).toBeVisible()
  await page.getByText('企业地区').last().click()
  await expect(page.getByText('浙江省').last()).toBeVisible()
})

test('only what is withheld from a visitor asks him to log in', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/customsdata/m/getStatistics', route => route.fulfill({ json: { code: 8011, msg: '请先登录' } }))
  await page.goto(overview)
  await expect(page.getByText('登录后查看进口汇总')).toBeVisible()
  await expect(page.getByText(/^\d\d\.\d%$/).first()).toBeVisible()
  await expect(page.getByText('登录后查看进口趋势')).toBeHidden()
})

test('more than four years are offered with the industry data membership alone', async ({ page }) => {
  await logIn(page, '13800000001')
  const address = (from: string) => `/#/packageHysj/customsHistoryDetail/index?startTime=${from}&endTime=2024-12`
  await page.goto(address('2020-01'))
  await expect(page.getByText('该功能仅限行业数据SVIP会员使用')).toBeVisible()
  await page.goto(address('2022-01'))
  await page.reload()
  await expect(page.getByText('该功能仅限行业数据VIP/SVIP会员使用')).toBeVisible()
  await expect(button(page, '申请试用'), 'the price history membership is chosen').toBeHidden()
})

test('a country whose number comes as a text can be chosen all the same', async ({ page }) => {
  const rest = resting(page)
  await logIn(page, '13800000002')
  const data = { tradeNames: [{ id: '2', name: 'PP' }], tradingPartners: [{ id: '10', name: '俄罗斯联邦' }] }
  await page.route('**/customsdata/m/getParameter', route => route.fulfill({ json: { code: 200, data } }))
  await page.goto(overview)
  await page.getByText('贸易国/地区', { exact: true }).first().click()
  const asked = page.waitForRequest('**/getStatistics')
  await page.getByText('俄罗斯联邦').click()
  expect((await asked).postDataJSON().tradingPartnerCode).toBe(10)
  await rest()
  await page.getByText('查看历史数据').click()
  await expect(page.getByText('俄罗斯联邦').locator('visible=true')).toBeVisible()
  await expect(page).toHaveURL(/tradingPartnerCode=10/)
})
