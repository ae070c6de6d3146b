import { readFileSync } from 'node:fs'
import { expect, logIn, test } from './app'

interface Page { path: string }
const { pages, subPackages } = JSON.parse(readFileSync('src/pages.json', 'utf8')) as { pages: Page[], subPackages: { root: string, pages: Page[] }[] }
const routes = [...pages.map(({ path }) => path), ...subPackages.flatMap(({ root, pages }) => pages.map(({ path }) => `${root}/${path}`))]

// The fixture fails on any script error and on any call to an outside host.
for (const who of ['a visitor', 'a member']) {
  test(`every page opens for ${who}`, async ({ page }) => {
    test.setTimeout(routes.length * 3000)
    if (who === 'a member') await logIn(page, '13800000002')
    for (const route of routes) {
      await page.goto('about:blank')
      await page.goto(`/#/${route}`)
      await expect(page.locator('uni-page-body').last(), route).toBeAttached()
      await page.waitForLoadState('networkidle')
    }
  })
}
