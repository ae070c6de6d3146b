/*
 * Opens company shops and checks browsing, the way to a product and back, the poster and recovery
 * from a failed load. Failures come from routes that abort one request and then step aside, so the
 * next try is answered by the server.
 */
import { expect, test, toast } from './app'

const shop = (id: number) => `/#/packageCommon/company/company?id=${id}`

test('a buyer looks through a shop, finds a product and reaches its seller, also if the shop first fails to load', async ({ page }) => {
  await page.route('**/homepage/m/getIndex/*', route => route.abort(), { times: 1 })
  await page.goto(shop(5004))
  await page.getByText('重新加载').first().click()
  await expect(page.getByText('探厂探店报告>>')).toBeVisible()
  await page.getByText('查看更多').first().click()
  const menu = page.getByText('PC/ABS', { exact: true })
  await menu.click()
  // Rows begin with 现货, at most one character between, and then the trade name; PP rows must be
  // gone once PC/ABS is chosen.
  await expect(page.getByText(/^现货.?PC\/ABS\//).first()).toBeVisible()
  await expect(page.getByText(/^现货.?PP\//)).toHaveCount(0)

  // Another kind begins with all its trade names.
  await page.getByText('再生塑料', { exact: true }).last().click()
  await expect(page.getByText('冲击强度：').first()).toBeVisible()
  // The locator is looked up again here, so it tells whether the entry of the former kind is still
  // listed.
  await expect(menu).toHaveCount(0)
  // A word that no product contains brings up the empty notice, and clearing it brings the rows
  // back.
  await page.locator('input').fill('nothing')
  await expect(page.getByText('暂无产品信息')).toBeVisible()
  await page.locator('.clear').click()
  await page.getByText(/^PC\/RPC/).first().click()
  await expect(page).toHaveURL(/zsdetail\?id=\d+/)
  await page.goBack()

  // The tab is as it was left.
  await expect(page.getByText('冲击强度：').first()).toBeVisible()
  await page.getByText('关于我们').click()
  await page.getByText('工商信息').first().click()
  await expect(page.getByText('2012-05-08至今')).toBeVisible()
  await page.getByText('联系我们').click()
  await expect(page.getByText('13910023757')).toBeVisible()
})

test('the poster waits for its code, and what a company writes runs nothing', async ({ page }) => {
  await page.route('**/getAboutUs/*', async (route) => {
    const reply = await (await route.fetch()).json()
    // The image cannot load, so its handler would set window.ran, as would the script if it ran.
    // The paragraph beside them should still be shown.
    reply.data.companyProfile = '<p>专注改性塑料</p><img src="x" onerror="window.ran = 1"><script>window.ran = 1</script>'
    await route.fulfill({ json: reply })
  })
  await page.route('**/getSharedQrCode/*', route => route.abort(), { times: 1 })
  await page.goto(shop(5004))
  await page.getByText('关于我们').click()
  // Waiting for the paragraph makes sure that the profile has been drawn before window is
  // examined.
  await expect(page.getByText('专注改性塑料')).toBeVisible()
  expect(await page.evaluate(() => 'ran' in window)).toBe(false)

  await page.getByText('海报', { exact: true }).click()
  // The first request for the code was aborted, so the poster reports the network error, and the
  // second click succeeds.
  await expect(toast(page)).toContainText('网络出错')
  await page.getByText('海报', { exact: true }).click()
  await expect(page.getByText('保存到相册')).toBeVisible()
})

test('a shop that cannot be fetched can be tried again', async ({ page }) => {
  await page.route('**/getIndex/*', route => route.abort(), { times: 1 })
  await page.goto(shop(5004))
  await page.getByText('重新加载').first().click()
  await expect(page.getByText('最新产品')).toBeVisible()
})
