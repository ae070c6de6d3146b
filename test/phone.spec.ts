import type { APIRequestContext } from '@playwright/test'
import readSheets from 'read-excel-file/node'
import { checkBuild } from '../service/builds'
import { expect, row, serviceTest as test, tapTwice, typeInto } from './app'
import { startPhone } from './phone'

test.describe.configure({ mode: 'default' })
test.setTimeout(180_000)
test.use({ actionTimeout: 10_000 })
test.beforeAll(() => checkBuild('phone'))

const grade = { tradeNameId: 30, manufacturerId: 201, modelId: 32011, tradeName: 'PP', manufacturerName: '岚海石化', modelName: 'Q514FR', typeId: 0 }
/** How many milliseconds to wait between two taps at the same place: the app ignores a sooner one as the second of a double tap. */
const afterTap = 450
/** The parameters of pages that can't open without any. */
const queries: Record<string, Record<string, unknown>> = {
  '/pages/detail2/detail2': { id: 640220001, typeId: 0 },
  '/pages/gyList/gyList': { listdata: JSON.stringify(grade) },
  '/pages/zmpx/zmpx': { type: 118, name: '品名' },
  '/pages/nameselect/nameselect': { type: 155 },
  '/pages/multiselect/multiselect': { type: 1000 },
  '/packageNews/newsDetail/newsDetail': { id: 9000 },
  '/packageHysj/marketPriceDetail/index': grade,
  '/packageCommon/company/company': { id: 101 },
  '/packageMaterial/materialDetail/materialDetail': { id: 2101, type: 1 },
  '/packageMaterial/saleLineDetail/saleLineDetail': { id: 301 },
  '/packageminbill/detail/detail': { id: 8001 },
  '/packagepresale/detail/detail': { id: 5 },
  '/packageVideo/liveBroadcast/liveBroadcast': { id: 1 },
}
const address = (path: string) => `${path}?${Object.entries(queries[path] ?? {}).map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&')}`

type Phone = Awaited<ReturnType<typeof startPhone>>

async function logIn(phone: Phone, request: APIRequestContext, number = '13800000002') {
  const member = await (await request.get(`/session/${number}`)).json()
  phone.uni.setStorageSync('uid', member.id)
  phone.uni.setStorageSync('sessionid', member.authorization)
}

test('the phone build opens every page without a browser', async ({ baseURL, request }) => {
  const phone = await startPhone(baseURL!)
  await logIn(phone, request)
  for (const { path, meta } of phone.routes) {
    await (meta.isTabBar ? phone.uni.switchTab({ url: path }) : phone.uni.navigateTo({ url: address(path) }))
    await phone.rest()
    expect(phone.faults, path).toEqual([])
  }
})

test('a page on the phone gets its query as it was written', async ({ baseURL }) => {
  const phone = await startPhone(baseURL!)
  await phone.uni.navigateTo({ url: `/pages/zmpx/zmpx?type=118&name=${encodeURIComponent('PC&ABS 30%GF')}` })
  expect(phone.titles.at(-1)).toBe('PC&ABS 30%GF')
})

test('the carrier\'s login leads back to the page that asked for it', async ({ baseURL }) => {
  type Tell = (result: { resultCode: string, token?: string }) => void
  const numberLogin = {
    setAuthSDKInfo() {},
    checkEnvAvailable: (_: number, tell: Tell) => tell({ resultCode: '600000' }),
    getLoginToken(_: number, __: object, tell: Tell) {
      tell({ resultCode: '600001' })
      tell({ resultCode: '600000', token: '13800000001' })
    },
  }
  const phone = await startPhone(baseURL!, { modules: { 'AliCloud-NirvanaPns': numberLogin } })
  await phone.uni.navigateTo({ url: '/packageUser/contactmgr/contactmgr' })
  await expect.poll(() => phone.uni.getStorageSync('name')).toBe('林岚')
  expect(phone.stack()).toEqual(['pages/index/index', 'packageUser/contactmgr/contactmgr'])
})

test('who logs in on the phone reads it and finds his member centre', async ({ baseURL, context }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await phone.uni.switchTab({ url: '/pages/userCenter/index' })
  const centre = await phone.view()
  await centre.getByText('点击登录').tap()
  await expect.poll(phone.stack).toHaveLength(2)
  const login = await phone.view()
  await login.getByText('账号/密码登录').tap()
  await login.locator('input').nth(0).fill('13800000002')
  await login.locator('input').nth(1).fill('lanhe002')
  await login.locator('uni-button').tap()
  await expect.poll(phone.stack, { intervals: [50] }).toHaveLength(1)
  expect(phone.person.sees).toBe('登录成功')
  await expect(centre.getByText('苏州岚通高分子材料有限公司')).toBeVisible()
  expect(phone.faults).toEqual([])
})

test('a form on the phone takes a pick and a photograph', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packagePublic/applyModel/index' })
  const form = await phone.view()
  await form.getByText('请选择').first().tap()
  await expect.poll(phone.stack).toHaveLength(3)
  await (await phone.view()).getByText('HDPE', { exact: true }).last().tap()
  await expect.poll(phone.stack).toHaveLength(2)
  await phone.view()
  await expect(form.getByText('HDPE')).toBeVisible()
  await form.getByText('添加图片').first().tap()
  await expect(form.getByLabel('删除')).toBeVisible()
  expect(phone.faults).toEqual([])
})

test('the phone\'s back key closes a sheet before it leaves the page', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packageminbill/detail/detail?id=8001' })
  const parcel = await phone.view()
  await parcel.locator('uni-button', { hasText: '立即采购' }).tap()
  await expect(parcel.locator('.sheet')).toBeVisible()
  const pressBack = () => phone.uni.navigateBack({ from: 'backbutton' } as object)
  await pressBack()
  await expect(parcel.locator('.sheet')).toHaveCount(0)
  expect(phone.stack()).toHaveLength(2)
  await pressBack()
  await expect.poll(phone.stack).toHaveLength(1)
})

test('a double tap on the phone asks once, and opens one wheel', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packageUser/contactmgr/contactmgr?type=all' })
  await tapTwice((await phone.view()).getByText('删除', { exact: true }).first())
  const questions = () => phone.person.told.filter(text => text.includes('删除'))
  await expect.poll(questions).toHaveLength(1)

  await phone.uni.navigateTo({ url: '/packageSlzjUser/smladd/smladd' })
  const form = await phone.view()
  await form.evaluate(() => {
    const { create } = (window as any).plus.webview
    ;(window as any).plus.webview.create = (...given: unknown[]) => ((window as any).wheels = ((window as any).wheels ?? 0) + 1) && create(...given)
  })
  await tapTwice(row(form, '商业票据'))
  await form.waitForTimeout(600)
  expect(await form.evaluate(() => (window as any).wheels)).toBe(1)
  expect(questions()).toHaveLength(1)

  // Here each tap counts.
  await phone.uni.navigateTo({ url: '/packageminbill/detail/detail?id=8001' })
  const parcel = await phone.view()
  await parcel.locator('uni-button', { hasText: '立即采购' }).tap()
  await tapTwice(parcel.getByLabel('增加'))
  await expect(parcel.locator('.sheet input')).toHaveValue('50')

  // A slow phone goes on showing the old page for a while after a tap has opened the next one.
  await phone.uni.navigateTo({ url: '/packageHysj/factoryPrices/index' })
  const opened = phone.stack().length
  await tapTwice((await phone.view()).getByText('出厂价：').first(), { pause: 700 })
  expect(phone.stack()).toHaveLength(opened + 1)
  expect(phone.faults).toEqual([])
})

test('the phone\'s back key leaves a draft as it is', async ({ baseURL, request }) => {
  const phone = await startPhone(baseURL!)
  // A member whose qualification is approved is offered no draft.
  await logIn(phone, request, '13800000001')
  phone.uni.setStorageSync('memberInfo_draft', { legalPhone: '13900000009' })
  phone.uni.setStorageSync('memberInfo_draft_owner', String(phone.uni.getStorageSync('uid')))
  phone.person.goesBack = true
  await phone.uni.navigateTo({ url: '/packageUser/memberInfo/index' })
  await expect.poll(() => phone.person.told.join()).toContain('是否继续填写')
  await phone.rest()
  expect(phone.uni.getStorageSync('memberInfo_draft')).toEqual({ legalPhone: '13900000009' })
  expect(phone.faults).toEqual([])
})

test('numbers are typed on the phone as in a browser', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packagePublic/accounting/index' })
  const costs = await phone.view()
  for (const [label, typed, left] of [['THC', '.96', '0.96'], ['THC', '09800.', '9800'], ['增值税率(%)', '9', '9'], ['增值税率(%)', '130', '100']] as const) {
    const field = row(costs, label).locator('input')
    await typeInto(field, typed)
    await field.blur()
    await expect(field).toHaveValue(left)
  }
  expect(phone.faults).toEqual([])
})

test('an old phone keeps the last keys of a number', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context, lag: 400 })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packagePublic/accounting/index' })
  const field = row(await phone.view(), 'THC').locator('input')
  await field.tap()
  await field.pressSequentially('12345', { delay: 300 })
  await field.blur()
  await field.page().waitForTimeout(1500)
  await expect(field).toHaveValue('12345')
})

test('a chart on the phone answers the finger; the suppliers of its grade lie behind it', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: address('/packageHysj/marketPriceDetail/index') })
  const detail = await phone.view()
  const canvas = detail.locator('canvas').first()
  const darkPoints = () => canvas.evaluate((canvas: HTMLCanvasElement) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
    return data.filter((_, at) => at % 4 === 0 && data[at]! < 60 && data[at + 3]! > 200).length
  })
  await expect(canvas).toBeVisible()
  expect(await darkPoints()).toBeLessThan(500)
  await detail.locator('uni-canvas').first().tap()
  await expect.poll(darkPoints).toBeGreaterThan(5000)

  await detail.getByText('查看供应商报价').tap()
  await expect.poll(phone.stack).toHaveLength(3)
  await expect((await phone.view()).getByText('PP/岚海石化/Q514FR')).toBeVisible()
  expect(phone.faults).toEqual([])
})

test('prices are kept on the phone as a spreadsheet', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: address('/packageHysj/marketPriceDetail/index') })
  await (await phone.view()).getByText('下载', { exact: true }).tap()
  await expect.poll(() => phone.person.files.size).toBe(1)
  const [name, file] = [...phone.person.files][0]!
  expect(name).toBe('（东莞）PP Q514FR历史价格表.xlsx')
  const [sheet] = await readSheets(Buffer.from(file, 'base64'))
  expect(sheet!.data).toHaveLength(31)
})

test('a payment on the phone that was given up is taken up again', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packageMaterial/chargeList/chargeList' })
  const bundles = await phone.view()
  const buy = bundles.locator('uni-button')
  await bundles.getByText('我已阅读').tap()
  await buy.tap()
  await expect.poll(() => phone.person.told).toContain('支付已取消')
  await bundles.waitForTimeout(afterTap)
  await buy.tap()
  await expect.poll(phone.stack).toHaveLength(1)
  expect(phone.person.payments).toHaveLength(2)
  expect(phone.faults).toEqual([])
})

test('who comes back from WeChat without an answer can pay all the same', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packageMaterial/chargeList/chargeList' })
  const bundles = await phone.view()
  const buy = bundles.locator('uni-button')
  await bundles.getByText('我已阅读').tap()
  phone.person.slipsAway = true
  await buy.tap()
  await expect.poll(() => phone.person.payments).toHaveLength(1)
  const hasNoAnswer = () => phone.person.told.some(text => text.includes('未收到支付结果'))
  phone.comeBack()
  phone.leave()
  await bundles.waitForTimeout(3500)
  expect(hasNoAnswer()).toBe(false)
  phone.comeBack()
  await expect.poll(hasNoAnswer).toBe(true)
  // The page goes on as after any payment.
  phone.person.paysLate()
  await expect.poll(phone.stack).toHaveLength(1)
  expect(phone.person.told.join()).toContain('支付成功！')
  expect(phone.faults).toEqual([])
})

test('what is shared in WeChat from the phone has a small picture', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: address('/packageMaterial/materialDetail/materialDetail') })
  const lead = await phone.view()
  await lead.getByLabel('分享').tap()
  await lead.getByText('分享好友').tap()
  await expect.poll(() => phone.person.shared).toHaveLength(1)
  // WeChat versions without mini programs open the service's web site.
  expect(phone.person.shared[0]!.miniProgram?.webUrl).toBe('/web')

  await phone.uni.navigateTo({ url: address('/pages/detail2/detail2') })
  await (await phone.view()).getByText('分享', { exact: true }).tap()
  await expect.poll(() => phone.person.shared).toHaveLength(2)

  // Sharing in 朋友圈 sends the film's link.
  phone.person.way = 2
  await phone.uni.navigateTo({ url: '/pages/videoPlay/videoPlay?id=1200' })
  await (await phone.view()).getByLabel('分享').first().tap()
  await expect.poll(() => phone.person.shared).toHaveLength(3)
  const compressed = expect.stringContaining('/compressed/')
  expect(phone.person.shared.map(({ thumbs }) => thumbs[0])).toEqual([expect.stringContaining('share.png'), compressed, compressed])
  expect(phone.faults).toEqual([])
})

test('the map of the provinces comes with the phone\'s app', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packageDataCenter/areaData/areaData' })
  await expect((await phone.view()).locator('canvas').first()).toBeVisible()
  expect(phone.faults).toEqual([])
})

test('a phone that doesn\'t find itself says so', async ({ baseURL, context }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  phone.person.isLost = true
  await phone.uni.navigateTo({ url: '/packageCommon/appMap/appMap' })
  await expect((await phone.view()).getByText('无法获取您的位置')).toBeVisible()
  expect(phone.faults).toEqual([])
})

test('an answer on the phone comes while it is written', async ({ baseURL, context, request }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await logIn(phone, request)
  await phone.uni.navigateTo({ url: '/packageNews/newAi/index' })
  const assistant = await phone.view()
  const ask = async (question: string) => {
    await assistant.locator('textarea').fill(question)
    await assistant.getByLabel('发送').tap()
  }
  await ask('PP 今天多少钱？')
  await expect(assistant.getByText('结论：')).toBeVisible()
  await expect(assistant.getByText('采购建议')).toHaveCount(0)
  await expect(assistant.getByText('采购建议')).toBeInViewport({ timeout: 30_000 })
  await assistant.getByLabel('停止').tap()
  await expect(assistant.getByLabel('回答正确')).toBeVisible()
  await assistant.waitForTimeout(afterTap)
  await ask('断网')
  await expect(assistant.getByText('网络不稳定，请稍后再提问！')).toBeVisible({ timeout: 15_000 })
  expect(phone.faults).toEqual([])
})

test('a foreign web page on the phone gets nothing of the phone; the captcha may go back by itself', async ({ baseURL, context }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  const shown = async (url: string) => {
    await phone.uni.navigateTo({ url })
    const page = await phone.view()
    return (await page.waitForFunction(() => (window as any).shown)).jsonValue()
  }
  const foreign = `urls=${encodeURIComponent('https://a.example/')}`
  for (const route of ['/pages/web-view/web-view', '/packageVideo/videoWebView/web-view']) {
    expect(await shown(`${route}?${foreign}`)).toMatchObject({ address: 'https://a.example/', plusrequire: 'none' })
  }
  expect(await shown('/packageUser/verifycode/verifycode?code=3')).not.toHaveProperty('plusrequire')
})

test('who scrolls briskly on the phone isn\'t left at the end of a list that goes on', async ({ baseURL, context }) => {
  const phone = await startPhone(baseURL!, { browser: context })
  await phone.uni.navigateTo({ url: '/packageHysj/factoryPrices/index' })
  const prices = await phone.view()
  await expect(prices.getByText('出厂价：')).toHaveCount(10)
  const left = () => prices.evaluate(() => document.documentElement.scrollHeight - scrollY - innerHeight)
  await prices.mouse.move(195, 600)
  for (let flick = 0; flick < 3; flick++) {
    for (let step = 0; step < 6; step++) {
      await prices.mouse.wheel(0, 800)
      await prices.waitForTimeout(20)
    }
    await expect.poll(left).toBeGreaterThan(80)
  }
  expect(await prices.getByText('出厂价：').count()).toBeGreaterThan(40)
  expect(phone.faults).toEqual([])
})
