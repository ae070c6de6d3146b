import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { type Locator, type Page, type Request, test as base, expect } from '@playwright/test'
import { freePort } from '../scripts/prepare.mjs'
import { ahead, setClock } from './clock'

export { expect }

/** What the script engines of iOS 13 and Chrome 70 don't have. The app brings along those of them that it uses. */
export const tooNew = [
  ...['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'].map(name => `Array.prototype.${name}`),
  ...['at', 'matchAll', 'replaceAll', 'isWellFormed', 'toWellFormed'].map(name => `String.prototype.${name}`),
  ...['fromEntries', 'hasOwn', 'groupBy'].map(name => `Object.${name}`),
  ...['allSettled', 'any', 'withResolvers'].map(name => `Promise.${name}`),
  'WeakRef', 'structuredClone', 'queueMicrotask', 'ResizeObserver',
]

/** Each worker has a local service of its own: what a test changes there, those beside it don't see. */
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

/** A page on an old phone, on which no script may fail, and which may call no outside host and no picture that the service's host lacks. */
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

/** Opens the app's next pages as this sample member. */
export async function logIn(page: Page, phone: string) {
  const member = await (await page.request.get(`/session/${phone}`)).json()
  const fields = { uid: member.id, sessionid: member.authorization, if_sh: member.status, name: member.name, phoneName: member.username, username: member.username, comName: member.comName, loginInfo: member }
  await page.addInitScript((fields) => {
    if (sessionStorage.getItem('logged-in')) return
    sessionStorage.setItem('logged-in', '1')
    for (const [key, value] of Object.entries(fields)) localStorage.setItem(key, JSON.stringify({ type: typeof value, data: value }))
  }, fields)
}

/** Another member's session takes the place of the present one, while the app is open. */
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

/** What the app keeps on the phone under this key. */
export const stored = (page: Page, key: string) => page.evaluate(key => localStorage.getItem(key) ?? '', key)

/** Gives a function that waits until the page has no request on its way. The browser itself tells it only of a new start. */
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

/** The newest SMS code that the phone got. */
export const codeOf = async (page: Page, phone: string) => (await page.request.get(`/sms/${phone}`)).text()

/** A button of the control kit; its text lies under a cover. */
export const button = (page: Page, text: string) => page.locator('uni-button:visible', { hasText: text }).last()

/** Answers the dialog that is open. */
export const answer = (page: Page, text = '确定') => page.locator('uni-modal:visible').getByText(text, { exact: true }).click()

/** What the app tells in passing; a form also says it at the row concerned. */
export const toast = (page: Page) => page.locator('uni-toast')

/** Types as a person does: a tap in the middle of the field, which may hold something already, then key by key. */
export async function typeInto(field: Locator, text: string) {
  // The app drops a tap that comes right after another.
  await expect(async () => {
    await field.tap()
    await expect(field).toBeFocused({ timeout: 400 })
  }).toPass()
  await field.pressSequentially(text, { delay: 20 })
}

/** Taps twice in quick succession with a finger, the second time where `then` is. */
export async function tapTwice(at: Locator, { then = at, pause = 150 } = {}) {
  const places = []
  for (const target of [at, then]) {
    await target.scrollIntoViewIfNeeded()
    places.push((await target.boundingBox())!)
  }
  const { touchscreen } = at.page()
  const taps = []
  for (const { x, y, width, height } of places) {
    // A busy machine answers late: a second tap that waits for that would be no double tap any more.
    taps.push(touchscreen.tap(x + width / 2, y + height / 2))
    await new Promise(done => setTimeout(done, pause))
  }
  await Promise.all(taps)
}

/** The row of a form that has this label. */
export const row = (page: Page, label: string) => page.locator('.form-row:visible', { has: page.getByText(label, { exact: true }) })

export const newPhone = () => `19${String(Date.now()).slice(-5)}${String(Math.random()).slice(2, 6)}`

/** Opens an account of its own for a test that leaves something in it; gives its phone number. */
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

/** A chart's picture, once it stands still. */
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
