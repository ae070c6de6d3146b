import { expect, test } from '@playwright/test'
import { startPhone } from './phone'

test.describe.configure({ mode: 'default' })
test.setTimeout(180_000)

const grade = { tradeNameId: 30, manufacturerId: 201, modelId: 32011, tradeName: 'PP', manufacturerName: '岚海石化', modelName: 'Q514FR', typeId: 0 }
/** What pages that show one thing are opened with. */
const queries: Record<string, Record<string, unknown>> = {
  '/pages/detail2/detail2': { id: 640220001, typeId: 0 },
  '/pages/gyList/gyList': { listdata: JSON.stringify(grade) },
  '/pages/zmpx/zmpx': { type: 118, name: '品名' },
  '/pages/nameselect/nameselect': { type: 155 },
  '/pages/multiselect/multiselect': { type: 1000 },
  '/packageNews/newsDetail/newsDetail': { id: 9000 },
  '/packageHysj/marketPriceDetail/index': grade,
}
const address = (path: string) => `${path}?${Object.entries(queries[path] ?? {}).map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&')}`

test('the phone build opens every page without a browser', async ({ baseURL, request }) => {
  const phone = await startPhone(baseURL!)
  const member = await (await request.get('/session/13800000002')).json()
  phone.uni.setStorageSync('uid', member.id)
  phone.uni.setStorageSync('sessionid', member.authorization)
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
  const phone = await startPhone(baseURL!, {
    'AliCloud-NirvanaPns': {
      setAuthSDKInfo() {},
      checkEnvAvailable: (_: number, tell: Tell) => tell({ resultCode: '600000' }),
      getLoginToken(_: number, __: object, tell: Tell) {
        tell({ resultCode: '600001' })
        tell({ resultCode: '600000', token: '13800000001' })
      },
    },
  })
  await phone.uni.navigateTo({ url: '/packageUser/contactmgr/contactmgr' })
  await expect.poll(() => phone.uni.getStorageSync('name')).toBe('林岚')
  expect(phone.stack()).toEqual(['pages/index/index', 'packageUser/contactmgr/contactmgr'])
})
