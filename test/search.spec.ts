/*
 * Walks through the search page: its tabs, the history kept for each, the hot words, the suggested
 * products and the price boards. The two helpers find the visible input and a tab by name, and as
 * locators they are looked up afresh at each use, so they still hold after the page has changed.
 */
import type { Page } from '@playwright/test'
import { answer, expect, test, toast } from './app'

const input = (page: Page) => page.locator('uni-input:visible input')
const tab = (page: Page, name: string) => page.getByRole('tab', { name })

test('a search opens the list of its kind and remembers its words for that kind', async ({ page }) => {
  await page.goto('/#/packagePublic/search/search?tab=market')
  await answer(page, '取消')
  await expect(page.getByText('行情涨价榜')).toBeVisible()
  // The input is still empty here, so the search must ask for words instead of opening a list.
  await page.getByText('搜索', { exact: true }).click()
  await expect(toast(page)).toContainText('请输入搜索内容！')
  // The ampersand, the space and the percent sign have meanings of their own in a URL, so the
  // words arrive whole only if they are encoded on the way.
  await input(page).fill('PC&ABS 30%')
  await input(page).press('Enter')
  await expect(page).toHaveURL(/searchRes/)
  await expect(input(page)).toHaveValue('PC&ABS 30%')

  await page.goBack()
  await expect(page.getByText('PC&ABS 30%', { exact: true })).toBeVisible()
  // The words were searched under the market tab, so the companies tab shows neither them nor a
  // history.
  await tab(page, '搜企业').click()
  await expect(input(page)).toHaveValue('')
  await expect(page.getByText('搜索历史')).toBeHidden()
  await tab(page, '搜行情').click()
  await page.getByLabel('清空搜索历史').click()
  await expect(page.getByText('搜索历史')).toBeHidden()
})

test('each supply has its own hot words, and products are suggested to who allows it', async ({ page }) => {
  await page.goto('/#/packagePublic/search/search?tab=3')
  await answer(page)
  await expect(page.getByText('猜你想找-塑胶原料')).toBeVisible()
  await expect(page.getByText('PE蜡', { exact: true })).toBeVisible()
  await page.getByText('助剂', { exact: true }).click()
  await page.getByText('再生', { exact: true }).click()
  await expect(page.getByText('瓶盖料', { exact: true })).toBeVisible()
  await expect(page.getByText('PE蜡', { exact: true })).toHaveCount(0)
  const grades = page.locator('.card', { hasText: '猜你想找-改性新材料' }).locator('uni-image')
  await expect(grades).toHaveCount(3)
  await page.getByText('换一批').last().click()
  // The next batch holds two products where the first held three, which shows that the cards were
  // replaced and not added to.
  await expect(grades).toHaveCount(2)
  await grades.first().click()
  await expect(page).toHaveURL(/packageGxsl\/detail\/detail\?id=\d/)
})

test('price boards that failed can be tried again, and a row leads to its history', async ({ page }) => {
  // The route lets go after two requests, so the retry below gets through to the server.
  await page.route('**/get*InPriceList/1', route => route.abort(), { times: 2 })
  await page.goto('/#/packagePublic/search/search?tab=market')
  await answer(page, '取消')
  await page.getByText('加载失败，点击重试').click()
  await page.getByText('行情跌价榜').click()
  // Matches a whole text such as -1.25%, a fall, as the board of falling prices should show.
  await page.getByText(/^-[\d.]+%$/).first().click()
  await expect(page).toHaveURL(/marketPriceDetail.*tradeName=/)
})
