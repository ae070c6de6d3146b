import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, newMember, test, toast } from './app'

test('each entry of the complaint rules leads to its section, again and again', async ({ page }) => {
  await page.goto('/#/packagePublic/complaintRule/index')
  const entry = (name: string) => page.locator('.sections').getByText(name)
  const top = async (name: string) => {
    const [area, heading] = await Promise.all([page.locator('uni-scroll-view').boundingBox(), page.getByText(name).last().boundingBox()])
    return Math.round(heading!.y - area!.y)
  }
  for (const [short, title] of [['十、生效与更新', '十、生效与更新'], ['七、分级处理措施', '七、供应信息违规的分级处理措施']] as const) {
    await entry(short).click()
    await expect(entry(short)).toBeHidden()
    await expect(entry(short)).toBeVisible()
    await expect.poll(() => top(title)).toBeLessThan(60)
  }
  await page.locator('uni-scroll-view').hover()
  await page.mouse.wheel(0, -3000)
  await expect.poll(() => top('七、供应信息违规的分级处理措施')).toBeGreaterThan(500)
  await entry('七、分级处理措施').click()
  await expect.poll(() => top('七、供应信息违规的分级处理措施')).toBeLessThan(60)
})

const choose = async (page: Page, way: string, files: string | string[]) => {
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('上传凭证').click()
  await page.getByText(way).click()
  await (await chosen).setFiles(files)
}

test('a buyer complains about an offer, follows it from his messages, and takes it back', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto('/#/packageGxsl/detail/detail?id=5')
  await page.getByText('投诉', { exact: true }).click()
  await expect(page.getByText('被投诉企业：余姚润禾塑胶有限公司')).toBeVisible()
  await button(page, '提交投诉').click()
  await expect(toast(page)).toContainText('请选择投诉原因！')
  await page.getByText('其他', { exact: true }).click()
  await page.getByText('价格虚假', { exact: true }).click()
  await page.locator('textarea').fill('价格虚高'.repeat(60))
  await choose(page, '选视频', 'service/pellets.webm')
  await expect(page.getByText('附件(video)')).toBeVisible()
  await button(page, '提交投诉').click()
  const sent = page.waitForRequest('**/productComplaints/m/add')
  await answer(page)
  expect((await sent).postDataJSON()).toMatchObject({
    id: '5',
    priceType: '5',
    title: '',
    description: '价格虚高'.repeat(60),
    complaintTypes: [{ id: 1, name: '价格虚假', statue: true }, { name: '其他' }],
    attachments: [{ file: expect.stringContaining('/vell-files/complaintFiles/'), type: 'video' }],
  })
  await answer(page)
  await expect(page).toHaveURL(/packageGxsl/)

  await page.goto('/#/packageNews/notice/index')
  await page.getByText('系统通知').click()
  await page.getByText('您的投诉已提交').click()
  await expect(page.getByText('未处理')).toBeVisible()
  await button(page, '撤销投诉').click()
  await answer(page, '撤销投诉')
  await expect(toast(page)).toContainText('已撤销投诉！')
  await expect(button(page, '撤销投诉')).toHaveCount(0)
  await page.reload()
  await expect(page.getByText('已撤诉')).toBeVisible()
  await expect(button(page, '撤销投诉')).toHaveCount(0)
})

test('a pick of pictures of which one is lost says so, whichever comes last', async ({ page }) => {
  await logIn(page, '13800000001')
  await page.goto('/#/packagePublic/complaint/complaint?type=7&eid=4')
  let sent = 0
  await page.route('**/files/', route => sent++ ? route.continue() : route.abort())
  await choose(page, '选择图片', ['src/static/images/person.png', 'src/static/images/person.png'])
  await expect(toast(page)).toContainText('部分文件上传失败')
  await expect(page.getByLabel('删除')).toHaveCount(1)
})

test('whoever is complained about may appeal, and what the other party has sent starts nothing on his phone', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/getDetails/1', async (route) => {
    const reply = await (await route.fetch()).json()
    reply.data.attachments = [{ url: 'weixin://pay', typeName: 'video' }]
    await route.fulfill({ json: reply })
  })
  await page.goto('/#/packagePublic/complaintDetail/index?id=1')
  await expect(button(page, '申诉')).toBeVisible()
  await expect(button(page, '撤销投诉')).toHaveCount(0)
  await page.getByText('附件(video)').click()
  await expect(toast(page)).toContainText('无法打开该文件')
})
