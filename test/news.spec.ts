/*
 * Tests the articles, exhibitions and messages: lists with their categories and filters, single
 * articles, search and what has been read. Lists are judged by the titles on the visible page,
 * their number and their first entry. Lost or slow replies are produced by handlers on the routes,
 * mostly limited to one use so that the retry reaches the backend. Where a state must outlive the
 * page, the test reloads or goes back before looking again.
 */
import type { Page } from '@playwright/test'
import { answer, expect, logIn, test, toast } from './app'

const titles = (page: Page) => page.locator('uni-page:visible .title')
const wheelToEnd = (page: Page) => page.evaluate(() => window.scrollTo(0, document.body.scrollHeight))

/**
 * Draws a finger sideways through the DevTools protocol, stopping once halfway so that the page
 * sees a movement and not a jump. From 320 to 80 the points are 320, 200 and 80.
 */
async function drawFinger(page: Page, from: number, to: number) {
  const phone = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) => phone.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 500 }] })
  await touch('touchStart', from)
  await touch('touchMove', (from + to) / 2)
  await touch('touchMove', to)
  await touch('touchEnd')
}

test('articles by category, page by page', async ({ page }) => {
  await page.goto('/#/pages/news/index')
  await expect(titles(page)).toHaveCount(10)

  // The first attempt at the next page is lost. The ten titles shown must stay, and the tap on the
  // hint must fetch the same page again to make twenty.
  await page.route('**/getAllTheInformation', route => route.abort(), { times: 1 })
  await wheelToEnd(page)
  await page.getByText('点击或上拉加载更多').click()
  await expect(titles(page)).toHaveCount(20)
  // More than ten different titles prove that the second ten aren't the first ten repeated. Twenty
  // aren't demanded, as titles may recur.
  expect(new Set(await titles(page).allTextContents()).size).toBeGreaterThan(10)

  await page.getByText('价格走势', { exact: true }).click()
  await expect(titles(page).first()).toContainText('近30日价格走势')
  // Drawing to the left changes the category as a tap would, and drawing to the right changes it
  // again.
  await drawFinger(page, 320, 80)
  await expect(titles(page).first()).toContainText('聚丙烯装置')
  await expect(page.getByText('没有更多了')).toBeVisible()
  await drawFinger(page, 80, 320)
  await expect(titles(page).first()).toContainText('日评')
})

test('the category chosen last is the one shown', async ({ page }) => {
  await page.goto('/#/pages/news/index')
  await expect(titles(page)).toHaveCount(10)
  await page.route('**/getAllTheInformation', async (route) => {
    // Only category 2 is held back, so its reply arrives after that of the category chosen later.
    if (route.request().postDataJSON().oneId === 2) await new Promise(done => setTimeout(done, 800))
    await route.continue()
  })
  await page.getByText('行业动态', { exact: true }).first().click()
  const late = page.waitForResponse(reply => reply.request().postData()?.includes('"oneId":2') ?? false)
  await page.getByText('技术知识', { exact: true }).first().click()
  // Without waiting for the late reply the check below could pass before that reply had a chance
  // to overwrite the list.
  await late
  await expect(titles(page)).toHaveText(['玻纤增强 PA66 注塑参数怎么调'])
})

test('exhibitions with their filters', async ({ page }) => {
  await page.goto('/#/pages/news/index')
  await page.getByText('展会', { exact: true }).click()
  await expect(titles(page)).toHaveCount(10)
  await page.getByText('博文', { exact: true }).click()
  await page.getByText('展会', { exact: true }).click()
  // Leaving the exhibitions and returning must not append the first page a second time, which
  // would give twenty.
  await expect(titles(page)).toHaveCount(10)

  await page.getByText('类别', { exact: true }).click()
  const asked = page.waitForRequest('**/getExhibitionBBSM')
  await page.getByText('线上会议', { exact: true }).first().click()
  // A new filter starts from the first page again and leaves the filters not chosen empty.
  expect((await asked).postDataJSON()).toMatchObject({ currentPage: 1, type: '3', startTime: '', addr: '' })
  await expect(page.getByText('线下会展')).toHaveCount(0)
  await page.getByText('地区', { exact: true }).click()
  await page.getByText('上海', { exact: true }).click()
  await expect(titles(page).first()).toContainText('上海')
})

test('an article: text, film and a link of the app', async ({ page }) => {
  const scripts: string[] = []
  // Records the scripts from the start. An article without price series must not load the code for
  // charts, which is checked after the film has played.
  page.on('request', request => request.resourceType() === 'script' && scripts.push(request.url()))
  await page.goto('/#/pages/news/index')
  await page.getByText('技术知识', { exact: true }).first().click()
  await titles(page).first().click()
  await expect(page.getByText('料筒中段 280°C')).toBeVisible()
  await page.locator('video').evaluate((film: HTMLVideoElement) => film.play())
  // A position beyond zero shows that the film really plays and isn't merely present.
  await expect.poll(() => page.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime)).toBeGreaterThan(0)
  expect(scripts.filter(url => /ArticleCharts|TrendChart/.test(url))).toEqual([])

  await page.getByText('热门推荐').scrollIntoViewIfNeeded()
  await page.getByText('PP 市场日评').click()
  // Its six columns fit the screen.
  await expect(page.getByText('涨跌', { exact: true })).toBeInViewport({ ratio: 1 })
  await page.getByText('行情中心').click()
  await expect(page).toHaveURL(/pages\/market\/index/)
})

test('an article of price series draws its charts', async ({ page }) => {
  await page.goto('/#/pages/news/index')
  await page.getByText('价格走势', { exact: true }).click()
  await titles(page).first().click()
  await expect(page.locator('canvas')).toHaveCount(2)
})

test('nothing in an article runs or leaves the page', async ({ page }) => {
  // Each piece that could run sets the same global, so a single look at window covers them all.
  // The &quot; entities decode to quotes and would add an onerror if an attribute were rebuilt
  // without escaping; &#106; decodes to j and completes a javascript: link.
  const content = `<p>正文</p><script>hacked = 1</script><img src=x onerror="hacked = 1"><img src="/mobile/none&quot; onerror=&quot;hacked = 1">
    <iframe src="javascript:parent.hacked = 1"></iframe><video src="x&quot; onerror=&quot;hacked = 1"></video><svg onload="hacked = 1"></svg>
    <a href="&#106;avascript:hacked = 1">脚本</a><a href="https://www.example.com/a?b=1&amp;c=2">外站</a><p style="position:fixed;inset:0;background:url(https://www.example.com/1.png)">盖住</p>`
  await page.route('**/getDetails/*', route => route.fulfill({ json: { code: 200, data: { title: '稿', contentType: 1, content } } }))
  // Requests to the outside site are answered here, so the test doesn't depend on the network.
  await page.route('https://www.example.com/**', route => route.fulfill({ body: '' }))
  await page.goto('/#/packageNews/newsDetail/newsDetail?id=1')
  await page.getByText('脚本').click()
  // The paragraph asks for a fixed position over the whole page; static shows that this style was
  // dropped.
  await expect(page.getByText('盖住')).toHaveCSS('position', 'static')
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false)
  await expect(page.locator('iframe, uni-page-body script, uni-page-body svg[onload]')).toHaveCount(0)
})

test('a lost menu can be asked for again', async ({ page }) => {
  await page.route('**/getMenu', route => route.abort(), { times: 1 })
  await page.goto('/#/pages/news/index')
  await page.getByText('点击重试').click()
  await expect(titles(page)).toHaveCount(10)
})

test('a lost article says so and can be asked for again', async ({ page }) => {
  await page.route('**/getDetails/*', route => route.abort(), { times: 1 })
  await page.goto('/#/packageNews/newsDetail/newsDetail?id=9000')
  await page.getByText('点击重试').click()
  await expect(page.getByText('主流牌号报价')).toBeVisible()
})

test('what was searched is kept, apart for articles and exhibitions', async ({ page }) => {
  await page.goto('/#/packageNews/search/index?type=blog')
  const field = page.locator('uni-page:visible input')
  const search = async (word: string) => {
    await field.fill(word)
    await field.press('Enter')
    await expect(page.getByText('搜索结果')).toBeVisible()
  }
  // Spaces alone must not count as a search; the history below would otherwise hold a blank word.
  await field.fill('   ')
  await field.press('Enter')
  // Seven searches make six different words. PP moves to the front when repeated, five are shown,
  // and PC&ABS, the oldest, is reached by unfolding the list.
  for (const word of ['PC&ABS', 'PP', 'ABS', 'PC', 'PVC', 'PET', 'PP']) {
    const asked = page.waitForRequest('**/blogInfo/m/list*')
    await search(word)
    // An ampersand that wasn't encoded would end the parameter early and leave PC as the keyword.
    expect(new URL((await asked).url()).searchParams.get('keyword')).toBe(word)
    await page.goBack()
    await page.waitForTimeout(500)
  }
  await expect(page.locator('uni-page:visible .word')).toHaveText(['PP', 'PET', 'PVC', 'PC', 'ABS'])
  await page.getByText('展开更多').click()
  await page.getByText('PC&ABS').click()
  await expect(page.getByText('暂无相关数据')).toBeVisible()

  // The changed query forces a full load, while the stored words of the articles remain. The
  // history must still be absent here, as exhibitions keep their own.
  await page.goto('/?2#/packageNews/search/index?type=exhibition')
  await expect(page.getByText('搜索历史')).toBeHidden()
  await search('上海')
  await expect(titles(page).first()).toContainText('上海')
  await titles(page).first().click()
  await expect(page.getByText('会员价格')).toBeVisible()
})

test('an exhibition shows its venue on the map, where the phone may tell its own position', async ({ page, context }) => {
  await page.goto('/#/pages/showPartDetail/showPartDetail?id=600')
  const venue = page.getByText('上海国际会展中心 1 号馆')
  await venue.click()
  await expect(toast(page)).toContainText('暂时无法打开地图')
  await context.grantPermissions(['geolocation'])
  // The phone's position differs from the venue's, so the coordinates shown below can't be
  // mistaken for its own.
  await context.setGeolocation({ latitude: 22.54, longitude: 114.06 })
  await venue.click()
  await expect(page.getByText('东经121.47°，北纬31.23°')).toBeVisible()
})

test('messages are read one by one, or all at once', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageNews/notice/index')
  const unread = page.locator('uni-page:visible .count')
  await expect(unread).toHaveText(['1', '12'])
  await page.getByText('系统通知', { exact: true }).click()
  await page.getByText('服务升级公告').click()
  await answer(page)
  await expect(page.getByLabel('未读')).toHaveCount(0)
  await page.goBack()
  // Reading its one message removes the first count altogether instead of leaving a zero; the
  // other kind keeps its 12.
  await expect(unread).toHaveText(['12'])

  // The first attempt is lost, and the count must stay: nothing may be shown as read before the
  // server has agreed.
  await page.route('**/markAllAsRead', route => route.abort(), { times: 1 })
  await page.getByText('全部已读').click()
  await expect(toast(page)).toContainText('设置失败')
  await expect(unread).toHaveCount(1)
  await page.getByText('全部已读').click()
  await expect(unread).toHaveCount(0)
  await page.reload()
  // Waits until the page has its content, because a count of zero would also hold on a page still
  // empty.
  await expect(page.getByText('商机提醒')).toBeVisible()
  await expect(unread).toHaveCount(0)
})
