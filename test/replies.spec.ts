import type { Page } from '@playwright/test'
import { button, expect, logIn, test, toast } from './app'

/** Holds the replies of an operation back until the function it gives is called. */
async function hold(page: Page, operation: string, body?: object) {
  let go = () => {}
  const gone = new Promise<void>(done => (go = done))
  await page.route(operation, async (route) => {
    await gone
    await (body ? route.fulfill({ json: body }) : route.continue())
  })
  return go
}

test('an answer that comes after the person has left neither opens a page nor says anything', async ({ page }) => {
  await logIn(page, '13800000001')
  const operation = '**/createPresellAdvanceOrder*'
  for (const reply of [undefined, { code: 500, msg: '库存不足' }]) {
    await page.goto('/#/packagepresale/index/index')
    await page.locator('.card').last().click()
    await button(page, '立即采购').click()
    await page.getByLabel('增加').click()
    const go = await hold(page, operation, reply)
    const asked = page.waitForRequest(operation)
    await button(page, '确定').click()
    await asked
    await page.goBack()
    const answered = page.waitForResponse(operation)
    go()
    await answered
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
    await expect(page.getByText(shown).locator('visible=true').first()).toBeVisible()
  }
})
