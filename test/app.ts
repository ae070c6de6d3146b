import { type Page, test as base, expect } from '@playwright/test'

export { expect }

/** A page on which no script may fail and which may not call an outside host. */
export const test = base.extend({
  page: async ({ page, baseURL }, use) => {
    const faults: string[] = []
    page.on('pageerror', error => faults.push(`${page.url()}: ${error.message}`))
    page.on('request', (request) => {
      const url = request.url()
      if (!url.startsWith(baseURL!) && !/^(data|blob|about):/.test(url)) faults.push(`${page.url()} calls ${url}`)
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

/** The newest SMS code that the phone got. */
export const codeOf = async (page: Page, phone: string) => (await page.request.get(`/sms/${phone}`)).text()

/** A button of the control kit; its text lies under a cover. */
export const button = (page: Page, text: string) => page.locator('uni-button:visible', { hasText: text }).last()
