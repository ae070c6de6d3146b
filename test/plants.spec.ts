import { expect, logIn, test } from './app'

test('plant news of one product and maker lead to what was before', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await logIn(page, '13800000001')
  await page.goto('/#/packageHysj/deviceDynamics/index')
  const makers = page.getByText(/^\S+ · \S+$/)
  const product = (name: string) => page.getByText(name, { exact: true }).first()
  await product('PP').click()
  await page.getByText('全部厂家').click()
  await page.getByText('岚海石化', { exact: true }).last().click()
  await expect(page.getByText('已加载全部数据')).toBeVisible()
  expect(new Set(await makers.allTextContents()).size).toBe(1)

  // Another product has other makers.
  await product('LLDPE').click()
  await expect(page.getByText('全部厂家')).toBeVisible()
  const notice = page.getByText(/LLDPE装置/).first()
  const { x, y } = (await notice.boundingBox())!
  const finger = await context.newCDPSession(page)
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 9, y: y + 9 }] })
  await expect(page.getByText('复制成功')).toBeVisible()
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^LLDPE装置/)
  await expect(page, 'a long press is no tap').toHaveURL(/deviceDynamics\//)

  await notice.tap()
  await expect(page).toHaveURL(/deviceDynamicsDetail/)
  const lines = page.getByText(/LLDPE装置/)
  await expect(page.getByText('已加载全部数据')).toBeVisible()
  const inOneMonth = await lines.count()
  await page.getByText('近6月').click()
  await expect.poll(() => lines.count()).toBeGreaterThan(inOneMonth * 3)
})

test('the makers to choose from can be asked for again where they are chosen', async ({ page }) => {
  await page.route('**/equipmentStatus/m/getParameter', route => route.abort(), { times: 1 })
  await page.goto('/#/packageHysj/deviceDynamics/index')
  await page.getByText('全部厂家').click()
  await page.getByText('重新加载').click()
  await expect(page.getByText('岚海石化', { exact: true }).last()).toBeVisible()
  await expect(page.getByText('未找到厂家')).toHaveCount(0)
})
