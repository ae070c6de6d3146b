/*
 * Follows suppliers through changes of standing that later pages must notice: a membership paid
 * for, and a grade applied for and then quoted. Each test acts through the forms and then opens
 * another page to see whether the change has arrived there.
 */
import { answer, button, expect, logIn, newMember, row, test } from './app'

test('a supplier who pays for the Vietnam station is its member at once', async ({ page }) => {
  // The test needs someone who has not yet paid for this station, so it makes a new member instead
  // of using a shared one.
  await logIn(page, await newMember(page))
  const supply = '/#/packageMaterial/provideList/provideList?id=2101'
  await page.goto(supply)
  await expect(page.getByText('您尚未开通越南站供应商会员')).toBeVisible()
  await answer(page, '取消')

  await page.goto('/#/packageRenew/doOrder/doOrder?overday=0&type=1&kinds=5')
  await page.getByText('半年会员').click()
  await button(page, '立即续费').click()
  await page.locator('.wd-switch').click()
  await page.getByText('我已阅读并同意').click()
  await button(page, '提交订单').click()
  await answer(page)
  await button(page, '立即支付').click()
  await page.getByText('确认支付').click()
  await expect(page.getByText('支付成功')).toBeVisible()

  await page.goto(supply)
  // The address differs from the last one in its hash alone, so the reload is what makes the app
  // start afresh.
  await page.reload()
  // The notice has changed from a missing membership to a missing supply, which proves that the
  // payment took effect.
  await expect(page.getByText('您尚未发布越南站材料供应信息')).toBeVisible()
})

test('a grade that a supplier has asked for can be quoted once it is taken up, and buyers find it', async ({ page }) => {
  test.slow()
  // The last six digits of the clock in milliseconds give each run its own grade; the same number
  // returns after 1,000 seconds.
  const model = `LHX${Date.now() % 1e6}`
  await logIn(page, '13800000002')
  await page.goto('/#/packagePublic/applyModel/index')
  for (const [label, name] of [['品名', 'PEEK'], ['制造商', '南澜化学'], ['等级', '阻燃级']] as const) {
    await row(page, label).click()
    await page.getByText(name, { exact: true }).locator('visible=true').last().click()
    await expect(row(page, label)).toContainText(name)
  }
  await row(page, '型号').click()
  await page.locator('uni-modal input, uni-modal textarea').fill(model)
  await answer(page)
  for (const at of [0, 1]) {
    // The chooser opens during the click, so the wait for it has to start before.
    const chosen = page.waitForEvent('filechooser')
    await page.getByText('添加图片').nth(at).click()
    await (await chosen).setFiles('src/static/images/qrcode.jpg')
    // One more delete button must appear before the next picture is added, first 1 and then 2.
    await expect(page.getByLabel('删除')).toHaveCount(at + 1)
  }
  await button(page, '提交申请').click()
  await answer(page)
  await answer(page, '好的')

  // The grade is taken up some time after the application, so the list is loaded again and again
  // until it shows the invitation to quote. The inner limit of one second keeps each try short.
  await expect(async () => {
    await page.goto('/#/packagePublic/applyModelList/index')
    await page.reload()
    await expect(page.locator('.card', { hasText: model })).toContainText('欢迎发布报价', { timeout: 1000 })
  }).toPass()

  await page.goto('/#/packageUser/providerchadd/providerchadd?howDo=0&type=0')
  await row(page, '产品牌号').click()
  await page.locator('uni-input:visible input').fill(model)
  await page.keyboard.press('Enter')
  await page.getByRole('radio').click()
  await button(page, '确认选择').click()
  await row(page, '供应单价').locator('input').fill('500000')
  await row(page, '供应数量').locator('input').fill('5')
  await button(page, '发布').click()
  await expect(page.getByText('发布成功，已同步展示')).toBeVisible()

  // The own model name as the key makes sure that the supplier is found through the quote just
  // published.
  await page.goto(`/#/pages/providerList/providerList?key=${model}`)
  await expect(page.getByText('苏州岚通高分子材料有限公司')).toBeVisible()
})
