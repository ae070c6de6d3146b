import type { Page } from '@playwright/test'
import { answer, button, codeOf, expect, newPhone, passCaptcha, row, test, toast } from './app'

const open = (page: Page, id: number) => page.goto(`/#/packageVideo/liveBroadcast/liveBroadcast?id=${id}&liveid=86010000${id}`)

const input = (page: Page) => page.locator('input:visible')

async function prove(page: Page, phone: string) {
  await button(page, '立即报名').click()
  await input(page).nth(0).fill(phone)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('s后重发')).toBeVisible()
  await input(page).nth(1).fill(await codeOf(page, phone))
  await button(page, '确定').click()
}

test('a viewer proves his number, signs up for a broadcast that runs, and watches it', async ({ page }) => {
  const phone = newPhone()
  await open(page, 2)
  await button(page, '立即报名').click()
  await input(page).nth(0).fill('23800000001')
  await page.getByText('获取验证码').click()
  await expect(toast(page)).toContainText('手机号有误！')
  await input(page).nth(0).fill(phone)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('s后重发')).toBeVisible()
  await input(page).nth(1).fill('000000')
  await button(page, '确定').click()
  await expect(toast(page)).toContainText('验证码错误')
  await input(page).nth(1).fill(await codeOf(page, phone))
  await button(page, '确定').click()

  await expect(row(page, '联系：').locator('input')).toHaveValue(phone)
  await row(page, '姓名：').locator('input').fill('周禾')
  await row(page, '公司：').locator('input').fill('苏州岚通')
  await button(page, '提交').click()
  await answer(page)
  await expect(page.getByText('报名成功,是否前去观看直播?')).toBeVisible()
  await answer(page)
  await expect(page.frameLocator('iframe').getByText('改性工程塑料在新能源汽车上的应用')).toBeVisible()
})

test('whoever has signed up is told so until the broadcast begins, and watches it then', async ({ page }) => {
  const phone = newPhone()
  await page.route('**/whetherToSignUp/**', route => route.fulfill({ json: { code: 200, data: true } }))
  await page.clock.install()
  await page.goto('/#/pages/videoPage/videoPage')
  await page.getByRole('tab', { name: '直播' }).click()
  await button(page, '直播预约').click()
  await prove(page, phone)
  await expect(toast(page)).toContainText('您已报名，请勿重复报名！')

  await page.clock.fastForward(75.5 * 3_600_000)
  await button(page, '立即报名').click()
  await page.getByText('获取验证码').click()
  // The second code within a short time wants a captcha, which sends it by itself.
  await passCaptcha(page)
  await expect(page.getByText('s后重发')).toBeVisible()
  await input(page).nth(1).fill(await codeOf(page, phone))
  await button(page, '确定').click()
  await expect(page.frameLocator('iframe').getByText('聚丙烯行情展望')).toBeVisible()
})

test('the watch page shows web addresses only', async ({ page }) => {
  await page.goto('/#/packageVideo/videoWebView/web-view?urls=javascript:alert(1)')
  await expect(page.getByText('页面已失效')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(0)
})
