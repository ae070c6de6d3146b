import { button, expect, test } from './app'

const open = (urls: string, more = '') => `/#/pages/web-view/web-view?urls=${encodeURIComponent(encodeURIComponent(urls))}${more}`

test('a web page is shown whole and can be shared', async ({ page, baseURL, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const address = '/mobile/m/help/agreement.html?a=1&b=%26'
  await page.goto(open(address))
  await expect(page.frameLocator('iframe').getByRole('heading', { name: '用户协议' })).toBeVisible()
  expect(await page.locator('iframe').getAttribute('src')).toBe(address)

  await page.locator('.uni-page-head-btn').last().click()
  await page.getByText('复制链接').click()
  await expect(page.getByText('链接已复制')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(baseURL + address)
})

test('an address that is no web page shows nothing', async ({ page }) => {
  await page.goto(open('javascript:parent.document.title="http"'))
  await expect(page.locator('.uni-page-head-btn').last()).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('a contract is confirmed below its page', async ({ page }) => {
  await page.goto('/#/packageUser/aboutUs/index')
  await expect(page.locator('uni-page-body')).toBeAttached()
  await page.evaluate(to => (location.hash = to), open('/mobile/m/help/contract.html', '&type=seeHt').slice(2))
  await expect(page.frameLocator('iframe').getByRole('heading')).toBeVisible()
  await button(page, '确认').click()
  await expect(page).toHaveURL(/aboutUs/)
})
