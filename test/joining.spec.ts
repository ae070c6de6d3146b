import { answer, button, expect, logIn, row, test, toast } from './app'

const page139 = '/#/packageCommon/applyCom/applyCom?openType=139'
const input = (page: Parameters<typeof row>[0], label: string) => row(page, label).locator('input')

test('a visitor applies for the programme whose page has led him here', async ({ page }) => {
  await page.goto(page139)
  await button(page, '提交').click()
  await expect(toast(page)).toContainText('请输入联系人姓名！')
  await input(page, '联系人：').fill('顾岚')
  await input(page, '公司名称：').fill('常熟市岚田塑料有限公司')
  await input(page, '联系方式：').fill('138000000091')
  await button(page, '提交').click()
  const sent = page.waitForRequest('**/leaguerBjph/add')
  await answer(page)
  expect((await sent).postDataJSON()).toEqual({ content: '申请成为【海外询盘会员】', field1: 139, linkman: '顾岚', name: '常熟市岚田塑料有限公司', tel: '13800000009', userId: '' })
  await expect(page.getByText('申请已提交，请耐心等待！')).toBeVisible()
})

test('without the list of programmes nothing is sent; it comes with a tap, and a refusal keeps the form', async ({ page }) => {
  await logIn(page, '13800000001')
  // The login also tells his manager's number.
  await page.addInitScript(() => localStorage.setItem('khjlTel', JSON.stringify({ type: 'string', data: '13900000009' })))
  await page.route('**/memberServices/m/getSelect', route => route.abort(), { times: 1 })
  await page.goto(page139)
  await expect(input(page, '联系方式：')).toHaveValue('13800000001')
  await button(page, '提交').click()
  await expect(toast(page)).toContainText('请选择申请类型！')
  await row(page, '申请类型：').click()
  await expect(row(page, '申请类型：')).toContainText('海外询盘会员')
  await page.route('**/leaguerBjph/add', route => route.fulfill({ json: { code: 200, data: 0 } }))
  await button(page, '提交').click()
  await answer(page)
  await expect(toast(page)).toContainText('申请失败，请稍后重试！')
  await expect(input(page, '联系人：')).toHaveValue('林岚')
})
