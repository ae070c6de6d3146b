import { readFileSync } from 'node:fs'
import { expect, logIn, test } from './app'

interface Page { path: string }
const { pages, subPackages } = JSON.parse(readFileSync('src/pages.json', 'utf8')) as { pages: Page[], subPackages: { root: string, pages: Page[] }[] }
const packages = [
  { root: 'pages', routes: pages.map(({ path }) => path) },
  ...subPackages.map(({ root, pages }) => ({ root, routes: pages.map(({ path }) => `${root}/${path}`) })),
]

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
      }
    })
  }
}
