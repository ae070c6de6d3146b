import type { Page } from '@playwright/test'
import { answer, becomes, button, expect, logIn, row, test, toast } from './app'

const parcels = '/#/packageminbill/index/index'
const parcel = '/#/packageminbill/detail/detail?id=8001'
const order = '/#/packageminbill/billsubmit/billsubmit?id=8001&num=100&price=1.00&finalPrice=0.01'
const material = (name: string) => `/#/packageHysj/marketPriceDetail/index?tradeNameId=30&modelId=32010&manufacturerId=201&tradeName=PP&modelName=${name}&manufacturerName=%E5%B2%9A%E6%B5%B7%E7%9F%B3%E5%8C%96`

/** Opens a page above the list of parcels. */
async function openAbove(page: Page, address: string) {
  await logIn(page, '13800000002')
  await page.goto(parcels)
  await expect(page.getByText('供应信息45条')).toBeVisible()
  await page.goto(address)
}

test('going back answers an open question with no, and orders nothing', async ({ page }) => {
  await openAbove(page, order)
  const orders: string[] = []
  page.on('request', request => request.url().includes('createOrder') && orders.push(request.url()))
  await button(page, '提交订单').click()
  const question = page.locator('uni-modal')
  await expect(question).toBeVisible()
  await page.goBack()
  await expect(question).toBeHidden()
  await expect(button(page, '提交订单')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/index\/index/)
  expect(orders).toEqual([])
})

const covers = {
  'a large picture': { address: parcel, opener: (page: Page) => page.locator('uni-swiper-item').first(), cover: '#u-a-p > div' },
  'a sheet': { address: parcel, opener: (page: Page) => button(page, '立即采购'), cover: '.sheet' },
  'a choice': { address: '/#/packageGxsl/detail/detail?id=65', opener: (page: Page) => page.getByText('分享', { exact: true }), cover: '.uni-actionsheet_toggle' },
}
for (const [name, { address, opener, cover }] of Object.entries(covers)) {
  test(`going back closes ${name} before it leaves the page`, async ({ page }) => {
    await openAbove(page, address)
    await opener(page).click()
    await expect(page.locator(cover)).toBeVisible()
    await page.goBack()
    await expect(page.locator(cover)).toHaveCount(0)
    await expect(page).toHaveURL(/detail/)
    await page.goBack()
    await expect(page).toHaveURL(/index\/index/)
  })
}

test('a loading mark stays with its page', async ({ page }) => {
  await openAbove(page, order)
  await page.route('**/createOrder', () => {})
  const asked = page.waitForRequest('**/createOrder')
  await button(page, '提交订单').click()
  await answer(page)
  await asked
  await expect(toast(page)).toBeVisible()
  await page.goBack()
  await expect(toast(page)).toBeHidden()
  await page.getByText(/^LLDPE\//).first().click()
  await expect(button(page, '立即采购')).toBeVisible()
})

test('a page that the browser loads anew still has what it was opened with, for this member only', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(material('T303GP'))
  await page.getByText('查看供应商报价').click()
  const grade = page.getByText('PP/岚海石化/T303GP')
  await expect(grade).toBeVisible()
  await page.reload()
  await expect(grade).toBeVisible()
  await page.goBack()
  await page.goForward()
  await expect(grade).toBeVisible()

  await becomes(page, '13800000001')
  await page.reload()
  await button(page, '返回').click()
  await expect(page).toHaveURL(/marketPriceDetail/)
})

test('a link opened over the app shows its own product, and going back the one before in its place', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(material('T303GP'))
  await expect(page.getByText('T303GP').first()).toBeVisible()
  await expect(page.locator('canvas').first()).toBeVisible()
  await page.evaluate(() => scrollTo(0, 200))
  await page.goto(material('K8003'))
  await expect(page.getByText('K8003').first()).toBeVisible()
  await expect(page.getByText('T303GP')).toHaveCount(0)
  expect(await page.evaluate(() => scrollY)).toBe(0)
  await page.goBack()
  await expect(page.getByText('T303GP').first()).toBeAttached()
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(200)
})

test('what is chosen on a page that the browser has loaded anew arrives on the page below', async ({ page }) => {
  await page.goto('/#/packageWxb/wxIndex/wxIndex')
  await page.getByText('筛选', { exact: true }).click()
  await row(page, '品名').click()
  await page.reload()
  await page.getByText('PP', { exact: true }).click()
  await expect(row(page, '品名')).toContainText('PP')
  await page.reload()
  await row(page, '品名').click()
  await page.getByText('PP', { exact: true }).click()
  await button(page, '确定').click()
  await expect(page.getByLabel('删除品名：PP')).toBeVisible()
})

test('a link that leads nowhere ends at home and says so', async ({ page }) => {
  await page.goto('/#/pages/formerPage/formerPage')
  await expect(toast(page)).toHaveText('功能即将开放')
  await expect(page).toHaveURL(/#\/$|pages\/index/)
  await page.goto(order)
  await page.goto('/#/pages/formerPage/formerPage')
  await expect(toast(page)).toHaveText('功能即将开放')
})

test('the search box of a list that the home menu has opened leads to the search', async ({ page }) => {
  await page.goto('/')
  await page.getByText('助剂', { exact: true }).first().click()
  await page.getByText(/^请输入/).locator('visible=true').first().click()
  await expect(page).toHaveURL(/search\/search/)
})

test('who goes back before the next page has come finds his form, and it takes what he picks', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packagePublic/applyModel/index')
  await expect(row(page, '品名')).toBeVisible()
  await page.waitForLoadState('networkidle')
  let isSlow = true
  await page.route('**/assets/*.js', async (route) => {
    if (isSlow) await new Promise(done => setTimeout(done, 1500))
    await route.continue()
  })
  await row(page, '品名').click()
  await expect(page).toHaveURL(/indexList/)
  await page.goBack()
  await expect(page).toHaveURL(/applyModel/)
  await page.waitForTimeout(2000)
  isSlow = false
  await expect(row(page, '品名')).toBeVisible()
  await row(page, '品名').click()
  await page.getByText('HDPE', { exact: true }).last().click()
  await expect(row(page, '品名')).toContainText('HDPE')
})

test('pages that are left don\'t stay in memory', async ({ page, context }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/pages/userCenter/index')
  await page.waitForLoadState('networkidle')
  for (let visits = 0; visits < 4; visits++) {
    await page.goto(parcels)
    await expect(page.getByText('供应信息45条')).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL(/userCenter/)
  }
  const tools = await context.newCDPSession(page)
  await tools.send('HeapProfiler.collectGarbage')
  const { result } = await tools.send('Runtime.evaluate', { expression: 'HTMLElement.prototype' })
  const { objects } = await tools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! })
  const { result: left } = await tools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.filter(one => !one.hasOwnProperty("constructor") && one.matches("[data-page*=packageminbill]")).length }',
    returnByValue: true,
  })
  // The framework holds on to the last one.
  expect(left.value).toBeLessThanOrEqual(2)
})
