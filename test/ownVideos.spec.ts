import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { answer, button, expect, logIn, test, toast } from './app'

/** A small film that says that it takes so many seconds. */
function film(seconds: number) {
  const buffer = readFileSync('service/pellets.webm')
  buffer.writeFloatBE(seconds * 1000, buffer.indexOf(Buffer.from([0x44, 0x89, 0x84])) + 3)
  return { name: 'film.webm', mimeType: 'video/webm', buffer }
}

async function choose(page: Page, way: Locator, seconds: number) {
  const chosen = page.waitForEvent('filechooser')
  await way.click()
  await (await chosen).setFiles(film(seconds))
}

test('a member adds a film to his library, sets it for his idle stock, and deletes it', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageVideo/apiVideoMgr/apiVideoMgr?category=3&id=48')
  const add = page.getByText('添加短视频').locator('visible=true')
  await add.click()
  await expect(page.getByText('分类标签')).toBeVisible()
  await choose(page, add, 4)
  await expect(toast(page)).toContainText('视频时长不能小于5s，当前为4s')
  await choose(page, add, 8)
  await page.locator('input:visible').first().fill('配色车间')
  await page.getByText('产品展示').click()

  // What was chosen outlives a failure and a change of mind.
  await page.route('**/mobile/films', route => route.abort(), { times: 1 })
  await button(page, '上传视频').click()
  await expect(page.getByText('上传失败')).toBeVisible()
  await answer(page)
  await page.route('**/mobile/films', () => {}, { times: 1 })
  await button(page, '上传视频').click()
  await page.getByText('取消上传').click()
  await expect(page.getByText('取消上传')).toBeHidden()
  const leave = page.waitForRequest(/type=680/)
  await button(page, '上传视频').click()
  expect(new URL((await leave).url()).searchParams.get('label')).toBe('@1@产品展示')
  await expect(page.getByText('视频上传成功')).toBeVisible()
  await answer(page)
  await page.goBack()

  await page.getByLabel('选择配色车间').click()
  const sent = page.waitForRequest(/type=726/)
  await button(page, '设置').click()
  expect(Object.fromEntries(new URL((await sent).url()).searchParams)).toMatchObject({ fid: '48', v_type: '3', viewStatus: '1' })
  await answer(page)
  await expect(page).not.toHaveURL(/apiVideoMgr/)

  await page.goto('/#/packageVideo/apiVideoMgr/apiVideoMgr')
  await page.reload()
  await page.getByLabel('配色车间', { exact: true }).click()
  await button(page, '删除').click()
  await answer(page)
  await expect(page.getByText('配色车间')).toHaveCount(0)
})

test('a company replaces its film; one that was not sent can be sent again', async ({ page }) => {
  await logIn(page, '13800000001')
  await page.goto('/#/packageVideo/apiVideoUpload/apiVideoUpload?category=1&com_name=东莞禾林')
  await page.route('**/mobile/films', route => route.fulfill({ body: '<html>' }), { times: 1 })
  await choose(page, button(page, '上传视频'), 8)
  await answer(page)
  await page.getByText('重新上传').click()
  await expect(page.getByText('东莞禾林企业宣传片上传成功')).toBeVisible()
  await answer(page)
  await page.getByText('删除', { exact: true }).click()
  await expect(button(page, '上传视频')).toBeVisible()
})

test('a library that came without its list says so to who wants to set a film', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/*type=724*', route => route.fulfill({ json: { success: '1', data: null } }))
  await page.goto('/#/packageVideo/apiVideoMgr/apiVideoMgr')
  await expect(page.getByText('添加短视频')).toBeVisible()
  await button(page, '设置').click()
  await expect(toast(page)).toHaveText('加载历史视频失败，请重新加载')
})
