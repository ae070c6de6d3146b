import type { Page } from '@playwright/test'
import readSheets from 'read-excel-file/node'
import { answer, button, curve, expect, logIn, newMember, test } from './app'

const route = `/#/packageHysj/marketPriceDetail/index?tradeNameId=30&modelId=32011&manufacturerId=201&tradeName=PP&modelName=Q514FR&manufacturerName=${encodeURIComponent('岚海石化')}`
const history = '**/historicalPrice/m/getLineChar'

const price = (page: Page) => page.getByText('当前参考价 (元/吨)').locator('xpath=following-sibling::*[1]')

test('a late answer never replaces the curve of the period and city chosen last', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(route)
  await expect(page.getByText('统计周期')).toBeVisible()
  await expect(price(page)).toHaveText(/^\d,\d{3}$/)
  const days30 = await curve(page)

  const waiting: (() => void)[] = []
  await page.route(history, async (route) => {
    await new Promise<void>(answer => waiting.push(answer))
    await route.continue()
  })
  const answer = async (at: number) => {
    const answered = page.waitForResponse(history)
    waiting[at]!()
    await (await answered).finished()
  }

  // Back to the period shown before, while another is on its way.
  await page.getByText('近90天').click()
  await expect.poll(() => waiting.length).toBe(1)
  await page.getByText('近30天').click()
  await answer(0)
  expect(await curve(page)).toBe(days30)

  // Two cities, whose answers come the wrong way round.
  await page.getByText('上海', { exact: true }).click()
  await expect.poll(() => waiting.length).toBe(2)
  await page.getByText('宁波', { exact: true }).click()
  await expect.poll(() => waiting.length).toBe(3)
  const east = price(page)
  const before = await east.textContent()
  await answer(2)
  await expect(east).not.toHaveText(before!)
  const [ningbo, shown] = [await curve(page), await east.textContent()]
  await answer(1)
  expect(await curve(page)).toBe(ningbo)
  await expect(east).toHaveText(shown!)
})

test('after a failure the choice fits what is still shown', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(route)
  await expect(page.getByText('近30日行情概览')).toBeVisible()
  await expect(price(page)).toHaveText(/^\d,\d{3}$/)
  await page.route(history, route => route.abort(), { times: 1 })
  await page.getByText('近7天').click()
  await expect(page.getByText('加载失败')).toBeVisible()
  await expect(page.getByText('近30日行情概览')).toBeVisible()
  await page.getByText('近7天').click()
  await expect(page.getByText('近7日行情概览')).toBeVisible()
})

test('another try after a lost connection brings the cities too', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/gateway/search/**', route => route.abort())
  await page.goto(route)
  const retry = page.getByText('加载失败，点击重试').first()
  await expect(retry).toBeVisible()
  await page.unroute('**/gateway/search/**')
  await retry.click()
  await expect(price(page)).toHaveText(/^\d,\d{3}$/)
  await expect(page.getByText('东莞', { exact: true })).toBeVisible()
})

test('a visitor is asked to log in, and a member without rights tries the membership', async ({ page }) => {
  await page.goto(route)
  for (const tip of ['登录后查看参考价', '登录后查看参考价走势', '登录后查看历史参考价']) await expect(page.getByText(tip, { exact: true })).toBeVisible()
  await expect(page.getByText('立即登录').locator('visible=true')).toHaveCount(1)

  await logIn(page, await newMember(page))
  await page.reload()
  await expect(page.getByText('该功能仅限行业数据VIP/SVIP会员使用')).toBeVisible()
  await button(page, '申请开通').click()
  await expect(page.getByText('价格：￥199/年、￥69/3个月')).toBeVisible()
  await page.getByText('立即开通').click()
  await page.getByText('好的', { exact: true }).click()
  await expect(page.getByText('会员权益')).toBeHidden()

  await button(page, '申请开通').click()
  await page.getByText('行业数据会员', { exact: true }).click()
  await button(page, '申请试用').click()
  await page.locator('uni-modal').getByText('申请试用', { exact: true }).click()
  await expect(page.getByText('试用申请成功！')).toBeVisible()
  await page.locator('uni-modal').getByText('确定').click()
  await expect(price(page)).toHaveText(/^\d,\d{3}$/)
})

test('the figures\' usual period moves on overnight, when the page is shown again and when it is pulled down', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.clock.install({ time: new Date('2026-05-04T12:00:00') })
  await page.goto('/#/packageHysj/crudeOil/index')
  await expect(page.getByText('~ 2026-05-04')).toBeVisible()
  await page.goto('/#/packageUser/aboutUs/index')
  await page.clock.setSystemTime(new Date('2026-05-05T08:00:00'))
  await page.goBack()
  await expect(page.getByText('~ 2026-05-05')).toBeVisible()

  await page.clock.setSystemTime(new Date('2026-05-06T08:00:00'))
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ys: number[]) => finger.send('Input.dispatchTouchEvent', { type, touchPoints: ys.map(y => ({ x: 200, y })) })
  await touch('touchStart', 150)
  for (let y = 170; y <= 550; y += 20) await touch('touchMove', y)
  await touch('touchEnd')
  await expect(page.getByText('~ 2026-05-06')).toBeVisible()
})

test('a trial also opens the page below the one on which it began', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(route)
  await page.getByText('该功能仅限行业数据').waitFor()
  await page.locator('.i-tabler-x:visible').click()
  await expect(price(page)).not.toHaveText(/\d{3}/)
  await page.goto(route.replace('modelId=', 'from=below&modelId='))
  await page.getByText('行业数据会员', { exact: true }).locator('visible=true').click()
  await button(page, '申请试用').click()
  await answer(page, '申请试用')
  await answer(page)
  await expect(price(page)).toHaveText(/^\d,\d{3}$/)
  await page.goBack()
  await expect(price(page)).toHaveText(/^\d,\d{3}$/)
})

test('the table grows as the page is scrolled', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(route)
  await page.getByText('近90天').click()
  await expect(page.getByText('近90日行情概览')).toBeVisible()
  const rows = page.getByText(/^\d\d-\d\d$|^\d\d-\d\d-\d\d$/)
  await expect(rows).toHaveCount(30)
  await expect(page.getByText('已加载全部数据'), 'the 90 days have come').toBeHidden()
  await expect(async () => {
    await page.mouse.wheel(0, 9000)
    await expect(page.getByText('已加载全部数据')).toBeVisible({ timeout: 500 })
  }).toPass()
  await expect(rows).toHaveCount(90)
})

test('the prices shown are downloaded as a spreadsheet', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(route)
  await page.getByText('上海', { exact: true }).click()
  await page.getByText('近7天').click()
  await expect(page.getByText('近7日行情概览')).toBeVisible()
  const today = await price(page).textContent()
  await page.getByText('下载', { exact: true }).click()
  const download = page.waitForEvent('download')
  await answer(page, '确认下载')
  const file = await download
  expect(file.suggestedFilename()).toBe('（上海）PP Q514FR历史价格表.xlsx')
  const [sheet] = await readSheets(await file.createReadStream())
  expect(sheet!.data).toHaveLength(8)
  expect(sheet!.data[1]![1]).toBe(Number(today!.replace(',', '')))
})

test.describe('with a mouse', () => {
  test.use({ hasTouch: false })

  test('a chart tells its figures wherever the page is scrolled', async ({ page }) => {
    await logIn(page, '13800000002')
    await page.goto(route)
    for (const scrolled of [0, 200]) {
      const before = await curve(page)
      await page.evaluate(top => scrollTo(0, top), scrolled)
      const { x, y } = (await page.locator('canvas').boundingBox())!
      await page.mouse.move(x + 100, y + 120)
      await page.mouse.move(x + 110 + scrolled / 2, y + 120)
      await expect.poll(() => curve(page)).not.toBe(before)
    }
  })
})
