import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, row, test, toast } from './app'

/** A photo of some megabytes, 3000 × 2250, taken with the phone upright: its notes say to turn it. */
async function photo(page: Page) {
  const drawn = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 3000, height: 2250 })
    const pen = canvas.getContext('2d')!
    const grain = pen.createImageData(3000, 2250)
    new Uint32Array(grain.data.buffer).forEach((_, at, points) => (points[at] = 0xFF000000 + (at * 7919 % 0x3F3F3F)))
    pen.putImageData(grain, 0, 0)
    return canvas.toDataURL('image/jpeg', 0.9)
  })
  const bytes = Buffer.from(drawn.split(',')[1]!, 'base64')
  const notes = Buffer.from('ffe100224578696600004d4d002a0000000800010112000300000001000600000000', 'hex')
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: Buffer.concat([bytes.subarray(0, 2), notes, bytes.subarray(2)]) }
}

const add = async (page: Page, at = 0) => {
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').nth(at).click()
  await (await chosen).setFiles('src/static/images/person.png')
}

test('a supplier shows the test reports of his offer, and clears only those that he has seen', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/getGxTjZsAuthData/*', route => route.abort(), { times: 1 })
  await page.goto('/#/packageUser/picupload/picupload?flag=7&id=66')
  await expect(button(page, '提交')).toHaveCount(0)
  await page.getByText('网络出错，点击重试').click()
  await add(page, 1)
  await expect(page.getByLabel('删除')).toHaveCount(1)
  const saved = page.waitForRequest('**/updateGxtjZsAuthData')
  await button(page, '提交').click()
  expect((await saved).postDataJSON()).toEqual([{ type: '17', url: expect.stringContaining('/vell-image/jcbg/'), name: '物性检测报告', priceId: '66' }])
})

test('the next picture can be added while the message about the last still shows', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packagePublic/applyModel/index')
  await add(page)
  await expect(toast(page)).toHaveText('上传成功')
  const chosen = page.waitForEvent('filechooser', { timeout: 1000 })
  await page.getByText('添加图片').first().tap({ force: true })
  await chosen
})

test('a picture of idle stock stays until the service has deleted it', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/picupload/picupload?flag=4&id=45')
  await button(page, '提交').click()
  await expect(toast(page)).toContainText('请选择一张照片上传')
  const erase = async () => {
    await page.getByLabel('删除').click()
    await answer(page)
  }
  await page.route('**/servlet/**type=556**', route => route.fulfill({ json: { success: '0', desc: '保存失败' } }), { times: 1 })
  await erase()
  await expect(toast(page)).toContainText('保存失败')
  await expect(page.getByLabel('删除')).toHaveCount(1)
  await erase()
  await expect(page.getByLabel('删除')).toHaveCount(0)
})

test('a certificate is handed in under both its classes', async ({ page }) => {
  await logIn(page, '13800000001')
  await page.goto('/#/packageUser/addverify/addverify')
  await row(page, '认证小类').click()
  await expect(toast(page)).toContainText('请先选择认证大类')
  const pick = async (label: string, name: string) => {
    await row(page, label).click()
    await page.getByText(name, { exact: true }).click()
  }
  await pick('认证大类', '产品认证')
  await pick('认证小类', 'GRS')
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').click()
  await answer(page)
  await (await chosen).setFiles('src/static/images/person.png')
  await pick('认证大类', '荣誉证书')
  await button(page, '上 传').click()
  await expect(toast(page)).toContainText('请选择认证小类')
  await pick('认证小类', '发明专利')
  await button(page, '上 传').click()
  await expect(page.getByText('\'发明专利\'上传成功,是否继续上传其他认证？')).toBeVisible()
})

test('a large photo is sent small enough for a slow net, upright and readable', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageUser/picupload/picupload?flag=7&id=66')
  const picture = await photo(page)
  expect(picture.buffer.length).toBeGreaterThan(3_000_000)
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').first().click()
  await (await chosen).setFiles(picture)
  const stored = await page.locator('img[src$=".jpeg"]').getAttribute('src')
  expect((await (await page.request.get(stored!)).body()).length).toBeLessThan(picture.buffer.length / 3)
  const size = await page.evaluate(async (src) => {
    const image = Object.assign(new Image(), { src })
    await image.decode()
    return [image.naturalWidth, image.naturalHeight]
  }, stored!)
  expect(size).toEqual([1500, 2000])
})
