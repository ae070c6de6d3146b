import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { becomes, expect, logIn, test } from './app'

interface Entry { path: string }
interface Registry { pages: Entry[], subPackages: { root: string, pages: Entry[] }[], tabBar: { list: { pagePath: string }[] } }
const { pages, subPackages, tabBar } = JSON.parse(readFileSync('src/pages.json', 'utf8')) as Registry
const packages = [
  { root: 'pages', routes: pages.map(({ path }) => path) },
  ...subPackages.map(({ root, pages }) => ({ root, routes: pages.map(({ path }) => `${root}/${path}`) })),
]
const tabs = tabBar.list.map(({ pagePath }) => pagePath)

/** What a member has opened closes when another has logged in. */
async function closesForTheNext(page: Page, route: string) {
  await becomes(page, '13800000003')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page, `${route} stays open for another member: does it call usePage?`).toHaveURL(/userCenter/)
  await becomes(page, '13800000002')
}

// The fixture fails on any script error and on any call to an outside host.
for (const { root, routes } of packages) {
  for (const who of ['a visitor', 'a member']) {
    test(`every page of ${root} opens for ${who}`, async ({ page }) => {
      test.setTimeout(10_000 + routes.length * 5000)
      if (who === 'a member') await logIn(page, '13800000002')
      for (const route of routes) {
        // The query makes it a new start of the app.
        await page.goto(`/?${route}#/${route}`)
        await expect(page.locator('uni-page-body').last(), route).toBeAttached()
        await page.waitForLoadState('networkidle')
        if (who === 'a member' && !tabs.includes(route)) await closesForTheNext(page, route)
      }
    })
  }
}
