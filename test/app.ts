import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { type Locator, type Page, type Request, test as base, expect } from '@playwright/test'
import { freePort } from '../scripts/prepare.mjs'
import { ahead, setClock } from './clock'

export { expect }

/** Functions that the script engines of iOS 13 and Chrome 70 lack. platform/olderPhones.ts adds those that the app uses. */
export const tooNew = [
  ...['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'].map(name => `Array.prototype.${name}`),
  ...['at', 'matchAll', 'replaceAll', 'isWellFormed', 'toWellFormed'].map(name => `String.prototype.${name}`),
  ...['fromEntries', 'hasOwn', 'groupBy'].map(name => `Object.${name}`),
  ...['allSettled', 'any', 'withResolvers'].map(name => `Promise.${name}`),
  'WeakRef', 'structuredClone', 'queueMicrotask', 'ResizeObserver',
]

/** A test with a local service for each worker: tests that run at the same time don't see each other's changes. */
export const serviceTest = base.extend<object, { service: string }>({
  browser: [async ({ browser }, use) => {
    const open = browser.newContext.bind(browser)
    if (ahead) browser.newContext = async (options) => {
      const context = await open(options)
      await context.addInitScript(setClock, ahead)
      return context
    }
    await use(browser)
  }, { scope: 'worker' }],
  service: [async ({}, use) => {
    const PORT = String(await freePort())
    const service = spawn(process.execPath, ['--env-file=.env', '--import', 'tsx', '--import', './test/clock.ts', 'service/main.ts'], { env: { ...process.env, HOST: '127.0.0.1', PORT }, stdio: ['ignore', 'pipe', 'inherit'] })
    const ended = once(service, 'exit').then(([code]) => Promise.reject(new Error(`The local service ended with ${code} as it started.`)))
    await Promise.race([once(service.stdout, 'data'), ended])
    await use(`http://127.0.0.1:${PORT}`)
    service.kill()
  }, { scope: 'worker', timeout: 60_000 }],
  baseURL: ({ service }, use) => use(service),
})

/** A test with a page on an old phone. It fails when a script fails, when the app calls an outside host, or when a sample picture is missing. */
export const test = serviceTest.extend({
  page: async ({ page, baseURL }, use) => {
    const faults: string[] = []
    await page.addInitScript(tooNew.map(name => `delete ${name}`).join('\n'))
    page.on('pageerror', error => faults.push(`${page.url()}: ${error.message}`))
    page.on('request', (request) => {
      const url = request.url()
      if (!url.startsWith(baseURL!) && !/^(data|blob|about|tel):/.test(url)) faults.push(`${page.url()} calls ${url}`)
    })
    page.on('response', (response) => {
      const url = response.url()
      if (response.status() === 404 && /\/m\/\w+\/images\//.test(url)) faults.push(`${page.url()} shows ${url}, which isn't there`)
    })
    await use(page)
    expect(faults).toEqual([])
  },
})

/** Logs in the sample member with this phone number, without the login page. Call it before the page opens the app. */
export async function logIn(page: Page, phone: string) {
  const member = await (await page.request.get(`/session/${phone}`)).json()
  const fields = { uid: member.id, sessionid: member.authorization, if_sh: member.status, name: member.name, phoneName: member.username, username: member.username, comName: member.comName, loginInfo: member }
  await page.addInitScript((fields) => {
    if (sessionStorage.getItem('logged-in')) return
    sessionStorage.setItem('logged-in', '1')
    for (const [key, value] of Object.entries(fields)) localStorage.setItem(key, JSON.stringify({ type: typeof value, data: value }))
  }, fields)
}

/** Replaces the session by another member's while the app is open. */
export async function becomes(page: Page, phone: string) {
  const member = await (await page.request.get(`/session/${phone}`)).json()
  await page.evaluate((fields) => {
    for (const [key, data] of Object.entries(fields)) localStorage.setItem(key, JSON.stringify({ type: typeof data, data }))
  }, { uid: member.id, sessionid: member.authorization })
}

/** Logs in on the login page. */
export async function typePassword(page: Page, phone: string, password: string) {
  await page.getByText('账号/密码登录').click()
  await page.locator('uni-input:visible input').nth(0).fill(phone)
  await page.locator('uni-input:visible input').nth(1).fill(password)
  await button(page, '登录').click()
  await page.getByText('同意并登录').click()
}

/** Gives what the app has stored on the phone under this key, as JSON text. */
export const stored = (page: Page, key: string) => page.evaluate(key => localStorage.getItem(key) ?? '', key)

/** Gives a function that waits until no request of the page is running. Playwright's own `networkidle` works only after a page has been loaded anew. */
export function resting(page: Page) {
  const waiting = new Set<Request>()
  page.on('request', request => waiting.add(request))
  page.on('requestfinished', request => waiting.delete(request))
  page.on('requestfailed', request => waiting.delete(request))
  return async () => {
    do await page.waitForTimeout(150)
    while (waiting.size)
  }
}

/** Gives the newest SMS code that was sent to the phone. */
export const codeOf = async (page: Page, phone: string) => (await page.request.get(`/sms/${phone}`)).text()

/** Finds a button of the control kit by its text. The text itself can't be tapped: it lies under a cover. */
export const button = (page: Page, text: string) => page.locator('uni-button:visible', { hasText: text }).last()

/** Answers the dialog that is open. */
export const answer = (page: Page, text = '确定') => page.locator('uni-modal:visible').getByText(text, { exact: true }).click()

/** Finds the toast. A form also shows such a message at the row concerned, so a search by text alone may find two. */
export const toast = (page: Page) => page.locator('uni-toast')

/** Types as a person does: taps the middle of the field, then types key by key. What the field holds already stays. */
export async function typeInto(field: Locator, text: string) {
  // The app ignores a tap that comes right after another: tap until the field has the focus.
  await expect(async () => {
    await field.tap()
    await expect(field).toBeFocused({ timeout: 400 })
  }).toPass()
  await field.pressSequentially(text, { delay: 20 })
}

/** Taps twice with a finger: first `at`, then after `pause` milliseconds `then`, by default the same place. */
export async function tapTwice(at: Locator, { then = at, pause = 150 } = {}) {
  const places = []
  for (const target of [at, then]) {
    await target.scrollIntoViewIfNeeded()
    places.push((await target.boundingBox())!)
  }
  const { touchscreen } = at.page()
  const taps = []
  for (const { x, y, width, height } of places) {
    // Doesn't wait for the first tap to be handled: on a busy machine the second would come too late for a double tap.
    taps.push(touchscreen.tap(x + width / 2, y + height / 2))
    await new Promise(done => setTimeout(done, pause))
  }
  await Promise.all(taps)
}

/** Finds the row of a form by its label. */
export const row = (page: Page, label: string) => page.locator('.form-row:visible', { has: page.getByText(label, { exact: true }) })

export const newPhone = () => `19${String(Date.now()).slice(-5)}${String(Math.random()).slice(2, 6)}`

/** Registers a new member and gives his phone number: for tests that change his account. */
export async function newMember(page: Page) {
  const phone = newPhone()
  const { data: token } = await (await page.request.post('/gateway/user/validateCode/sendMsg', { data: { type: 25, phone } })).json()
  const data = { type: 2, code: await codeOf(page, phone), username: Buffer.from(phone).toString('base64') }
  await page.request.post('/gateway/user/login/doLogin', { headers: { token }, data })
  return phone
}

/** Reads the captcha's picture and types its digits. */
export async function passCaptcha(page: Page) {
  const captcha = page.frameLocator('iframe')
  const picture = await captcha.locator('img[src]').getAttribute('src')
  const digits = (await (await page.request.get(picture!)).text()).match(/(?<=>)\d(?=<)/g)!.join('')
  await captcha.getByLabel('图中的数字').fill(digits)
  await captcha.getByText('确定').click()
}

/** Waits until the chart no longer moves and gives a hash of its picture. */
export async function curve(page: Page) {
  let seen = ''
  await expect.poll(async () => {
    const before = seen
    const picture = await page.locator('canvas').evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL())
    seen = createHash('sha1').update(picture).digest('hex')
    return seen === before
  }, { intervals: [300] }).toBe(true)
  return seen
}
