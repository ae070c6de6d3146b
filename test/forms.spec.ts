import { type Page } from '@playwright/test'
import { answer, button, expect, logIn, newMember, row, test, toast } from './app'

const input = (page: Page, label: string) => row(page, label).locator('input')
const tap = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click()
const picture = { name: 'bag.png', mimeType: 'image/png', buffer: Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64') }

test('a member applies for a missing grade and finds his application', async ({ page }) => {
  await logIn(page, '13800000001')
  await page.goto('/#/packagePublic/applyModelList/index')
  await expect(page.getByText('暂无相关数据')).toBeVisible()
  await button(page, '新型号申请').click()

  await button(page, '提交申请').click()
  await expect(toast(page)).toHaveText('请选择品名')
  const faults = { 品名: '请选择品名', 制造商: '请选择制造商', 型号: '型号名称需至少2个字符', 等级: '请选择等级', 带清晰型号包装图片: '请上传带型号的包装图片', 正面包装图片: '请上传正面包装图片' }
  for (const [label, fault] of Object.entries(faults)) await expect(row(page, label)).toContainText(fault)

  for (const [list, choice] of [['品名', 'PC/ABS'], ['制造商', '禾丰化工'], ['等级', '阻燃级']] as const) {
    await tap(page, list)
    await tap(page, choice)
    await expect(page.getByText(`请选择${list}`)).toBeHidden()
  }
  await tap(page, '型号')
  await page.locator('uni-modal textarea').fill('30%GF&V0')
  await answer(page)
  for (const grid of [0, 1]) {
    const chosen = page.waitForEvent('filechooser')
    await page.getByText('添加图片').nth(grid).click()
    await (await chosen).setFiles(picture)
    await expect(page.getByLabel('删除')).toHaveCount(grid + 1)
  }

  await button(page, '提交申请').click()
  await answer(page)
  await expect(page.getByText(/提交成功！我们会在/)).toBeVisible()
  await answer(page, '好的')
  await expect(page.getByText('品名：PC/ABS，制造商：禾丰化工，型号：30%GF&V0，等级：阻燃级')).toBeVisible()
  await page.getByText('删除', { exact: true }).click()
  await answer(page)
  await expect(page.getByText('暂无相关数据')).toBeVisible()
})

test('the export price is worked out and needs all it is made of', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.route('**/getPriceExchange', route => route.abort())
  await page.goto(`/#/packagePublic/accounting/index?params=${encodeURIComponent('{"hgIndex":1,"weightInput":"26"}')}`)
  await expect(input(page, 'THC')).toHaveValue('1200')
  await expect(input(page, '每柜装运重量')).toHaveValue('26')
  await tap(page, '20尺柜')
  await input(page, '每柜装运重量').fill('25')
  await input(page, '含税报价').fill('10000')
  await button(page, '核算价格').click()
  await expect(toast(page)).toHaveText('请填写汇率')

  await input(page, '汇率').fill('7')
  await button(page, '核算价格').click()
  await expect(page.getByText('1,291')).toBeVisible()
  await expect(page.getByText('约9,037 元/吨')).toBeVisible()

  // Who has come from a menu has no quote that takes the price; his figures stay.
  await button(page, '确认使用').click()
  await expect(page.getByText('核算结果').locator('visible=true')).toHaveCount(0)
  await expect(page).toHaveURL(/accounting/)
})

test('number and code fields open the number keyboard', async ({ page }) => {
  await logIn(page, '13800000002')
  const fields = {
    'packageUser/contactadd/contactadd': { 手机号: 'numeric', 电话号码: 'tel', 报价联系人: 'text' },
    'packagePublic/accounting/index': { 含税报价: 'decimal', 汇率: 'decimal' },
  }
  for (const [route, modes] of Object.entries(fields)) {
    await page.goto(`/#/${route}`)
    for (const [label, mode] of Object.entries(modes)) await expect(input(page, label)).toHaveAttribute('inputmode', mode)
  }
  for (const route of ['packageUser/authent/authent', 'packageUser/changeNum/changeNum?type=0', 'pages/forgetpwd/forgetpwd']) {
    await page.goto(`/#/${route}`)
    const code = page.locator('uni-input:visible', { hasText: '验证码' })
    await expect(code.locator('input')).toHaveAttribute('inputmode', 'numeric')
  }
})

test('a save that fails keeps what was typed', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto('/#/packageUser/contactadd/contactadd')
  await input(page, '报价联系人').fill('周禾')
  await input(page, '手机号').fill('13800000009')
  await page.route('**/addLinkman', route => route.abort(), { times: 1 })
  await button(page, '新 增').click()
  await answer(page)
  await expect(toast(page)).toHaveText('网络出错')
  await expect(input(page, '报价联系人')).toHaveValue('周禾')

  const sent = page.waitForRequest('**/addLinkman')
  await button(page, '新 增').click()
  await answer(page)
  expect((await sent).postDataJSON()).toMatchObject({ linkman: '周禾', phoneNumber: '13800000009' })
})

test('a stored record that has not come cannot be saved over', async ({ page }) => {
  await logIn(page, '13800000003')
  await page.route('**/getMemberAuthsInfo', route => route.abort(), { times: 1 })
  await page.goto('/#/packageUser/memberInfo/index')
  await expect(button(page, '提交审核')).toHaveClass(/is-disabled/)
  await page.getByText(/点击重试/).click()
  await expect(row(page, '姓名')).toContainText('陈田')
  await expect(button(page, '提交审核')).not.toHaveClass(/is-disabled/)
})

test('who may not offer recycled plastic learns what to do; its share outlives a turn of the switch only in the library', async ({ page }) => {
  await logIn(page, '13800000002')
  let reply: object = {}
  await page.route('**/getGrsStatus', route => route.fulfill({ json: reply }))
  for (const [address, kept] of [
    ['packageGxslUser/gxsladd/gxsladd', '30'],
    ['packageNation/nationAdd/nationAdd?type=1&howDo=0', ''],
    ['packageVietnam/vietnamAdd/vietnamAdd?type=1&howDo=0', ''],
  ] as const) {
    await page.goto(`/?${address}#/${address}`)
    const turn = row(page, 'PCR材料').locator('.wd-switch')
    for (const [code, way] of [[10002, '前往认证'], [10003, '联系客服'], [500, '联系客服']] as const) {
      reply = { code, msg: `暂不能发布(${code})` }
      await turn.click()
      await expect(page.locator('uni-modal:visible')).toContainText(`暂不能发布(${code})`)
      await expect(page.locator('uni-modal:visible')).toContainText(way)
      await answer(page, '取消')
      await expect(row(page, 'PCR含量')).toHaveCount(0)
    }
    reply = { code: 200, data: true }
    await turn.click()
    await input(page, 'PCR含量').fill('30')
    await turn.click()
    await expect(row(page, 'PCR含量')).toHaveCount(0)
    await turn.click()
    await expect(input(page, 'PCR含量')).toHaveValue(kept)
  }
})
