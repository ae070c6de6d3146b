import { answer, button, expect, logIn, newMember, test, toast } from './app'

const detail = (id: number, type: number) => `/#/packageMaterial/materialDetail/materialDetail?id=${id}&type=${type}`

test('a joint visit paid on the lead itself shows who asks, also on the list below', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto('/#/packageMaterial/materialList/materialList')
  await page.getByText('东莞****公司').first().click()
  await expect(page.getByText('终端产品', { exact: true })).toBeVisible()
  await expect(page.getByText('工商信息')).toHaveCount(0)
  await button(page, '协同拜访').click()
  await answer(page, '立即支付')
  await page.getByText('确认支付').click()
  await answer(page)
  await expect(page.getByText('东莞市晨禾电器塑胶制品有限公司')).toBeVisible()
  await expect(page.getByText('统一社会信用代码：')).toBeVisible()
  await expect(page.getByText('手机号：')).toBeVisible()

  await page.goBack()
  const card = page.locator('.card').first()
  await expect(card).toContainText('东莞市晨禾电器塑胶制品有限公司')
  await expect(card).not.toContainText('协同拜访')
})

test('a lead is passed on as a poster, also when its code is missing, and after a failure', async ({ page }) => {
  await page.route('**/createShareImg/**', route => route.fulfill({ json: { code: 200, msg: '', data: '/nowhere/code.png' } }))
  await page.goto(detail(2101, 1))
  await expect(page.getByText('生产设备')).toBeVisible()
  const drawPoster = async () => {
    await page.getByLabel('分享').click()
    await page.getByText('生成海报').click()
  }

  // The canvas gives no file.
  await page.evaluate(() => {
    const { toDataURL } = HTMLCanvasElement.prototype
    HTMLCanvasElement.prototype.toDataURL = function () {
      HTMLCanvasElement.prototype.toDataURL = toDataURL
      throw new Error('no memory')
    }
  })
  await drawPoster()
  await expect(toast(page)).toContainText('海报生成失败')
  await drawPoster()
  await expect(button(page, '保存到相册')).toBeVisible()
  const saved = page.waitForEvent('download')
  await button(page, '保存到相册').click()
  expect((await saved).suggestedFilename()).toMatch(/\.jpe?g$/)
  await expect(button(page, '保存到相册')).toHaveCount(0)
})
