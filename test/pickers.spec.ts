import type { Page } from '@playwright/test'
import { button, expect, logIn, test } from './app'

/** Opens a picker above a form; gives what the form has been told since. */
async function openPicker(page: Page, route: string, query: Record<string, string>) {
  // The query makes it a new start of the app.
  await page.goto(`/?${Math.random()}#/packageUser/aboutUs/index`)
  await expect(page.getByText('检测更新')).toBeVisible()
  await page.evaluate(({ path, query }) => {
    const app = document.querySelector('#app') as any
    // The form is the page whose state others write.
    const find = (node: any): any => node?.component?.proxy?.$page?.route
      ? node.component.proxy
      : [node?.component?.subTree, node?.ssContent, ...Array.isArray(node?.children) ? node.children : []].filter(Boolean).reduce((found, child) => found ?? find(child), undefined)
    const told = (window as any).told = {}
    find(app._vnode).setData = (fields: object) => Object.assign(told, fields)
    // The framework counts its pages: this one lies between the form and the next.
    return app.__vue_app__.config.globalProperties.$router.push({ path, query, state: { __id__: (history.state.__id__ ?? 1) + 0.5, __type__: 'navigateTo' } })
  }, { path: `/${route}`, query })
  return {
    told: () => page.evaluate(() => (window as any).told),
    closed: () => expect(page).toHaveURL(/aboutUs/),
  }
}
const tap = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click()

const regionPages = {
  'pages/zmpx/zmpx': { type: '104', addr_id: '1', name: '省份' },
  'packageCommon/zmSort/zmSort': { type: '1', name: '省份' },
}
for (const [route, query] of Object.entries(regionPages)) {
  test(`${route} leads from the province to the county and back to the form`, async ({ page }) => {
    const form = await openPicker(page, route, query)
    await tap(page, '广西壮族自治区')
    await expect(page.getByText('城市', { exact: true })).toBeVisible()
    expect(await form.told()).toMatchObject({ s_name: '广西壮族自治区', city_id: '', area_name: '' })
    await tap(page, '南宁市')
    await tap(page, '青秀区')
    await form.closed()
    expect(await form.told()).toMatchObject({ s_name: '广西壮族自治区', city_name: '南宁市', area_name: '青秀区' })
  })

  test(`${route} ends at a city without counties`, async ({ page }) => {
    const form = await openPicker(page, route, query)
    await tap(page, '海南省')
    await tap(page, '儋州市')
    await form.closed()
    expect(await form.told()).toMatchObject({ city_name: '儋州市', area_id: '' })
  })
}

test('whoever has gone back before the counties are known stays where he is', async ({ page }) => {
  await openPicker(page, 'packageCommon/zmSort/zmSort', { type: '1', name: '省份' })
  await tap(page, '广东省')
  await expect(page.getByText('东莞市')).toBeVisible()
  let answer = () => {}
  await page.route('**/selectByParentId/74', async (route) => {
    await new Promise<void>(done => (answer = done))
    await route.continue()
  })
  const asked = page.waitForRequest('**/selectByParentId/74')
  await tap(page, '东莞市')
  await asked
  await page.goBack()
  await expect(page.getByText('省份', { exact: true })).toBeVisible()
  const answered = page.waitForResponse('**/selectByParentId/74')
  answer()
  await (await answered).finished()
  await page.waitForTimeout(500)
  await expect(page.getByText('省份', { exact: true })).toBeVisible()
})

test('a benchmark is a producer and then one of his models', async ({ page }) => {
  const form = await openPicker(page, 'pages/zmpx/zmpx', { type: '1004', pm_id: '30', name: '比对制造商' })
  await tap(page, '岚海石化')
  await expect(page.getByText('比对型号')).toBeVisible()
  const model = page.locator('uni-scroll-view uni-view', { hasText: /^[A-Z]\d{3}/ }).last()
  const name = await model.innerText()
  await model.click()
  await form.closed()
  expect(await form.told()).toMatchObject({ bd_zz_name: '岚海石化', bd_xh_name: name })
})

test('of thousands of trade names only some are drawn, and a letter leads to its own', async ({ page }) => {
  const names = Array.from({ length: 5000 }, (_, at) => ({ id: at, name: `${String.fromCharCode(65 + at % 26)}料 ${at}` }))
  await page.route('**/selectProductAll', route => route.fulfill({ json: { code: 200, data: [...names, { id: 9001, name: ' ABS ' }] } }))
  const form = await openPicker(page, 'pages/zmpx/zmpx', { type: '118', name: '品名' })
  await expect(page.getByText('A料 0', { exact: true })).toBeVisible()
  expect(await page.locator('uni-scroll-view uni-view').count()).toBeLessThan(200)
  await tap(page, 'Z')
  await expect(page.getByText('Z料 25', { exact: true })).toBeInViewport()
  // The hot name stands above the list.
  await page.getByText('ABS', { exact: true }).first().dblclick()
  await form.closed()
  expect(await form.told()).toEqual({ pm_name: 'ABS', pm_id: 9001 })
})

test('a producer is picked, typed, or the member himself', async ({ page }) => {
  await logIn(page, '13800000002')
  const query = { type: '948', pm_id: '30', mtitle: '生产商' }
  let form = await openPicker(page, 'pages/nameselect/nameselect', query)
  await tap(page, '自产')
  await form.closed()
  expect(await form.told()).toEqual({ zz_name: '自产', zz_id: 0, produced: 0, mac_method: 0 })

  form = await openPicker(page, 'pages/nameselect/nameselect', query)
  await page.locator('uni-input:visible input').fill('岚')
  await expect(page.getByText('北屿石化')).toBeHidden()
  await tap(page, '岚海石化')
  await form.closed()
  expect(await form.told()).toEqual({ zz_name: '岚海石化', zz_id: 201, mac_method: 1, isZzSelect: false })

  form = await openPicker(page, 'pages/nameselect/nameselect', query)
  await page.locator('uni-input:visible input').fill('新厂 50%')
  await expect(page.getByText('暂无相关数据')).toBeVisible()
  await button(page, '确认').click()
  await form.closed()
  expect(await form.told()).toEqual({ zz_name: '新厂 50%', zz_id: '-1', isZzSelect: true })
})

test('the company type is chosen in two steps on one page', async ({ page }) => {
  const form = await openPicker(page, 'pages/nameselect/nameselect', { type: '155', mtitle: '企业类型' })
  await tap(page, '终端工厂')
  await expect(page.getByText('注塑厂')).toBeVisible()
  expect(await form.told()).toEqual({ kind: 13, kind_name: '终端工厂' })
  await tap(page, '注塑厂')
  await form.closed()
  expect(await form.told()).toMatchObject({ kind_name: '终端工厂', kind2_name: '注塑厂' })
})

test('labels are chosen, found and added', async ({ page }) => {
  await logIn(page, '13800000002')
  const form = await openPicker(page, 'pages/multiselect/multiselect', { type: '1000', mtitle: '材料特性', stype: '4', isSelects: '["耐 50%","阻燃V0"]' })
  await expect(page.getByText('已选择 (2/6)')).toBeVisible()
  await tap(page, '高流动')
  await page.locator('uni-input:visible input').fill('超耐刮')
  await page.getByText('新增 "超耐刮"').click()
  await tap(page, '阻燃V0')
  await button(page, '确认选择(3)').click()
  await form.closed()
  expect(await form.told()).toEqual({ cltx: ['耐 50%', '高流动', '超耐刮'], displayCltx: '耐 50%；高流动；超耐刮' })
})

test('the second tap on a picked row does nothing in the form below', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packagePublic/applyModel/index')
  const { x, y } = (await page.getByText('等级', { exact: true }).boundingBox())!
  await page.getByText('制造商', { exact: true }).click()
  await expect(page.getByText('岚海石化')).toBeVisible()
  await page.waitForTimeout(400)
  await page.touchscreen.tap(x, y)
  await expect(page.getByText('提交申请')).toBeVisible()
  await page.touchscreen.tap(x, y)
  await page.waitForTimeout(500)
  await expect(page).toHaveURL(/applyModel/)
})

test('a long list is searched in names and descriptions, and remembers what was picked', async ({ page }) => {
  const data = JSON.stringify([...Array.from({ length: 64 }, (_, at) => ({ id: at, name: `品名${at}` })), { id: 99, name: '尼龙', desc: 'pa66 30%GF' }])
  const form = await openPicker(page, 'packagePublic/indexList/index', { name: '品名', data })
  await expect(page.getByText('品名(65)')).toBeVisible()
  await page.locator('uni-input:visible input').fill('PA66 30%')
  await expect(page.getByText('1个结果')).toBeVisible()
  await expect(page.getByText('pa66 30%', { exact: true })).toHaveCSS('color', 'rgb(37, 152, 223)')
  await tap(page, '尼龙')
  await form.closed()
  expect(await form.told()).toEqual({ listName: '品名', item: { id: 99, name: '尼龙', desc: 'pa66 30%GF' } })

  await openPicker(page, 'packagePublic/indexList/index', { name: '品名', data })
  await tap(page, '最近')
  await expect(page.getByText('品名(1)')).toBeVisible()
  await expect(page.getByText('尼龙')).toBeVisible()
})

test('a list of the service comes page by page', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(`/#/packagePublic/indexList/index?tag=${encodeURIComponent('测试方法')}`)
  await expect(page.getByText('测试方法(30)')).toBeVisible()
  await page.mouse.wheel(0, 9000)
  await expect(page.getByText('没有更多数据了')).toBeVisible()
  await page.locator('uni-input:visible input').fill('iso 52')
  await expect(page.getByText('1个结果')).toBeVisible()
})

test('a search is narrowed by any of its values', async ({ page }) => {
  const form = await openPicker(page, 'packageWxb/wxFilter/wxFilter', { type: '3', name: '材料特性', data: JSON.stringify(['高流动', '阻燃V0 & 无卤']) })
  await tap(page, '阻燃V0 & 无卤')
  await form.closed()
  expect(await form.told()).toEqual({ materialBehavior: '阻燃V0 & 无卤', key: '阻燃V0 & 无卤', select: true, selectType: '3' })
})
