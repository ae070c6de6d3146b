/*
 * Opens the member's page in a browser as a guest, as a member and as one member after another on
 * the same phone, and checks what each gets to see. Login, storage and fixture helpers come from
 * ./app; the tests share nothing else but the tab helper. Failures are made by intercepting
 * requests with page.route, so a handler has to stand before the step that sends its request.
 * Several checks ask that old text is gone as well as that new text has come, since a stale page
 * would pass the latter alone.
 */
import type { Page } from '@playwright/test'
import { becomes, button, expect, logIn, stored, test, typePassword } from './app'

const tab = (page: Page, name: string) => page.locator('.uni-tabbar__item', { hasText: name }).click()

test('a guest is taken to what he tapped once he has logged in', async ({ page }) => {
  await page.goto('/#/pages/userCenter/index')
  await expect(page.getByText('登录后享受更多服务')).toBeVisible()
  await expect(page.getByText('退出登录')).toBeHidden()
  await page.getByText('关注服务号').click()
  await expect(page.getByText('长按二维码识别')).toBeVisible()
  // A tap near the left edge, away from the QR code, puts the popup away so that it doesn't cover
  // the next entry.
  await page.mouse.click(10, 300)

  await page.getByText('国际站供应').click()
  await typePassword(page, '13800000003', 'lanhe003')
  // This notice belongs to the entry tapped as a guest. Seeing it straight after the login shows
  // that the tap was resumed rather than forgotten.
  await expect(page.getByText('需完成企业认证后才能发布供应信息')).toBeVisible()
  await page.getByText('暂不认证').click()
  await expect(page.getByText('陈田')).toBeVisible()
})

test('nothing of one member is shown to the next on the same phone', async ({ page }) => {
  const company = page.getByText('苏州岚通高分子材料有限公司')
  await logIn(page, '13800000002')
  await page.goto('/#/pages/userCenter/index')
  await expect(company).toBeVisible()
  await expect(page.getByText('试用会员')).toBeVisible()

  await tab(page, '资讯')
  await becomes(page, '13800000003')
  // The member's data must fail to load right after the change of account. Had it loaded, it would
  // overwrite the first member's company and hide that it had been left standing.
  await page.route('**/getMemberInfo', route => route.abort())
  await tab(page, '我的')
  await expect(page.getByText('加载失败，点击重试')).toBeVisible()
  await expect(company).toHaveCount(0)
  await expect(page.getByText('试用会员')).toHaveCount(0)
  // The handler has no limit on its uses, so the retry would fail as well if it stayed.
  await page.unroute('**/getMemberInfo')
  await page.getByText('加载失败，点击重试').click()
  await expect(page.getByText('陈田')).toBeVisible()

  // The logout request is lost on purpose: the phone has to forget the session and the member even
  // when the server doesn't answer.
  await page.route('**/user/login/logout', route => route.abort())
  await button(page, '退出登录').click()
  await expect(page).toHaveURL(/#\/$/)
  expect(await stored(page, 'sessionid')).toBe('')
  await tab(page, '我的')
  await expect(page.getByText('点击登录')).toBeVisible()
  await expect(page.getByText('陈田')).toHaveCount(0)
})

test('a menu that did not come can be asked for again', async ({ page }) => {
  await logIn(page, '13800000002')
  // Only the first request for the menu fails; the one sent by the retry goes through.
  await page.route('**/appMenu/getMenu', route => route.abort(), { times: 1 })
  await page.goto('/#/pages/userCenter/index')
  await page.getByText('重新加载').click()
  await expect(page.getByText('供应管理')).toBeVisible()
  await expect(page.getByText('重新加载')).toBeHidden()
})

test('a session that has lapsed leaves the guest view', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/pages/userCenter/index')
  await expect(page.getByText('已认证')).toBeVisible()
  await tab(page, '资讯')
  // The session is ended by a request of the test's own, so the page still holds its token and can
  // learn of the end only from its next call. The stored entry is JSON with the token under data,
  // hence the parsing.
  await page.request.get('/gateway/user/login/logout', { headers: { authorization: await page.evaluate(() => JSON.parse(localStorage.getItem('sessionid')!).data) } })
  await tab(page, '我的')
  await expect(page.getByText('账号/密码登录')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('点击登录')).toBeVisible()
  await expect(page.getByText('已认证')).toHaveCount(0)
})

test('customer service opens in its own app, or else by telephone', async ({ page }) => {
  await page.goto('/#/pages/userCenter/index')
  // Waiting starts before the tap, since the popup may open while the click is still being carried
  // out.
  const chat = page.waitForEvent('popup')
  await page.getByText('联系客服').click()
  await expect((await chat).getByText('请问有什么可以帮您')).toBeVisible()
  await expect(page.getByText('正在连接客服...')).toBeVisible()

  // A window.open that returns null behaves like a browser that blocks the popup, which leaves the
  // telephone as the way out.
  await page.evaluate(() => (window.open = () => null))
  await page.getByText('联系客服').click()
  await expect(page.getByText('是否拨打客服电话？')).toBeVisible()
})

test('a member changes his picture', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/pages/userCenter/index')
  await page.locator('.i-tabler-camera').click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('好的', { exact: true }).click()
  await (await chooser).setFiles('src/static/images/person.png')
  await expect(page.getByText('修改成功')).toBeVisible()
  // After a reload the picture can only come from what was saved, not from the page's memory.
  await page.reload()
  await expect(page.locator('uni-image img[src*="vell-image/avatar/"]')).toBeAttached()
})

test('a certified company opens its membership on trial; a refusal is told', async ({ page }) => {
  await logIn(page, '13800000005')
  let refused = true
  // The handler reads refused anew at each request, so changing the variable is enough to turn the
  // refusal into a success.
  await page.route('**/setTrialMember', route => route.fulfill({ json: refused ? { code: 500, msg: '体验名额已满' } : { code: 200, data: null } }))
  await page.goto('/#/pages/userCenter/index')
  await button(page, '立即开通').click()
  await page.getByText('确认开通', { exact: true }).click()
  await expect(page.getByText('体验名额已满')).toBeVisible()
  await page.getByText('好的', { exact: true }).click()
  refused = false
  await button(page, '立即开通').click()
  await page.getByText('确认开通', { exact: true }).click()
  await expect(page.getByText('您现在可以发布供应信息并对接采购商。')).toBeVisible()
})

test('a member asks for his account to be closed, a guest has to log in first', async ({ page }) => {
  await page.goto('/#/packageUser/setting/setting')
  await page.getByText('申请注销账号').click()
  await expect(page).toHaveURL(/loginPage/)

  await logIn(page, '13800000001')
  // The goto that follows changes only the hash, which doesn't load the document again. Without
  // the reload the app would go on with what it held in memory for the guest.
  await page.reload()
  await page.goto('/#/packageUser/setting/setting')
  await page.getByText('申请注销账号').click()
  await button(page, '申请注销账号').click()
  await button(page, '提交').click()
  await expect(page.getByText('请填写补充说明')).toBeVisible()
  await page.locator('uni-textarea textarea').fill('不再使用')
  const sent = page.waitForRequest('**/portal/leaguerBjph/add')
  await button(page, '提交').click()
  // The typed text goes out behind a fixed heading and a space: 不再使用 becomes 账号注销申请 不再使用.
  expect((await sent).postDataJSON()).toEqual({ content: '账号注销申请 不再使用', field1: 132, userid: '101' })
  await expect(page.getByText('申请成功，请耐心等待')).toBeVisible()
})
