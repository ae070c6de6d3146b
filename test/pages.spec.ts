import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { becomes, expect, logIn, resting, test } from './app'

interface Entry { path: string }
interface Registry { pages: Entry[], subPackages: { root: string, pages: Entry[] }[], tabBar: { list: { pagePath: string }[] } }
const { pages, subPackages, tabBar } = JSON.parse(readFileSync('src/pages.json', 'utf8')) as Registry
const packages = [
  { root: 'pages', routes: pages.map(({ path }) => path) },
  ...subPackages.map(({ root, pages }) => ({ root, routes: pages.map(({ path }) => `${root}/${path}`) })),
]
const tabs = tabBar.list.map(({ pagePath }) => pagePath)

/** Old addresses that lead on at once. */
const leadsOn: Record<string, string> = {
  'pages/login/login': 'packageUser/loginPage/index',
  'pages/logintype/logintype': 'packageUser/loginPage/index',
  'packageNews/messageHistory/messageHistory': 'packageNews/newAi/index',
}

/** What a member has opened closes when another has logged in. */
async function closesForTheNext(page: Page, route: string) {
  await becomes(page, '13800000003')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page, `${route} stays open for another member: does it call usePage?`).toHaveURL(/userCenter/)
  await becomes(page, '13800000002')
}

// The fixture fails on any script error and on any call to an outside host.
for (const { root, routes } of packages) {
  test(`every page of ${root} opens for a visitor`, async ({ page }) => {
    test.setTimeout(10_000 + routes.length * 5000)
    for (const route of routes) {
      // The query makes it a new start of the app.
      await page.goto(`/?${route}#/${route}`)
      await expect(page.locator('uni-page-body').last(), route).toBeAttached()
      await page.waitForLoadState('networkidle')
    }
  })

  test(`every page of ${root} opens for a member who comes from another`, async ({ page }) => {
    test.setTimeout(10_000 + routes.length * 5000)
    await logIn(page, '13800000002')
    await page.goto('/#/pages/userCenter/index')
    const rest = resting(page)
    for (const route of routes) {
      // Only what stands behind the # changes: the app goes on.
      await page.goto(`/#/${route}`)
      await expect(page.locator(`uni-page[data-page="${leadsOn[route] ?? route}"] uni-page-body`), route).toBeAttached()
      await rest()
      if (!tabs.includes(route)) await closesForTheNext(page, route)
    }
  })
}

test('usage records know pages by the names that the servers count them under', async ({ page }) => {
  await logIn(page, '13800000002')
  const views: object[] = []
  page.on('request', request => request.url().endsWith('/flowStatisticsPage/add') && views.push(request.postDataJSON()))
  for (const [opened, pageName, pageUrl, title] of [
    ['packagePublic/search/search', '搜索', '/packagePublic/search/search', '搜索'],
    ['packageCommon/companyList/companyList', '企业库列表页', 'packageCommon/companyList/companyLis', '企业库列表'],
    ['packageCommon/agent/index', '代理商专区', '/packageCommon/agent/agent', '代理商专区'],
    ['packageSlzj/zjDetailNew/zjDetailNew?id=1&name=PE蜡', '助剂详情页', 'packageSlzj/zjDetailNew/zjDetailNew', 'PE蜡_助剂详情页'],
    ['packageSlzjUser/slzjadd/slzjadd', '塑料助剂发布', 'packageSlzjUser/slzjadd/slzjadd', '塑料助剂发布'],
    ['packageSlzjUser/slzjadd/slzjadd?isEdit=true&id=1', '塑料助剂发布', 'packageSlzjUser/slzjadd/slzjadd', '塑料助剂修改'],
    ['packagebilluser/addAddr/addAddr?name=添加&id=', '收货地址', 'packagebilluser/addAddr/addAddr', '添加收货地址'],
    ['packagebilluser/billInfo/billInfo?name=修改&id=1', '票据详情', 'packagebilluser/billInfo/billInfo', '修改票据'],
    ['packageminbill/detail/detail?id=1&name=PP', '小单详情', 'packageminbill/detail/detail', 'PP_小单详情'],
    ['packageSlzjUser/smladd/smladd'],
  ]) {
    views.length = 0
    await page.goto(`/?${encodeURIComponent(opened!)}#/${opened}`)
    // The browser calls a page at rest that is busy starting.
    if (pageName) await expect.poll(() => views.length, opened).toBeGreaterThan(0)
    await page.waitForLoadState('networkidle')
    expect(views, opened).toEqual(pageName ? [{ pageName, pageUrl, platform: 'iOS', title }] : [])
  }
})
