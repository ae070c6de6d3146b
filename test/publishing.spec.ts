import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, row, test } from './app'

const input = (page: Page, label: string) => row(page, label).locator('input')
const tap = (page: Page, text: string) => page.getByText(text, { exact: true }).locator('visible=true').last().click()

/** Opens a row's list and takes these entries, one after the other. */
async function pick(page: Page, label: string, ...entries: string[]) {
  await row(page, label).click()
  for (const entry of entries) await tap(page, entry)
  await expect(row(page, label)).toContainText(entries.at(-1)!)
}
async function choose(page: Page, label: string, word: string) {
  await row(page, label).click()
  await tap(page, word)
  await button(page, '确认选择').click()
  await expect(row(page, label)).toContainText(word)
}
/** Types a name that the list doesn't have. */
async function name(page: Page, label: string, text: string) {
  await row(page, label).click()
  await page.locator('uni-input:visible input').fill(text)
  await button(page, '确认').click()
  await expect(row(page, label)).toContainText(text)
}
async function addPicture(page: Page) {
  const chosen = page.waitForEvent('filechooser')
  await page.getByText('添加图片').first().click()
  await (await chosen).setFiles('src/static/images/person.png')
  await expect(page.getByLabel('删除')).toHaveCount(1)
}
/** Publishes; gives the record that was sent. */
async function publish(page: Page, path: string) {
  const sent = page.waitForRequest(path)
  await button(page, '发 布').click()
  await answer(page)
  return (await sent).postDataJSON()
}
/** A visitor searches for it, opens it and calls. */
async function callSeller(page: Page, list: string, sign: string) {
  await page.goto(list)
  await page.getByText(sign, { exact: true }).click()
  const call = page.waitForRequest('**/getMemberContactInformation')
  await button(page, '电话').click()
  expect((await (await call).response())!.ok()).toBe(true)
}

// A form leads through a dozen pages.
test.beforeEach(({ page }) => {
  test.slow()
  return logIn(page, '13800000002')
})

test('an additive of a producer whose name was typed is published, changed and found', async ({ page }) => {
  const model = `ZX-${Date.now() % 1e6}`
  await page.goto('/#/packageSlzjUser/slzjmgr/slzjmgr?type=0')
  await button(page, '发布').click()
  await pick(page, '类别', '抗氧剂')
  await pick(page, '生产商', '自产')
  await name(page, '生产商', '新禾助剂')
  await name(page, '型号', model)
  await choose(page, '材料特性', '耐热')
  await choose(page, '典型应用', '薄膜')
  await input(page, '价格').fill('31.5')
  await addPicture(page)
  expect(await publish(page, '**/zhujiInfo/m/add')).toMatchObject({
    manufacturerId: '-1', manufacturerName: '新禾助剂', produced: 1, modelId: '-1', modelName: model, materialBehaviors: ['耐热'], price: '31.5', mercantileBill: 1, areaName: '樟木头镇',
  })
  await answer(page, '取消')

  const card = page.locator('.card', { hasText: model })
  await card.getByText('修改', { exact: true }).click()
  await input(page, '价格').fill('29.9')
  await button(page, '修 改').click()
  await answer(page)
  await expect(card).toContainText('29.9')
  await callSeller(page, `/#/packageSlzj/zjListNew/zjListNew?key=${model}`, '29.9')
})

test('a masterbatch is published with what its lists offer, and found', async ({ page }) => {
  const model = `母粒 ${Date.now() % 1e6}`
  await page.goto('/#/packageSlzjUser/slzjmgr/slzjmgr?type=1')
  await button(page, '发布').click()
  await pick(page, '生产商', '彩禾色母')
  await pick(page, '型号', '黑母 2014')
  await name(page, '型号', model)
  await choose(page, '载体', '无载体')
  await choose(page, '颜色', '珠光')
  await choose(page, '适用塑料', 'PP')
  await choose(page, '典型应用', '瓶盖')
  await input(page, '参考出厂价').fill('41.23')
  await addPicture(page)
  expect(await publish(page, '**/masterbatch/m/add')).toMatchObject({
    id: '', type: 1, manufacturerName: '彩禾色母', produced: 1, modelId: '-1', modelName: model, carriers: ['无载体'], color: ['珠光'], ptype: 1, status: 0, packingSpecification: '25KG/包', linkmanId: expect.anything(),
  })
  await expect(page.locator('.card', { hasText: model })).toBeVisible()
  await callSeller(page, `/#/packageSlzj/smlList/smlList?key=${encodeURIComponent(model)}`, '41.23')
})

test('idle stock is published with its grade and place, and found', async ({ page }) => {
  const price = 10 + Date.now() % 900 / 100
  await page.goto('/#/packageDzlUser/dzlmgr/dzlmgr')
  await button(page, '发布').click()
  await pick(page, '品名', 'PC/ABS')
  await pick(page, '生产商', '海棠化学')
  await row(page, '型号').click()
  const grade = page.locator('uni-scroll-view uni-view', { hasText: /^[A-Z]+\d+/ }).last()
  const model = await grade.innerText()
  await grade.click()
  await expect(row(page, '型号')).toContainText(model)
  await input(page, '颜色').fill('荧光橙')
  await input(page, '供应数量').fill('750')
  await input(page, '市场原价').fill('20')
  await input(page, '供应单价').fill(String(price))
  await button(page, '发 布').click()
  await expect(row(page, '交货地')).toContainText('请选择交货地')
  await pick(page, '交货地', '江苏省', '苏州市', '虎丘区')
  expect(await publish(page, '**/daizhiPrice/m/add')).toMatchObject({ color: '荧光橙', quantity: 750, marketPrice: 20, price, ptype: 2, areaName: '虎丘区', pic: [] })
  await answer(page, '取消')
  await expect(page.locator('.card', { hasText: String(price) })).toBeVisible()
  await callSeller(page, `/#/packageDzl/dzsjg/dzsjg?searchtext=${model}`, `¥${price}`)
})
