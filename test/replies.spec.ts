/*
 * Feeds pages replies that come late, are refused, lack parts or never arrive, and checks what the
 * person then sees. Most of the tests put a route between the page and its server, open the page,
 * and compare its text, toasts or modals. Where a retry is tested, the route is taken away first,
 * so that the second request reaches the server. The damage tests instead fetch the real reply and
 * put nulls into it on its way to the page.
 */
import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, test, toast, typeInto } from './app'

/** Holds the replies of an operation back until the function it gives is called. */
async function hold(page: Page, operation: string, body?: object) {
  // The promise runs its executor at once, so go is already the resolver when it is returned.
  let go = () => {}
  const gone = new Promise<void>(done => (go = done))
  await page.route(operation, async (route) => {
    await gone
    // Without a body the request goes on to the server, so the page gets the real reply, merely
    // late.
    await (body ? route.fulfill({ json: body }) : route.continue())
  })
  return go
}

test('an answer that comes after the person has left neither opens a page nor says anything', async ({ page }) => {
  await logIn(page, '13800000001')
  const operation = '**/createPresellAdvanceOrder*'
  // The first round delivers the server's own reply late, the second a late failure with a message
  // that must not be shown.
  for (const reply of [undefined, { code: 500, msg: '库存不足' }]) {
    await page.goto('/#/packagepresale/index/index')
    await page.locator('.card').last().click()
    await button(page, '立即采购').click()
    await page.getByLabel('增加').click()
    const go = await hold(page, operation, reply)
    // The wait begins before the click, since a request sent earlier than the wait would be
    // missed.
    const asked = page.waitForRequest(operation)
    await button(page, '确定').click()
    await asked
    await page.goBack()
    // The person is already back on the list when go releases the reply; this wait too must begin
    // before the release.
    const answered = page.waitForResponse(operation)
    go()
    await answered
    // The checks that nothing is shown would pass at once, so the page first gets half a second in
    // which it could wrongly react.
    await page.waitForTimeout(500)
    await expect(page).toHaveURL(/packagepresale\/index/)
    await expect(toast(page)).toBeHidden()
    await expect(page.locator('uni-modal:visible')).toHaveCount(0)
    await page.unroute(operation)
  }
})

test('a reply that lacks what its page expects leaves the rest of the page readable', async ({ page }) => {
  await logIn(page, '13800000002')
  for (const [operation, data, address, shown] of [
    ['**/getModifiedDetails/*', { id: 1 }, 'packageGxsl/detail/detail?id=1', '暂无相关数据'],
    ['**/homepage/getMemberInfo', null, 'packageUser/providerchadd/providerchadd?type=0', '展示范围：'],
    ['**/daizhiPrice/getMemberTradeName', {}, 'packageDzlUser/dzlmgr/dzlmgr', '交货地：'],
  ] as const) {
    await page.route(operation, route => route.fulfill({ json: { code: 200, data } }))
    await page.goto(`/#/${address}`)
    // The same text may also stand in hidden elements, hence the filter for visible ones before
    // the first is taken.
    await expect(page.getByText(shown).locator('visible=true').first()).toBeVisible()
  }
})

test('what has no name is deleted without one', async ({ page }) => {
  await logIn(page, '13800000002')
  // A null name must leave no trace in the question: the contact is asked about without a name,
  // and PP, null and T30 become PP/T30, with no empty place between the slashes.
  for (const [operation, data, address, question] of [
    ['**/getLinkmanList*', [{ id: 1, linkman: null }], 'packageUser/contactmgr/contactmgr', '你确定要删除吗？'],
    ['**/*ecord/m/getList', { records: [{ id: 1, tradeName: 'PP', manufacturerName: null, modelName: 'T30' }] }, 'packageUser/cjRecord/cjRecord', '您将删除PP/T30的成交记录。'],
  ] as const) {
    await page.route(operation, route => route.fulfill({ json: { code: 200, data } }))
    // Repeating the address before the hash makes the URL differ there too, so the browser loads
    // the document anew; a change of the hash alone would keep the running app.
    await page.goto(`/?${address}#/${address}`)
    await page.getByText('删除', { exact: true }).click()
    await expect(page.locator('uni-modal:visible').getByText(question, { exact: true })).toBeVisible()
  }
})

type Part = (value: unknown) => boolean
/**
 * Each key ends the title of a test below, and each function turns a parsed reply into its damaged
 * copy.
 */
const damages: Record<string, (reply: unknown) => unknown> = {
  'figures and texts': reply => without(value => typeof value !== 'object', reply),
  'lists': reply => without(Array.isArray, reply),
  'an entry of each list': withHoles,
}
/** The same reply with null in place of every such part; what lies in the list of rows itself stays. */
function without(isPart: Part, reply: unknown): unknown {
  // Items directly in an array are walked but not replaced themselves: ['a', 'b'] stays as it is,
  // while [{ name: 'a' }] becomes [{ name: null }].
  if (Array.isArray(reply)) return reply.map(row => without(isPart, row))
  if (typeof reply !== 'object' || reply === null) return reply
  // Under these names a value is walked instead of nulled, so the outcome and the way to the rows
  // survive. With figures and texts damaged, { code: 200, data: { records: [{ price: 5 }] } }
  // keeps its 200 and its records, and price becomes null.
  const kept = ['code', 'success', 'data', 'records', 'list']
  return Object.fromEntries(Object.entries(reply).map(([name, value]) => [name, isPart(value) && !kept.includes(name) ? null : without(isPart, value)]))
}

function withHoles(reply: unknown): unknown {
  // The null comes after the real entries, so [1, 2] becomes [1, 2, null] and an empty list
  // becomes [null].
  if (Array.isArray(reply)) return [...reply.map(withHoles), null]
  return typeof reply === 'object' && reply ? Object.fromEntries(Object.entries(reply).map(([name, value]) => [name, withHoles(value)])) : reply
}

const grade = { tradeNameId: 30, manufacturerId: 201, modelId: 32010, tradeName: 'PP', manufacturerName: '岚海石化', modelName: 'T303GP' }
const pages = [
  'pages/index/index',
  'pages/market/index',
  `pages/gyList/gyList?listdata=${encodeURIComponent(JSON.stringify(grade))}`,
  'pages/detail2/detail2?id=640200000&typeId=0',
  'packageSlzj/zjListNew/zjListNew',
  'packageSlzj/smlList/smlList',
  'packageZs/zsSearchList/zsSearchList',
  'packageGxsl/detail/detail?id=5',
  'packageGxslUser/gxslmgr/gxslmgr',
  'packageGxslUser/gxsladd/gxsladd?id=66&tab=2',
  'packageZsUser/zssladd/zssladd?isEdit=true&id=66',
  'packageNation/nationAdd/nationAdd?type=0&howDo=0',
  'packageMaterial/saleLineDetail/saleLineDetail?id=301&source=0',
]
// One test for each kind of damage, each walking through the same addresses.
for (const [what, damage] of Object.entries(damages)) {
  test(`pages stand where the servers have null for ${what}`, async ({ page }) => {
    // Thirteen pages are loaded one after another in a single test, which needs more time than one
    // page does.
    test.setTimeout(90_000)
    const faults: string[] = []
    // TypeErrors are gathered with the address where they appeared and compared at the end, so one
    // failure lists them together.
    page.on('console', message => message.type() === 'error' && /TypeError/.test(message.text()) && faults.push(`${page.url()}: ${message.text()}`))
    // Logging in comes before the route, so the session itself is made from undamaged replies.
    await logIn(page, '13800000002')
    await page.route(/\/(gateway|mobile|searchhost)\//, async (route) => {
      const reply = await route.fetch()
      const json = await reply.json().catch(() => undefined)
      // A body that is not JSON leaves json undefined, the spread then adds nothing, and the reply
      // passes unchanged.
      await route.fulfill({ response: reply, ...json && { json: damage(json) } })
    })
    for (const address of pages) {
      await page.goto(`/?${address}#/${address}`)
      await page.waitForLoadState('networkidle')
      const body = page.locator('uni-page-body').last()
      await expect(body, address).not.toBeEmpty()
      // These are the traces a missing value leaves when it is put into a text or a sum unchecked.
      await expect(body, address).not.toContainText(/null|undefined|NaN|\[object/)
      const filters = body.getByText('筛选', { exact: true })
      // Pages without a filter button are done here; on the others the panel must still open from
      // damaged data.
      if (!await filters.count()) continue
      await filters.first().click()
      await expect(page.getByText('重置').last(), `${address}: the filters open`).toBeVisible()
    }
    expect(faults).toEqual([])
  })
}

test.describe('near Dongguan', () => {
  test.use({ geolocation: { longitude: 113.75, latitude: 23.02 }, permissions: ['geolocation'] })

  test('a list that is refused says why and can be asked for again', async ({ page }) => {
    const why = '系统维护中'
    // Each row holds an address, the request to refuse, the refusal and a text expected after the
    // retry. Refusals come in two shapes, success '0' with the reason in desc, or a code with the
    // reason in msg, and both must reach the person.
    for (const [address, operation, refusal, shown] of [
      ['packageDzl/dzsjg/dzsjg?searchtext=PP', /type=654/, { success: '0', desc: why }, '公斤'],
      ['packageCommon/appMap/appMap', /type=164/, { success: '0', desc: why, data: null }, 'm'],
      ['packageGxsl/gxCheckAll/gxCheckAll?type=701&name=品名', /type=701/, { success: '0', desc: why }, 'PP'],
      ['packageGxsl/gxCheckAll/gxCheckAll?type=718&name=典型应用', /gxCply\/menu/, { code: 500, msg: why, data: null }, '('],
      ['packageVideo/qyVideo/qyVideo', /type=36021/, { success: '0', desc: why }, ''],
      ['packageVideo/apiVideoAddPage/apiVideoAddPage', /type=683/, { success: '0', desc: why }, '工厂实拍'],
      ['packageNews/newsDetail/newsDetail?id=9000', /blogInfo\/getDetails/, { code: 500, msg: why }, '热门推荐'],
      ['packageZs/zsdetail/zsdetail?id=1', /rebirthData\/getDetails/, { code: 500, msg: why }, '密度'],
      ['packageZs/zsSearchList/zsSearchList', /gx\/listZs/, { code: 8002, msg: why }, '元/吨'],
      ['pages/providerList/providerList?key=PP', /search\/price\/m\/list/, { code: 7008, msg: why }, '供应商'],
    ] as const) {
      await page.route(operation, route => route.fulfill({ json: refusal }))
      // A random query loads the document anew even where two rows in turn open the same page.
      await page.goto(`/?${Math.random()}#/${address}`)
      await expect(page.getByText(`${why}，点击重试`), address).toBeVisible()
      // The route must go before the retry, or the second request would be refused as well.
      await page.unroute(operation)
      await page.getByText('重新加载').click()
      await expect(page.getByText(why), address).toHaveCount(0)
      await expect(page.locator('uni-page-body'), address).toContainText(shown)
      await expect(page.getByText('暂无相关数据'), address).toHaveCount(0)
    }
  })
})

test('an offer that the service has not taken is not told as sent', async ({ page }) => {
  await logIn(page, '13800000002')
  // The code says success while data is false, so the page has to judge by data.
  await page.route('**/pushInquiryInfo', route => route.fulfill({ json: { code: 200, msg: '', data: false } }))
  await page.goto('/#/packageMaterial/saleLineDetail/saleLineDetail?id=301&source=0')
  await button(page, '我要供应').click()
  await typeInto(page.locator('.sheet input:visible').first(), '7400')
  await button(page, '提交').click()
  await answer(page)
  await expect(page.locator('uni-modal:visible')).toContainText('提交失败')
  await expect(toast(page)).toBeHidden()
})

test('who has opened a page without a connection gets all of it when he tries again', async ({ page }) => {
  await logIn(page, '13800000002')
  // The first entry is the address; the rest, however many, are texts that must appear after the
  // retry.
  for (const [address, ...shown] of [
    ['packageUser/rawMateriaList/index', '元/吨', '会员有效期'],
    ['pages/videoPage/videoPage', '三分钟认识', '原料知识'],
  ] as const) {
    await page.route('**/gateway/**', route => route.abort())
    await page.goto(`/?${address}#/${address}`)
    await expect(page.getByText('重新加载')).toBeVisible()
    await page.unroute('**/gateway/**')
    await page.getByText('重新加载').click()
    for (const text of shown) await expect(page.locator('uni-page-body'), address).toContainText(text)
  }
})
