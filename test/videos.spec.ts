import type { Page } from '@playwright/test'
import { expect, stored, test, toast } from './app'

const names = (page: Page) => page.locator('uni-page:visible [aria-label^="播放"]')
const film = (page: Page) => page.locator('uni-page:visible video')
/** Which of the page's films run. */
const running = (page: Page) => film(page).evaluateAll(films => films.map(one => !(one as HTMLVideoElement).paused))

async function swipeUp(page: Page) {
  const phone = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) => phone.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 200, y }] })
  await touch('touchStart', 600)
  for (const y of [500, 350, 200]) {
    await page.waitForTimeout(30)
    await touch('touchMove', y)
  }
  await touch('touchEnd')
}

test('films by category; the one on the screen plays, a swipe leads to the next', async ({ page }) => {
  await page.goto('/#/pages/videoPage/videoPage')
  await page.getByText('加工工艺', { exact: true }).click()
  await expect(names(page).first()).toContainText(/注塑|造粒|干燥/)
  await names(page).first().click()

  await expect.poll(() => running(page)).toEqual([true, false])
  await page.getByLabel('暂停').first().click()
  await expect.poll(() => running(page)).toEqual([false, false])
  const title = page.locator('uni-swiper-item .title')
  await expect(title).not.toHaveCount(1)

  await swipeUp(page)
  await expect.poll(() => running(page)).toEqual([true, false])
  await expect(page.locator('uni-swiper-item').nth(1).locator('video')).toHaveJSProperty('paused', false)

  // Moving on to the end: it stops there and waits for a tap.
  const slider = (await page.locator('uni-slider .uni-slider-handle-wrapper').boundingBox())!
  await page.mouse.click(slider.x + slider.width - 8, slider.y + slider.height / 2)
  await expect.poll(() => film(page).first().evaluate((one: HTMLVideoElement) => one.ended)).toBe(true)
  await expect(page.locator('.i-tabler-player-play-filled:visible')).toHaveCount(1)
})

test('a film that is gone can be asked for again', async ({ page }) => {
  await page.goto('/#/pages/videoPlay/videoPlay?id=1')
  await expect(page.getByText('视频不存在或已下架，点击重试')).toBeVisible()
})

test('broadcasts lead to their clips, or to films about the market', async ({ page }) => {
  await page.goto('/#/pages/videoPage/videoPage')
  await page.getByRole('tab', { name: '直播' }).click()
  const does = (text: string) => page.locator('uni-page:visible uni-button', { hasText: text }).first().click()
  await does('观看直播')
  await expect(page.locator('uni-modal')).toContainText('type=live&wxurl=live')
  await page.locator('uni-modal').getByText('确定').click()

  await does('精彩片段')
  await expect(names(page)).toHaveCount(3)
  await page.goBack()
  await does('相关视频')
  await expect(names(page).first()).toContainText('行情解读')
})

test('a search is remembered, and tells how much it finds', async ({ page }) => {
  await page.goto('/#/pages/videoSearch/videoSearch')
  const field = page.locator('uni-page:visible input')
  await field.press('Enter')
  await expect(toast(page)).toContainText('请输入搜索关键字！')
  await page.getByText('造粒', { exact: true }).click()
  await expect(page.getByText('符合搜索条件')).toContainText('共9条')
  await field.fill('没有的词')
  await field.press('Enter')
  await expect(page.getByText('暂无相关数据')).toBeVisible()
  expect(await stored(page, 'gjz')).toContain('{"id":1,"name":"没有的词"},{"id":0,"name":"造粒"}')
})
