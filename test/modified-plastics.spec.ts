/*
 * Tests searching, filtering, sorting and detail pages for modified and recycled plastics, with
 * one look at an additive. Choices are made in a sheet through the helpers below; their effect is
 * read from the rows and tags shown, or from the parameters of the recorded requests. Recorders
 * and waiters are set up before the step that sends the request, as an earlier one would be
 * missed. Where content matters, such as films or the number of pictures, the reply is replaced by
 * a known one.
 */
import type { Page } from '@playwright/test'
import { button, expect, logIn, test, toast } from './app'

const tab = (page: Page, name: string) => page.locator('.sheet:visible').getByText(name, { exact: true })
/**
 * The name must match exactly: by default a part of it would do, and PP would also find longer
 * names that contain it.
 */
const tick = (page: Page, name: string) => page.locator('.sheet:visible').getByRole('checkbox', { name, exact: true }).click()
const tags = (page: Page) => page.locator('uni-page:visible [aria-label^=删除]')

test('a buyer narrows the modified plastics in the panel and takes it back tag by tag', async ({ page }) => {
  await page.goto('/#/packageGxsl/gxIndex/gxIndex')
  await expect(page.getByText(/元\/吨/).first()).toBeVisible()
  await page.getByText('筛选', { exact: true }).click()
  await tick(page, '汽车内饰')
  await tick(page, '管材')
  await tab(page, '报价信息').click()
  await tick(page, '无报价')
  // What is ticked and left waits for the next choice.
  await page.mouse.click(20, 400)
  await expect(tags(page)).toHaveCount(0)
  await page.getByText('品名', { exact: true }).click()
  await page.getByText('PP', { exact: true }).click()
  // Two uses and one choice about quotations make three tags, 2 + 1. PP was chosen outside the
  // panel and adds none.
  await expect(tags(page)).toHaveCount(3)

  await page.getByLabel('删除管材').click()
  await page.getByText('筛选', { exact: true }).click()
  // Taking back one of the two uses leaves one, hence the 1. The second mark carries no number.
  await expect(page.locator('.mark')).toHaveText(['1', ''])
  await button(page, '重置').click()
  await expect(tags(page)).toHaveCount(0)
  // Resetting clears the panel alone. PP stays chosen and goes on narrowing the rows, which is why
  // none may begin with PC.
  await expect(page.getByText('PP', { exact: true })).toBeVisible()
  await expect(page.getByText(/^PC /)).toHaveCount(0)
  await expect(page.getByText(/^PP /).first()).toBeVisible()
})

test('a searched word is kept, and comes back from the list into the field', async ({ page }) => {
  const input = page.locator('uni-page:visible uni-input input')
  await page.goto('/#/packageGxsl/gxsearch/gxsearch')
  await input.press('Enter')
  await expect(toast(page)).toHaveText('请输入搜索内容！')
  await expect(toast(page)).toBeHidden()
  await input.fill('PA66 30%GF')
  await input.press('Enter')
  await expect(page.getByText('抱歉！暂无相关数据')).toBeVisible()
  // The word may stand in the document more than once; the last occurrence is the one tapped to
  // get back to the field.
  await page.getByText('PA66 30%GF').last().click()
  await expect(input).toHaveValue('PA66 30%GF')
  await expect(page.locator('.card', { hasText: '搜索历史' })).toContainText('PA66 30%GF')

  await page.locator('.card', { hasText: '材料特性' }).getByText('查看更多>>').click()
  // The number in brackets depends on the data, so any count is accepted.
  await page.getByText(/^耐候\(\d+\)$/).click()
  await expect(page).toHaveURL(/gxList/)
  await expect(page.getByText(/元\/吨/).first()).toBeVisible()
})

test('the older list says when nothing is left, and when a choice finds nothing', async ({ page }) => {
  const pages: (string | null)[] = []
  page.on('request', request => request.url().endsWith('/gx/list') && pages.push(new URLSearchParams(request.postData()!).get('currentPage')))
  await page.goto('/#/packageGxsl/gxsjg/gxsjg?flag=1&searchtext=增强')
  await expect(page.getByText(/符合"增强"的供应信息共\d+条/)).toBeVisible()
  // The end of the list is noticed while scrolling, so each attempt moves up a little and down
  // again. The short timeout inside keeps one failed attempt from using up the time for the
  // others.
  await expect(async () => {
    await page.mouse.wheel(0, -900)
    await page.waitForTimeout(100)
    await page.mouse.wheel(0, 20000)
    await expect(toast(page)).toHaveText('没有更多数据！', { timeout: 500 })
  }).toPass()
  // However often the loop scrolled at the end, just two pages may have been requested: the last
  // page must be recognised without asking for a third.
  expect(pages).toEqual(['1', '2'])
  await expect(toast(page)).toBeHidden()

  await page.getByText('筛选', { exact: true }).click()
  // Made like the first offer, which is no PP.
  await page.locator('.sheet:visible').getByRole('checkbox', { name: 'L542H' }).click()
  await tick(page, 'PP')
  await button(page, '确定').click()
  // The heading quotes the chosen PP in place of the word 增强 the list was opened with.
  await expect(page.getByText('符合"PP"的供应信息共0条')).toBeVisible()
  await expect(page.getByText('抱歉！暂无相关数据')).toBeVisible()
})

test('a buyer of recycled plastic whose choice finds nothing takes it back', async ({ page }) => {
  await page.goto('/#/packageZs/zsSearchList/zsSearchList')
  await expect(page.getByText(/元\/吨/).first()).toBeVisible()
  await page.getByText('筛选', { exact: true }).click()
  await tick(page, 'PVC')
  await tick(page, '破碎料')
  await expect(page.getByText('抱歉！暂无相关数据')).toBeVisible()
  // Ticks take effect at once here, with no confirming button. PVC with 破碎料 finds nothing, PVC
  // alone finds rows, and the panel must stay usable while the list behind it is empty.
  await tick(page, '破碎料')
  await expect(page.getByText(/元\/吨/).first()).toBeVisible()
  await tick(page, '破碎料')
  await expect(page.getByText('抱歉！暂无相关数据')).toBeVisible()
  await button(page, '重置').click()
  await expect(page.getByText(/元\/吨/).first()).toBeVisible()
})

test('the order by price takes turns, whatever time is chosen in between, and begins anew after a look into the filters; a tapped card is counted with its place and word', async ({ page }) => {
  const orders: (string | null)[] = []
  // Keeps the order parameter of each list request in sequence, so that both a wrong value and a
  // superfluous request show up.
  page.on('request', request => request.url().endsWith('/gx/listZs') && orders.push(new URLSearchParams(request.postData()!).get('order')))
  await page.goto('/#/packageZs/zsSearchList/zsSearchList?key=PP')
  const price = page.getByText('价格', { exact: true })
  await expect(page.getByText(/元\/吨/).first()).toBeVisible()
  await price.click()
  await expect.poll(() => orders).toEqual(['', '1'])
  await page.getByText('时间', { exact: true }).click()
  const wheel = page.locator('.uni-picker-container:visible')
  // A trial click does all the waiting of a real one without clicking, so the picker has come to
  // rest before the forced click below, which skips those checks.
  await wheel.getByText('完成').click({ trial: true })
  await wheel.getByText('近15天', { exact: true }).first().click({ force: true })
  await wheel.getByText('完成').click()
  // Choosing a time drops the order by price for that request, but the turn is remembered: after 1
  // and the empty value the next tap gives 2, and the one after it 1 again.
  await expect.poll(() => orders).toEqual(['', '1', ''])
  await price.click()
  await expect.poll(() => orders).toEqual(['', '1', '', '2'])
  await price.click()
  await expect.poll(() => orders).toEqual(['', '1', '', '2', '1'])
  await page.getByText('筛选', { exact: true }).click()
  // Closing the panel without a choice sends no request, yet it starts the turns anew. The last
  // order was 1, so 2 would have been next; the tap below gives 1 instead.
  await page.locator('.sheet:visible .i-tabler-x').click()
  await expect(page.locator('.sheet:visible')).toHaveCount(0)
  // The rows are still in the order of their prices.
  await expect(page.getByText('综合', { exact: true })).not.toHaveClass(/text-link/)
  await price.click()
  await expect.poll(() => orders).toEqual(['', '1', '', '2', '1', '1'])

  const counted = page.waitForRequest('**/flowStatistics/statistics')
  // The second card of the left column is the third of the list.
  await page.getByText(/元\/吨/).nth(1).click()
  // Places are counted from zero, so the third row of the list is reported as 2.
  expect((await counted).postDataJSON()).toMatchObject({ productTypeId: 2, pageName: '再生塑料', keyword: 'PP', resultIndex: 2 })
})

test('a modified plastic is counted without a place, and its film asked for without saying who asks', async ({ page }) => {
  // The member is logged in so that there is a token which could be sent along; for a guest its
  // absence would prove nothing.
  await logIn(page, '13800000002')
  // Both requests are sent while the page opens, so both waits must begin before it does.
  const film = page.waitForRequest(/type=725/)
  const counted = page.waitForRequest('**/flowStatistics/statistics')
  await page.goto('/#/packageGxsl/detail/detail?id=5')
  expect((await counted).postDataJSON()).toMatchObject({ pageName: '改性详情', cityId: '' })
  expect(await (await film).allHeaders()).not.toHaveProperty('fingerprint')
  expect(await (await film).allHeaders()).not.toHaveProperty('authorization')
})

test('a film that is swiped away falls silent', async ({ page }) => {
  const film = { fileUrl: '/mobile/m/video/pellets.webm', imageUrl: '', reviewStatus: 'SUCCESS' }
  await page.route(/type=725/, to => to.fulfill({ json: { success: '1', data: [film] } }))
  await page.goto('/#/packageGxsl/detail/detail?id=1')
  const isPaused = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.paused)
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    // A film that reaches its end counts as paused too. Looping rules that out, so the pause seen
    // later can only come from the swipe.
    video.loop = true
    return video.play()
  })
  expect(await isPaused()).toBe(false)
  // Playwright's own touchscreen only taps, so the swipe is sent through the DevTools protocol,
  // which needs a Chromium browser.
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) => finger.send('Input.dispatchTouchEvent', { type, touchPoints: xs.map(x => ({ x, y: 200 })) })
  await touch('touchStart', 320)
  // The finger goes from 320 to 60 in steps of 20. Lifting it is sent without coordinates, which
  // gives the empty list of points that touchEnd requires.
  for (let x = 300; x >= 60; x -= 20) await touch('touchMove', x)
  await touch('touchEnd')
  await expect.poll(isPaused).toBe(true)
})

test('pictures of recycled plastic turn by themselves, those of an additive wait for the finger', async ({ page }) => {
  const pictures = [1, 2].map(n => `/web/${n}.png`)
  for (const [operation, field, address, turns] of [
    ['**/getRebirthDetailsApp/*', 'picture', 'packageZs/zsdetail/zsdetail', true],
    ['**/getAdjuvantDetailsApp/*', 'productPicture', 'packageSlzj/zjDetailNew/zjDetailNew', false],
  ] as const) {
    // Both products get the same two pictures, each in its own field, so that there is a second
    // dot to watch whatever the data holds.
    await page.route(operation, async (route) => {
      const reply = await route.fetch()
      const { data, ...rest } = await reply.json()
      await route.fulfill({ json: { ...rest, data: { ...data, [field]: pictures } } })
    })
    // The query before the hash differs between the two rounds, so the document is loaded afresh
    // instead of only changing its hash.
    await page.goto(`/?${field}#/${address}?id=1`)
    const second = page.locator('.uni-swiper-dot').nth(1)
    await expect(second).toBeVisible()
    // The wait must outlast one turn but not two: with two pictures a second turn would lead back
    // to the first dot.
    await page.waitForTimeout(3500)
    expect(await second.evaluate(dot => dot.classList.contains('uni-swiper-dot-active')), address).toBe(turns)
  }
})
