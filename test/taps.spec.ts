import type { Locator, Page } from '@playwright/test'
import { answer, button, expect, logIn, row, tapTwice, test, toast } from './app'

const modal = (page: Page) => page.locator('uni-modal:visible')

test.beforeEach(({ page }) => logIn(page, '13800000002'))

test('a double tap doesn\'t answer the question that it asks', async ({ page }) => {
  await page.goto('/#/packageUser/contactmgr/contactmgr?type=all')
  const remove = page.getByText('删除', { exact: true }).last()
  const agree = modal(page).getByText('确定', { exact: true })
  await remove.tap()
  const [question, asker] = [(await agree.boundingBox())!, (await remove.boundingBox())!]
  await answer(page, '取消')
  await expect(modal(page)).toBeHidden()
  // The question stands in the middle of the screen: here it comes under the finger.
  await page.setViewportSize({ width: 390, height: Math.round(844 + 2 * (asker.y + asker.height / 2 - question.y - question.height / 2)) })
  for (const pause of [80, 150, 250]) {
    await tapTwice(remove, { pause })
    await expect(modal(page)).toBeVisible()
    await page.waitForTimeout(400)
    await expect(modal(page)).toBeVisible()
    await answer(page, '取消')
    await expect(modal(page)).toBeHidden()
  }

  // A slow phone is still busy: nothing has happened yet when the person taps again.
  const { x, y, width, height } = (await remove.boundingBox())!
  const tools = await page.context().newCDPSession(page)
  const finger = (type: 'touchStart' | 'touchEnd') => tools.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x: x + width / 2, y: y + height / 2 }] })
  const taps: Promise<unknown>[] = [page.evaluate(() => {
    for (const end = performance.now() + 1200; performance.now() < end;);
  })]
  for (let tap = 0; tap < 2; tap++) {
    await page.waitForTimeout(tap ? 600 : 200)
    taps.push(finger('touchStart'), finger('touchEnd'))
  }
  await Promise.all(taps)
  await page.waitForTimeout(400)
  await expect(modal(page)).toBeVisible()
})

test('a double tap goes one step, and takes one thing away', async ({ page }) => {
  const opens: [string, () => Locator, () => Locator][] = [
    // The wheel would close, and the buttons at the foot change under the finger.
    ['packageSlzjUser/smladd/smladd', () => row(page, '商业票据'), () => page.locator('.uni-picker-toggle')],
    ['packageGxslUser/gxslmgr/gxslmgr', () => button(page, '批量管理'), () => button(page, '退出')],
    // A menu's entry would be taken.
    ['packageDzl/dzdetail/dzdetail?id=1', () => page.getByText('分享', { exact: true }), () => page.locator('.uni-actionsheet_toggle')],
    ['packageminbill/detail/detail?id=8001', () => button(page, '立即采购'), () => page.locator('.sheet')],
  ]
  for (const [route, opener, opened] of opens) {
    await page.goto(`/?${route}#/${route}`)
    await tapTwice(opener())
    await page.waitForTimeout(400)
    await expect(opened(), route).toBeVisible()
  }
  await tapTwice(page.getByLabel('增加'))
  await expect(page.locator('.sheet input')).toHaveValue('50')

  await page.goto('/#/packageGxslUser/gxslmgr/gxslmgr')
  await page.getByText('修改材料信息').first().click()
  await expect(button(page, '下一步')).not.toHaveClass(/is-disabled/)
  await tapTwice(button(page, '下一步'))
  await page.waitForTimeout(400)
  await expect(page.getByText(/典型应用图片/)).toBeVisible()

  await page.goto('/#/packageUser/addCjRecord/addCjRecord')
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').click()
  await (await chosen).setFiles(['src/static/images/person.png', 'src/static/images/person.png', 'src/static/images/person.png'])
  await expect(page.getByLabel('删除')).toHaveCount(3)
  await expect(toast(page)).toBeHidden()
  await tapTwice(page.getByLabel('删除').first())
  await expect(page.getByLabel('删除')).toHaveCount(2)
})

test('two buttons that are tapped quickly are both heard', async ({ page }) => {
  await page.goto('/#/packageWxb/wxIndex/wxIndex')
  const marks = page.getByText('加入比对')
  await tapTwice(marks.first(), { then: marks.nth(1), pause: 80 })
  await expect(page.getByText('取消比对')).toHaveCount(2)

  // A question that has come between the two isn't answered unread.
  await page.goto('/#/packageUser/contactmgr/contactmgr?type=all')
  const remove = page.getByText('删除', { exact: true }).first()
  await remove.click()
  const { x, y } = (await modal(page).getByText('确定', { exact: true }).boundingBox())!
  await answer(page, '取消')
  await expect(modal(page)).toBeHidden()
  await page.waitForTimeout(500)
  const asker = (await remove.boundingBox())!
  const first = page.touchscreen.tap(asker.x + 9, asker.y + 9)
  await new Promise(done => setTimeout(done, 80))
  await Promise.all([first, page.touchscreen.tap(x + 9, y + 9)])
  await page.waitForTimeout(400)
  await expect(modal(page)).toBeVisible()
})
