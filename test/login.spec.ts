import type { Page } from '@playwright/test'
import { answer, button, codeOf, expect, newPhone, passCaptcha, resting, stored, test, toast, typePassword } from './app'

const loginPage = 'packageUser/loginPage/index'
const field = (page: Page, placeholder: string) => page.locator('uni-input:visible', { hasText: placeholder }).locator('input')
/** A start of the app on this page. */
const start = (page: Page, route = '') => page.goto('about:blank').then(() => page.goto(`/#/${route}`))
const isHome = (page: Page) => expect(page).toHaveURL(/#\/$/)

async function pressLogin(page: Page) {
  await button(page, '登录').click()
  const agree = page.getByText('同意并登录')
  if (!await stored(page, 'ruleClick')) await agree.click()
}

async function pressInVain(page: Page, name: string, told: string) {
  await button(page, name).click()
  await expect(page.getByText(told)).toBeVisible()
  await expect(page.getByText(told)).toBeHidden()
}

async function fillCode(page: Page, phone: string) {
  await field(page, '请输入手机号').fill(phone)
  await page.getByText('获取验证码').click()
  await expect(page.getByText(/^1[78]\ds后重发$/)).toBeVisible()
  await field(page, '请输入短信验证码').fill(await codeOf(page, phone))
}

async function fillPassword(page: Page, account: string, password: string) {
  await page.getByText('账号/密码登录').click()
  await field(page, '请输入账号').fill(account)
  await field(page, '请输入8-16位密码').fill(password)
}

test('a new phone number logs in by SMS code; the next code on this phone needs a captcha', async ({ page }) => {
  const phone = newPhone()
  await start(page, loginPage)
  await fillCode(page, phone)
  const code = await codeOf(page, phone)
  await field(page, '请输入短信验证码').fill('000000')
  await pressLogin(page)
  await expect(page.getByText('验证码错误')).toBeVisible()
  await expect(field(page, '请输入短信验证码')).toHaveValue('')
  expect(await stored(page, 'sessionid')).toBe('')
  await field(page, '请输入短信验证码').fill(code)
  await pressLogin(page)
  await isHome(page)
  expect(await stored(page, 'phoneName')).toBe(phone)

  await start(page, loginPage)
  await field(page, '请输入手机号').fill(phone)
  await page.getByText('获取验证码').click()
  await passCaptcha(page)
  await expect(page.getByText(/^1[78]\ds后重发$/)).toBeVisible()
  expect(await codeOf(page, phone)).not.toBe(code)
})

test('what a visitor tapped happens after his login', async ({ page }) => {
  await start(page)
  await page.evaluate(() => {
    const { proxy } = (document.querySelector('#app') as any).__vue_app__._instance
    proxy.goLogin(() => (location.hash = '#/packageUser/aboutUs/index'))
  })
  await fillPassword(page, '13800000001', 'lanhe001')
  await pressLogin(page)
  await expect(page).toHaveURL(/aboutUs/)
  await page.goBack()
  await isHome(page)
})

for (const [what, address, shown] of [
  ['list', 'packageNews/notice/index', '您还未登录'],
  ['form', 'packageSlzjUser/smladd/smladd', '产品信息'],
] as const) {
  test(`who declines the login of a ${what} isn't asked again by going back`, async ({ page }) => {
    const rest = resting(page)
    await start(page)
    await page.evaluate(address => (location.hash = `#/${address}`), address)
    await expect(page).toHaveURL(/loginPage/)
    await page.goBack()
    await expect(page.getByText(shown)).toBeVisible()
    await rest()
    await page.goBack()
    await isHome(page)
  })
}

test('who goes back before the server has answered finds himself logged in', async ({ page }) => {
  await start(page, 'pages/userCenter/index')
  await page.getByText('点击登录').click()
  await fillPassword(page, '13800000001', 'lanhe001')
  let reply = () => {}
  await page.route('**/doLogin', async (route) => {
    await new Promise<void>(done => (reply = done))
    await route.continue()
  })
  const asked = page.waitForRequest('**/doLogin')
  await pressLogin(page)
  await asked
  await page.goBack()
  await expect(page.getByText('点击登录')).toBeVisible()
  reply()
  await expect(page.getByText('东莞市禾林塑胶有限公司')).toBeVisible()
})

test('a login page with a route leads on to it', async ({ page }) => {
  await start(page, `${loginPage}?redirect=${encodeURIComponent('/packageUser/setting/setting?a=1')}`)
  await fillPassword(page, '13800000001', 'lanhe001')
  await pressLogin(page)
  await expect(page).toHaveURL(/setting\/setting\?a=1/)
})

test('a new password replaces the old; after wrong ones a captcha comes first', async ({ page }) => {
  test.slow()
  const phone = newPhone()
  await start(page, loginPage)
  await fillCode(page, phone)
  await pressLogin(page)
  await isHome(page)

  await start(page, 'pages/forgetpwd/forgetpwd')
  await page.getByText('获取验证码').click()
  await passCaptcha(page)
  await expect(page.getByText('179s后重发')).toBeVisible()
  await field(page, '请输入短信验证码').fill(await codeOf(page, phone))
  await field(page, '请输入8-16位密码').fill('a-password-of-20-let')
  await button(page, '修改').click()
  await isHome(page)

  await start(page, loginPage)
  await fillPassword(page, phone, 'wrong-password')
  for (let time = 0; time < 3; time++) await pressInVain(page, '登录', '用户名或密码错误。')
  await field(page, '请输入8-16位密码').fill('a-password-of-20-let')
  await button(page, '登录').click()
  await expect(page.locator('iframe')).toBeVisible()
  await page.goBack()
  await button(page, '登录').click()
  await passCaptcha(page)
  await isHome(page)
})

test('a WeChat login is bound to an account only where the server asks for it; five wrong passwords lock the account', async ({ page }) => {
  test.slow()
  await start(page, `${loginPage}?unionid=wx-unbound`)
  await expect(button(page, '登录')).toBeVisible()
  await page.getByText('微信', { exact: true }).click()
  await page.getByText('同意并登录').click()
  await page.getByText('未绑定账号的微信').click()
  await expect(page.getByText('请关联一个岚禾通网账号')).toBeVisible()
  await field(page, '请输入账号').fill(newPhone())
  await field(page, '请输入8-16位密码').fill('wrong-password')
  for (let time = 0; time < 5; time++) await pressInVain(page, '立即绑定', '用户名或密码错误。')
  await pressInVain(page, '立即绑定', '密码错误次数过多，账号已锁定，请10分钟后再试')
})

test('WeChat logs its member in, and asks a new one for his phone number', async ({ page }) => {
  await start(page, loginPage)
  await page.getByText('微信', { exact: true }).click()
  await page.getByText('同意并登录').click()
  await page.getByText('新用户的微信').click()
  await expect(page.getByText('请绑定手机号码完成登录')).toBeVisible()
  await expect(button(page, '立即绑定')).toBeVisible()

  await start(page)
  await start(page, loginPage)
  await page.getByText('微信', { exact: true }).click()
  await page.getByText('周禾的微信').click()
  await isHome(page)
  expect(await stored(page, 'name')).toBe('周禾')
})

test('a cancelled account cannot log in', async ({ page }) => {
  await start(page, loginPage)
  await fillPassword(page, '13800000004', 'lanhe004')
  await pressLogin(page)
  await expect(page.getByText('该账号已注销')).toBeVisible()
  expect(await stored(page, 'uid')).toBe('')
})

test('a member changes his phone number and his e-mail address', async ({ page }) => {
  const [phone, next] = [newPhone(), newPhone()]
  await start(page, loginPage)
  await fillCode(page, phone)
  await pressLogin(page)
  await isHome(page)

  await start(page, `packageUser/changeNum/changeNum?type=0&num=${phone}`)
  await field(page, '请输入新手机号码').fill('13800000002')
  await page.getByText('获取验证码').click()
  await expect(page.getByText('该手机号已被其他账号绑定')).toBeVisible()
  await field(page, '请输入新手机号码').fill(next)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('59秒')).toBeVisible()

  await start(page, `packageUser/changeNum/changeNum?type=0&num=${phone}`)
  await field(page, '请输入新手机号码').fill(next)
  await page.getByText('获取验证码').click()
  await passCaptcha(page)
  await expect(page.getByText('59秒')).toBeVisible()
  await field(page, '请输入验证码').fill(await codeOf(page, next))
  await button(page, '确认').click()
  await answer(page)
  await isHome(page)
  for (const key of ['phoneName', 'username']) expect(await stored(page, key), key).toContain(next)

  await start(page, 'packageUser/changeNum/changeNum?type=1')
  await field(page, '请输入邮箱').fill(`${next}@example.com`)
  await button(page, '发送邮件').click()
  await answer(page)
  await field(page, '请输入验证码').fill(await codeOf(page, `${next}@example.com`))
  await button(page, '确认').click()
  await answer(page)
  await isHome(page)
})

test('with a full store a city is still chosen, and the login says why it fails', async ({ page }) => {
  await page.goto('/#/pages/index/index')
  await page.goto('/#/packagePublic/city-picker/city-picker')
  await expect(page.getByText('北京', { exact: true }).first()).toBeVisible()
  await page.evaluate(() => {
    for (let size = 5_000_000; size >= 1; size = Math.floor(size / 2)) {
      try {
        for (let n = 0; ; n++) localStorage.setItem(`${size}-${n}`, 'x'.repeat(size))
      }
      catch { /* No room for one of this size. */ }
    }
  })
  await page.getByText('北京', { exact: true }).first().click()
  await answer(page)
  await expect(page).toHaveURL(/pages\/index/)
  await expect(page.getByText('北京', { exact: true }).first()).toBeVisible()

  await page.goto('/#/packageUser/loginPage/index')
  await typePassword(page, '13800000002', 'lanhe002')
  await expect(toast(page)).toHaveText('存储空间已满，请清理后重试')
})
