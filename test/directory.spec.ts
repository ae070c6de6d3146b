import type { Page } from '@playwright/test'
import { expect, test } from './app'

const open = (page: Page, route: string) => page.goto(`/#/packageCommon/${route}`)
const search = async (page: Page, text: string) => {
  await page.locator('uni-input:visible input').first().fill(text)
  await page.locator('uni-input:visible input').first().press('Enter')
}
const cards = (page: Page) => page.locator('.card:visible')
const choose = async (page: Page, heading: string, option: string) => {
  await page.getByText(heading, { exact: true }).click()
  await page.locator('.max-h-50vh').getByText(option, { exact: true }).click()
}

test.describe('near Dongguan', () => {
  test.use({ geolocation: { longitude: 113.75, latitude: 23.02 }, permissions: ['geolocation'] })

  test('the directory leads to companies by name, type and area, and to those nearby', async ({ page }) => {
    await open(page, 'appMapPage/appMapPage')
    await expect(page.getByText(/^\d+m$/).first()).toBeVisible()
    await search(page, '禾林')
    await expect(cards(page).first()).toContainText('禾林')
    await page.goBack()
    await expect(page.getByText('历史搜索')).toBeVisible()

    await page.getByText(/^代理商\(/).click()
    await expect(cards(page).first()).toContainText('代理商')
    await page.goBack()
    await page.getByText('按地区查找').click()
    await page.getByText('全部', { exact: true }).click()
    await expect(cards(page).filter({ hasNotText: '东莞市' }).first()).toBeVisible()
  })

  test('the companies nearby are found by name, without a map too', async ({ page }) => {
    await open(page, 'appMap/appMap')
    await expect(page.getByText(/附近\s*[1-9]\d*\s*家企业/)).toBeVisible()
    await search(page, '没有这家')
    await expect(page.getByText(/附近\s*0\s*家企业/)).toBeVisible()
    await search(page, '')
    await expect(page.getByText(/附近\s*[1-9]\d*\s*家企业/)).toBeVisible()
  })

  test('a thousand companies nearby are drawn step by step', async ({ page }) => {
    await page.route('**/*type=164*', async (route) => {
      const { data, ...reply } = await (await route.fetch()).json()
      await route.fulfill({ json: { ...reply, data: Array.from({ length: 1000 }, (_, n) => ({ ...data[0], id: n, name: `第${n + 1}家` })) } })
    })
    await open(page, 'appMap/appMap')
    await expect(page.getByText(/附近\s*1000\s*家企业/)).toBeVisible()
    await expect(page.getByText('第30家', { exact: true })).toBeAttached()
    await expect(page.getByText('第200家', { exact: true })).toHaveCount(0)
    await page.mouse.move(200, 600)
    await expect(async () => {
      await page.mouse.wheel(0, 3000)
      await expect(page.getByText('第200家', { exact: true })).toBeAttached({ timeout: 200 })
    }).toPass()
  })
})

test('whoever doesn\'t tell where he is isn\'t told that no company is near', async ({ page }) => {
  await open(page, 'appMap/appMap')
  await expect(page.getByText('无法获取您的位置')).toBeVisible()
  await expect(page.getByText('家企业')).toHaveCount(0)
})

test('a search for companies is narrowed by type and supply, and goes on page by page', async ({ page }) => {
  await open(page, 'comlist/comlist?searchtext=塑胶')
  await expect(cards(page)).toHaveCount(10)
  await page.mouse.wheel(0, 5000)
  await expect(cards(page)).toHaveCount(20)

  const narrowed = page.waitForRequest(request => request.url().includes('/company/m/list') && request.postDataJSON().priceType === 2)
  await choose(page, '今日供应', '改性新材料')
  expect((await narrowed).postDataJSON()).toEqual({ currentPage: 1, size: 10, keyword: '塑胶', priceType: 2 })
  await expect(cards(page).filter({ hasNotText: '改性新材料' })).toHaveCount(0)
  await search(page, '没有这家')
  await expect(page.getByText('暂无企业数据')).toBeVisible()

  await search(page, '苏州岚通')
  await page.getByText('苏州岚通高分子材料有限公司').click()
  await expect(page).toHaveURL(/company\/company\?id=102/)
  await expect(page.getByText('苏州岚通高分子材料有限公司').filter({ visible: true }).first()).toBeVisible()
})

test('an agent is found by the producer, and its quote opens', async ({ page }) => {
  await open(page, 'agent/index')
  await choose(page, '制造商', '禾丰化工')
  await expect(cards(page).filter({ hasNotText: '代理品牌：禾丰化工' })).toHaveCount(0)
  await cards(page).first().getByText(/^￥[\d,]+$/).first().click()
  await expect(page).toHaveURL(/pages\/detail2\/detail2\?id=\d+&typeId=0&com_id=\d+/)
})

for (const [route, operation] of [['agent/index', 'recommendedAgent/m/getList'], ['flagshipStore/index', 'getAppModifiedFlagshipStore']] as const) {
  test(`${route} draws a thousand companies step by step`, async ({ page }) => {
    await page.route(`**/${operation}`, async (route) => {
      const { data, ...reply } = await (await route.fetch()).json()
      await route.fulfill({ json: { ...reply, data: Array.from({ length: 1000 }, (_, n) => ({ ...data[n % data.length], id: n, companyName: `第${n + 1}家` })) } })
    })
    await open(page, route)
    await expect(page.getByText('第1家', { exact: true })).toBeVisible()
    expect(await cards(page).count()).toBeLessThan(50)
    await page.mouse.move(200, 600)
    await expect(async () => {
      await page.mouse.wheel(0, 3000)
      await expect(page.getByText('第45家', { exact: true })).toBeAttached({ timeout: 200 })
    }).toPass()
    expect(await cards(page).count()).toBeLessThan(200)
  })
}

test('a trade name picked by its letter narrows the flagship stores; a failed load can be tried again', async ({ page }) => {
  await page.route('**/getAppModifiedFlagshipStore', route => route.abort(), { times: 1 })
  await open(page, 'flagshipStore/index')
  await page.getByText('重新加载').click()
  await expect(cards(page).first()).toBeVisible()
  await page.getByLabel('更多品名').click()
  await page.getByText('PPS', { exact: true }).last().click()
  await expect(page.locator('.chip.on')).toHaveText('PPS')
  await expect(cards(page).filter({ hasNotText: 'PPS' })).toHaveCount(0)
  await expect(cards(page).first()).toBeVisible()
})

test('a directory that fails to open on its cities can be tried again', async ({ page }) => {
  await page.route('**/*type=952*', route => route.abort(), { times: 1 })
  await open(page, 'companyList/companyList?city_id=74')
  await page.getByText('重新加载').click()
  await expect(cards(page).first()).toContainText('东莞市')
})
