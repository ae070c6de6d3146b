import type { Page } from '@playwright/test'
import { answer, expect, logIn, row, test, typeInto, typePassword } from './app'

const input = (page: Page, label: string) => row(page, label).locator('input')

// Typed one after the other into a field that holds the number before: what is typed never joins it.
const fields: [route: string, label: string, typed: [keys: string, left: string][]][] = [
  ['packagePublic/accounting/index', 'THC', [['35', '35'], ['12.5', '12.5'], ['.96', '0.96'], ['09800.', '9800'], ['7,5', '7.5'], ['6,800', '6800']]],
  ['packagePublic/accounting/index', '增值税率(%)', [['9', '9'], ['130', '100'], ['6.5', '6']]],
  ['packagepresaleuser/saleAdd/saleAdd', '货柜限购数量', [['3', '3'], ['12.5', '12']]],
  ['packageGxslUser/gxsladd/gxsladd', '型号', [['T303 GP ', 'T303 GP']]],
  ['packageUser/contactadd/contactadd', '手机号', [['13800000009', '13800000009'], ['+8613912345678', '13912345678'], ['136123456789', '13612345678']]],
]
for (const [route, label, typed] of fields) {
  test(`${label} takes what is typed key by key`, async ({ page }) => {
    await logIn(page, '13800000002')
    await page.goto(`/#/${route}`)
    const field = input(page, label)
    for (const [keys, left] of typed) {
      await typeInto(field, keys)
      await field.blur()
      await expect(field, keys).toHaveValue(left)
    }
  })
}

test('a second tap places the cursor, and a key too many takes no other away', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/contactadd/contactadd')
  const field = input(page, '手机号')
  await typeInto(field, '1380000009')
  await field.blur()
  await field.tap()
  const { width, height } = (await field.boundingBox())!
  // Some browsers answer the second tap with the handles of the selection, and only the next one with the cursor.
  await expect(async () => {
    await field.tap({ position: { x: width - 30, y: height / 2 } })
    expect(await field.evaluate((input: HTMLInputElement) => input.selectionEnd! - input.selectionStart!)).toBe(0)
  }).toPass()
  await page.keyboard.type('5', { delay: 150 })
  const whole = await field.inputValue()
  expect(whole).toMatch(/^138\d+5\d+9$/)
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('7')
  await expect(field).toHaveValue(whole)
})

test('a quick tap on the button beside a field takes its last keys along', async ({ page }) => {
  await page.goto('/#/packagePublic/search/search')
  await answer(page, '取消')
  const { x, y, width, height } = (await page.getByText('搜索', { exact: true }).boundingBox())!
  await typeInto(page.locator('uni-input:visible input'), 'abs 12')
  await page.keyboard.type('1h')
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  await expect(page).toHaveURL(/key=abs.*121h/)
})

test('pasted numbers lose what is between their digits', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packagebilluser/billInfo/billInfo')
  for (const [label, pasted, left] of [
    ['纳税识别号：', '９1320594 MA1XR2 ', '91320594MA1XR2'],
    ['手机号：', '+86 138 1234 5678', '13812345678'],
  ] as const) {
    await input(page, label).tap()
    await page.keyboard.insertText(pasted)
    await expect(input(page, label)).toHaveValue(left)
  }
})

test('of a pasted price range the first price counts, also over a longer one', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packagePublic/accounting/index')
  const field = input(page, 'THC')
  for (const [pasted, left] of [['6,800.5-6,900元/吨', '6800.5'], ['68-69', '68']] as const) {
    await field.tap()
    await page.waitForTimeout(200)
    await page.keyboard.insertText(pasted)
    await field.blur()
    await expect(field).toHaveValue(left)
  }
})

test('the blank that a keyboard put behind an account does not keep its member out', async ({ page }) => {
  await page.goto('/#/packageUser/loginPage/index')
  await typePassword(page, '13800000002 ', 'lanhe002')
  await expect(page).not.toHaveURL(/loginPage/)
})

test('a number that comes while its field is open is replaced by what is typed', async ({ page }) => {
  let answer = () => {}
  const asked = new Promise<void>(done => (answer = done))
  await page.route('**/getPriceExchange*', async (to) => {
    await asked
    await to.continue()
  })
  await logIn(page, '13800000002')
  await page.goto('/#/packagePublic/accounting/index')
  const field = input(page, '汇率')
  await field.tap()
  answer()
  await expect(field).toHaveValue(/\d/)
  await page.waitForTimeout(300)
  await page.keyboard.type('6.9', { delay: 50 })
  await field.blur()
  await expect(field).toHaveValue('6.9')
})
