/*
 * Drives the grade search in a browser: ranges of properties in the filter, marks for a
 * comparison, and the older list with its facets. The tests act on visible labels and check what
 * the cards, toasts and requests show. Where a request matters, the wait for it is set up before
 * the action that sends it. Marks outlive a reload, and several tests rely on that within
 * themselves.
 */
import type { Page } from '@playwright/test'
import { answer, button, expect, row, test, toast, typeInto } from './app'

/**
 * Pages lower in the stack stay in the document, so `:visible` keeps the cards to the page on
 * show. The locator is looked up anew at each use.
 */
const cards = (page: Page) => page.locator('uni-page:visible .card', { hasText: '物性表' })
/**
 * When several sheets are open, this means the last in document order.
 */
const sheet = (page: Page) => page.locator('.sheet:visible').last()

test('a resistivity is typed and read without its zeros', async ({ page }) => {
  await page.goto('/#/packageWxb/wxIndex/wxIndex')
  await page.getByText('筛选', { exact: true }).click()
  await button(page, '添加物性参数').click()
  await page.getByText('电气性能').click()
  await page.getByText('体积电阻率').click()
  // Exponent notation needs the letter E, which a numeric keypad may not offer.
  await expect(sheet(page).locator('input').first()).toHaveAttribute('inputmode', 'text')
  // Typed once in lower and once in upper case; both must read back with a capital E.
  await typeInto(sheet(page).locator('input').first(), '1e13')
  await typeInto(sheet(page).locator('input').last(), '1E15')
  await button(page, '确定').click()
  await expect(page.getByText('1E13-1E15 Ω·cm')).toBeVisible()
})

test('an engineer finds PP with a melt flow between two values and sees nothing else', async ({ page }) => {
  await page.goto('/#/packageWxb/wxIndex/wxIndex')
  await page.getByText('筛选', { exact: true }).click()
  await row(page, '品名').click()
  await page.getByText('PP', { exact: true }).click()
  await expect(row(page, '品名')).toContainText('PP')

  await button(page, '添加物性参数').click()
  await page.getByText('熔体流动速率').click()
  const [least, most] = [sheet(page).locator('input').first(), sheet(page).locator('input').last()]
  // 12 to 10 is the wrong way round, so it must be refused with the sheet left open; the same two
  // fields are then filled again.
  await typeInto(least, '12')
  await typeInto(most, '10')
  await button(page, '确定').click()
  await expect(toast(page)).toHaveText('最小值应小于最大值')
  await typeInto(least, '10')
  await typeInto(most, '12')
  // Waiting for the old toast to go keeps the next check from reading a stale one.
  await expect(toast(page)).toBeHidden()
  await button(page, '确定').click()
  await expect(toast(page)).toHaveText('添加成功')
  await expect(toast(page)).toBeHidden()
  // Choosing the same property again must be refused instead of adding a second range.
  await page.getByText('熔体流动速率').last().click()
  await expect(toast(page)).toHaveText('该物性参数已添加')
  await expect(toast(page)).toBeHidden()
  // The cross closes the property sheet first, so that the next 确定 is the filter's.
  await sheet(page).locator('.i-tabler-x').click()
  await button(page, '确定').click()

  await expect(page.getByText('熔体流动速率：10-12 g/10min')).toBeVisible()
  await expect(page.getByText(/^共\d+条信息$/)).toBeVisible()
  // allInnerTexts doesn't wait for anything, hence the wait for the count line before it.
  const found = await cards(page).allInnerTexts()
  // With no cards the loop below would pass without checking anything.
  expect(found.length).toBeGreaterThan(1)
  await expect(page.getByText(/^共\d+条信息$/)).toHaveText(`共${found.length}条信息`)
  for (const text of found) {
    expect(text).toMatch(/^\s*PP /)
    // Takes the number after the property's name; a card without that figure makes the match null
    // and the test fails. Both ends count, so 10 and 12 pass.
    const melt = Number(text.match(/熔体流动速率 ([\d.]+)/)![1])
    expect(melt >= 10 && melt <= 12, text).toBe(true)
  }

  // The filter opens with what it was left with, and a property that goes leaves the name.
  await page.getByText('筛选', { exact: true }).click()
  await expect(row(page, '品名')).toContainText('PP')
  await page.getByText('10-12 g/10min').last().click()
  await expect(sheet(page).locator('input').last()).toHaveValue('12')
  // The first step back must close the sheet alone; the second one leaves the filter.
  await page.goBack()
  await expect(sheet(page)).toHaveCount(0)
  await page.goBack()
  await page.getByLabel('删除熔体流动速率：10-12 g/10min').click()
  // The range is gone but PP still applies, which leaves 12 grades; clearing then brings back 288.
  await expect(page.getByText('共12条信息')).toBeVisible()
  await page.getByText('清空').click()
  await answer(page)
  await expect(page.getByText('共288条信息')).toBeVisible()
})

test('a grade whose suppliers weren\'t counted leads to its quotes', async ({ page }) => {
  // Lets the real reply through with one change: supplyQuantity becomes null in its records. It is
  // registered before the page opens so that the first list is already affected.
  await page.route('**/physicalPropertyNew/m/newList', async (route) => {
    const reply = await (await route.fetch()).json()
    for (const grade of reply.data.page.records) grade.supplyQuantity = null
    await route.fulfill({ json: reply })
  })
  await page.goto('/#/packageWxb/wxIndex/wxIndex')
  await cards(page).first().getByText('查看供应', { exact: true }).click()
  await expect(page).toHaveURL(/pages\/gyList\/gyList/)
})

test('two grades stay marked for a comparison, a third is refused', async ({ page }) => {
  // The pattern fits both 加入比对 and 取消比对, so this presses whichever the card shows.
  const mark = (at: number) => cards(page).nth(at).getByText(/比对/).click()
  await page.goto('/#/packageWxb/wxIndex/wxIndex')
  await mark(0)
  await mark(1)
  await mark(2)
  await expect(toast(page)).toHaveText('一次最多可比对2个材料')
  await expect(cards(page).getByText('取消比对')).toHaveCount(2)

  await page.reload()
  // Of a double tap the second one would start the comparison, whose button lies in the same place.
  const { x, y, width, height } = (await button(page, '比对列表(2)').boundingBox())!
  // The point is measured once, before the first tap. The second tap thus lands where the button
  // was, whatever has since come to lie there. Had it started the comparison, the sheet wanted
  // next would be gone.
  for (let taps = 0; taps < 2; taps++) await page.touchscreen.tap(x + width / 2, y + height / 2)
  await sheet(page).getByLabel('移除').first().click()
  await button(page, '开始对比').click()
  await expect(toast(page)).toHaveText('请选择两个材料进行比对！')
  await expect(cards(page).getByText('取消比对')).toHaveCount(1)

  // A search that doesn't find the marked grade can still drop its mark.
  await page.goto('/?abs#/packageWxb/wxResult/wxResult?key=ABS')
  // The mark from the earlier page still counts here, although its grade isn't among the results.
  await button(page, '比对列表(1)').click()
  await sheet(page).getByLabel('移除不在当前列表中的材料').click()
  await expect(button(page, '比对列表')).toBeHidden()
})

test('after a look at a shared comparison the own marks are compared', async ({ page }) => {
  await page.goto('/#/packageWxb/wxIndex/wxIndex')
  for (const at of [0, 1]) await cards(page).nth(at).getByText('加入比对').click()
  // Matches the path with either a small or a capital first letter. It must be called before the
  // action, since waitForRequest doesn't see requests already sent.
  const compared = () => page.waitForRequest(request => request.method() === 'POST' && /omparison/.test(request.url()))
  const shared = compared()
  // The link starts the app anew.
  await page.goto('/?shared#/packageWxb/bdPage/bdPage?data=[32041,32010]')
  expect((await shared).postDataJSON()).toEqual([32041, 32010])
  // Just the hash changes here, so the app keeps running, and shared ids left in its memory would
  // turn up in the comparison below.
  await page.goto('/?shared#/packageWxb/wxIndex/wxIndex')
  await button(page, '比对列表(2)').click()
  const own = compared()
  await button(page, '开始对比').click()
  const ids = (await own).postDataJSON()
  expect(ids).toHaveLength(2)
  expect(ids).not.toEqual([32041, 32010])
})

test('the older list is narrowed by facets, and compares exactly two of its sheets', async ({ page }) => {
  const asked = page.waitForRequest('**/physicalProperty/list')
  await page.goto('/?chosen#/packageWxb/wxbList/wxbList?searchType=1&pm_name=PP')
  expect((await asked).postDataJSON()).toMatchObject({ tradeName: 'PP', manufacturerName: '', grade: '' })
  // Dropping `?chosen` changes the address before the hash, so the app loads afresh without the
  // link's search.
  await page.goto('/#/packageWxb/wxbList/wxbList?key=PP')
  await page.getByText('筛选', { exact: true }).click()
  await page.getByText('阻燃级', { exact: true }).last().click()
  await button(page, '确定').click()
  await expect(cards(page).filter({ hasNotText: '阻燃级' })).toHaveCount(0)
  // The count of zero above would also hold for an empty list, so at least one card must be there.
  await expect(cards(page).first()).toBeVisible()

  for (const at of [0, 1, 2]) await cards(page).nth(at).getByText('加入比对').click()
  await button(page, '比对列表(3)').click()
  await button(page, '开始比对').click()
  await expect(toast(page)).toHaveText('一次只能比对两个材料')
  await expect(toast(page)).toBeHidden()
  // Flips the second and third boxes. Of three rows two must remain afterwards, so exactly one is
  // ticked when 删除 is pressed, and its card loses its mark too.
  for (const at of [1, 2]) await sheet(page).getByRole('checkbox').nth(at).click()
  await button(page, '删除').click()
  await expect(sheet(page).getByRole('checkbox')).toHaveCount(2)
  await expect(cards(page).getByText('取消比对')).toHaveCount(2)
})
