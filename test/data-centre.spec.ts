import { expect, logIn, newMember, test } from './app'

const folder = '/#/packageDataCenter'

test('a member sees who visits his shop, and all of it on pages of their own', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/pages/userCenter/index')
  const supply = await page.getByText('今日供应(条)').locator('xpath=following-sibling::*[1]').innerText()
  await page.getByText('数据中心').click()
  await expect(page.locator('.tile').first()).toContainText(`今日供应(条)${supply}`)
  await expect(page.locator('.region')).toHaveCount(11)

  await page.getByText('查看完整访客信息').click()
  await expect(page.locator('.visit:visible')).toHaveCount(20)
  await page.mouse.wheel(0, 5000)
  await expect(page.locator('.visit:visible')).toHaveCount(40)
  await page.goBack()

  await page.getByText('查看完整数据表').click()
  const daysOf = ({ startTime, endTime }: Record<string, string>) => (Date.parse(endTime!) - Date.parse(startTime!)) / 86_400_000
  const asked = page.waitForRequest(request => request.url().includes('getLineChartList') && daysOf(request.postDataJSON()) === 90)
  await page.getByText('近90天').last().click()
  const { startTime, endTime } = (await asked).postDataJSON()
  await expect(page.getByText(`${startTime}至${endTime}`)).toBeVisible()
  await expect(page.getByText(startTime, { exact: true })).toHaveCount(1)
})

test('figures of other days never stand under the chosen ones', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(`${folder}/areaData/areaData`)
  await expect(page.locator('.region').first()).toBeVisible()
  await page.route('**/getMapList', route => route.abort(), { times: 1 })
  await page.getByText('近90天').click()
  await page.getByText('网络出错，点击重试').click()
  await expect(page.locator('.region').first()).toBeVisible()
})

test('a shop that nobody has visited yet says so', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(`${folder}/dataCenter/dataCenter`)
  await expect(page.getByText('暂无数据！')).toHaveCount(2)
  await expect(page.getByText('暂无相关数据')).toBeVisible()
})
