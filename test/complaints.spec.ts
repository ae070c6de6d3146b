import { expect, test } from './app'

test('each entry of the complaint rules leads to its section, again and again', async ({ page }) => {
  await page.goto('/#/packagePublic/complaintRule/index')
  const entry = (name: string) => page.locator('.grid').getByText(name)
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
