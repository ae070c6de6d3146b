import { beforeEach, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'
import { payWays, usePurchase } from './payOrder'

let app: ReturnType<typeof installFakeUni>
let provider: (asked: { success: () => void, fail: (fault: object) => void }) => void
const paid = vi.fn()
const params = { appid: 'app', nonceStr: 'n', package: 'Sign=WXPay', partnerid: 'p', prepayid: 'pre', timeStamp: '1', paySign: 's' }

beforeEach(() => {
  app = installFakeUni()
  paid.mockClear()
  app.answers.request = ({ success }) => success({ data: { code: 200, data: params } })
  app.answers.requestPayment = asked => provider(asked)
})
const asked = () => app.calls('request').map(({ url }) => String(url).replace(/^.*?(?=\/(member|portal))/, ''))

it('orders once, however often the payment is begun', async () => {
  const order = vi.fn(async (count: number) => `NO${count}`)
  const buy = usePurchase(order, () => payWays.leadBundle, paid)
  provider = ({ fail }) => fail({ errMsg: 'requestPayment:fail cancel' })
  await expect(buy(5)).rejects.toThrow('支付已取消')
  provider = ({ fail }) => fail({ errMsg: 'requestPayment:fail {"code":-8}' })
  await expect(buy(5)).rejects.toThrow('支付失败！')
  provider = ({ success }) => success()
  await buy(5)
  expect(order.mock.calls).toEqual([[5]])
  expect(paid).toHaveBeenCalledOnce()
  expect(app.calls('requestPayment').at(-1).orderInfo).toEqual({
    appid: 'app', noncestr: 'n', package: 'Sign=WXPay', partnerid: 'p', prepayid: 'pre', timestamp: '1', sign: 's',
  })
  expect(asked()).toEqual([...Array(3).fill('/member/partTime/wechaPayRechargeForApp/NO5'), '/portal/orderInfo/queryOrder/NO5'])

  await buy(5)
  expect(order).toHaveBeenCalledTimes(2)
})

it('orders anew once the server no longer takes the first order', async () => {
  const order = vi.fn(async () => `NO${order.mock.calls.length}`)
  const buy = usePurchase(order, () => payWays.leadBundle, paid)
  const reply = app.answers.request!
  const refuse = () => void (app.answers.request = ({ success }) => success({ data: { code: 500, msg: '订单已关闭' } }))

  // An order that never could be paid is tried again: the server may only be busy.
  refuse()
  await expect(buy(5)).rejects.toThrow('订单已关闭')
  app.answers.request = reply
  provider = ({ fail }) => fail({ errMsg: 'requestPayment:fail cancel' })
  await expect(buy(5)).rejects.toThrow('支付已取消')
  expect(order).toHaveBeenCalledTimes(1)

  app.answers.request = ({ fail }) => fail({})
  await expect(buy(5)).rejects.toThrow('网络出错')
  refuse()
  await expect(buy(5)).rejects.toThrow('订单已关闭')
  expect(order).toHaveBeenCalledTimes(1)
  app.answers.request = reply
  provider = ({ success }) => success()
  await buy(5)
  expect(asked()).toContain('/member/partTime/wechaPayRechargeForApp/NO2')
})

it('opens no payment over another page', async () => {
  const buy = usePurchase(async () => 'NO1', () => payWays.leadBundle, paid)
  app.pages.push({ route: 'shop' })
  const reply = app.answers.request!
  app.answers.request = async (asked) => {
    await Promise.resolve()
    app.pages.pop()
    reply(asked)
  }
  buy(1)
  await new Promise(done => setTimeout(done))
  expect(asked()).toHaveLength(1)
  expect(app.calls('requestPayment')).toEqual([])
})

it('orders anew when something else is wanted', async () => {
  const order = vi.fn(async (count: number) => `NO${count}`)
  const buy = usePurchase(order, () => payWays.leadBundle, paid)
  provider = ({ fail }) => fail({})
  await buy(1).catch(() => {})
  await buy(3).catch(() => {})
  expect(order.mock.calls).toEqual([[1], [3]])
})
