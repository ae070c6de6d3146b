import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'
import type { PluginResult } from '@/platform/numberPlugin'

const phone = vi.hoisted(() => ({ numberPlugin: vi.fn(), simState: vi.fn(), hasFocus: vi.fn(), onResume: vi.fn(), phoneToast: vi.fn() }))
vi.mock('@/platform/numberPlugin', () => phone)
const getLoginAes = vi.hoisted(() => vi.fn())
vi.mock('./aesHelper', () => ({ getLoginAes }))

const member = { id: 7, authorization: 'session-7' }
let uniNow: ReturnType<typeof installFakeUni>
let oneClick: typeof import('./oneClick')
let plugin: ReturnType<typeof fakePlugin>
let loginReply: object

function fakePlugin() {
  return {
    setAuthSDKInfo: vi.fn(),
    checkEnvAvailable: vi.fn((_: number, done: (result: PluginResult) => void) => done({ resultCode: 600000 })),
    getLoginToken: vi.fn(),
    quitLoginPage: vi.fn(),
  }
}
/** What the plugin reports to the latest launch: a result, an event of its page, or through its third callback. */
const report = (result: PluginResult, by: 'result' | 'page' | 'third' = 'result') => plugin.getLoginToken.mock.lastCall![{ result: 2, page: 3, third: 4 }[by]](result)
const wait = (time = 0) => vi.advanceTimersByTimeAsync(time)

function outcomes() {
  const told: string[] = []
  const tell = (name: string) => (detail?: unknown) => void told.push(detail === undefined ? name : `${name} ${typeof detail === 'string' ? detail : JSON.stringify(detail)}`)
  return { told, options: { onShown: tell('shown'), onSuccess: tell('success'), onNeedBind: tell('bind'), onFail: tell('fail'), onCancel: tell('cancel'), onSwitchLogin: tell('switch') } }
}

beforeEach(async () => {
  vi.useFakeTimers()
  vi.resetModules()
  uniNow = installFakeUni()
  plugin = fakePlugin()
  phone.numberPlugin.mockReturnValue(plugin)
  phone.hasFocus.mockReturnValue(true)
  phone.onResume.mockReturnValue(() => {})
  phone.simState.mockReset().mockReturnValue(5)
  phone.phoneToast.mockClear()
  getLoginAes.mockReset().mockReturnValue('plugin key')
  loginReply = { code: 200, data: member }
  uniNow.answers.request = ({ url, success }) => success({ data: url.endsWith('doLogin') ? loginReply : { code: 200, data: 'a1b2' } })
  oneClick = await import('./oneClick')
})
afterEach(() => vi.useRealTimers())

describe('preparation', () => {
  it('happens once, with the deciphered key', async () => {
    await Promise.all([oneClick.init(), oneClick.init()])
    await oneClick.init()
    expect(getLoginAes).toHaveBeenCalledWith('a1b2')
    expect(plugin.setAuthSDKInfo.mock.calls).toEqual([['plugin key']])
  })

  it.each([
    ['SDK插件未加载', () => phone.numberPlugin.mockReturnValue({})],
    ['SDK密钥解密失败', () => getLoginAes.mockReturnValue('')],
    ['当前环境不支持一键登录', () => plugin.checkEnvAvailable.mockImplementation((_, done) => done({ code: '600004' }))],
    ['请开启手机移动数据后再试（仅 WiFi 无法一键登录）', () => plugin.checkEnvAvailable.mockImplementation((_, done) => done({ code: '600007', msg: '蜂窝网络未开启' }))],
    ['网络出错', () => (uniNow.answers.request = ({ fail }) => fail())],
  ])('fails with %s and can start over', async (text, breakIt) => {
    const working = uniNow.answers.request!
    breakIt()
    await expect(oneClick.init()).rejects.toThrow(text)
    phone.numberPlugin.mockReturnValue(plugin)
    getLoginAes.mockReset().mockReturnValue('plugin key')
    plugin.checkEnvAvailable.mockImplementation((_, done) => done({ resultCode: '600000' }))
    uniNow.answers.request = working
    await oneClick.init()
  })

  it('gives up after 10 seconds, but a late success counts', async () => {
    let answerLate = (_: PluginResult) => {}
    plugin.checkEnvAvailable.mockImplementation((_, done) => void (answerLate = done))
    const failed = expect(oneClick.init()).rejects.toThrow('一键登录初始化超时')
    await wait(10_000)
    await failed
    answerLate({ code: '600000' })
    await wait()
    await oneClick.init()
    expect(plugin.checkEnvAvailable).toHaveBeenCalledTimes(1)
  })
})

describe('an attempt', () => {
  it('exchanges the token for a session', async () => {
    uni.setStorageSync('uuid', 'device-1')
    const { told, options } = outcomes()
    oneClick.start(options)
    await wait()
    report({ resultCode: '600001' })
    report({ resultCode: '600000', token: 'token-1' })
    report({ resultCode: '700000' })
    await wait()
    expect(told).toEqual(['shown', `success ${JSON.stringify(member)}`])
    expect(uniNow.calls('request').at(-1)).toMatchObject({ method: 'POST', data: { type: 12, fromWhere: 4, code: 'token-1' }, header: { fingerprint: 'device-1', fromwhere: 4 } })
    expect(plugin.quitLoginPage).toHaveBeenCalledTimes(1)
  })

  it.each([
    ['bind', { code: 500, msg: '用户名或密码错误。' }],
    ['fail 账号已停用', { code: 500, msg: '账号已停用' }],
    ['fail 一键登录失败', { code: 200, data: null }],
  ])('ends with "%s" when the service refuses the token', async (outcome, reply) => {
    loginReply = reply
    const { told, options } = outcomes()
    oneClick.start({ ...options, silent: true })
    await wait()
    report({ code: '600000', token: 'token-1' })
    await wait()
    expect(told).toEqual([outcome])
    expect(uniNow.toasts()).toEqual([])
  })

  it('ends without an outcome when the service names its hotline: a login page would cover it', async () => {
    loginReply = { code: 8001, msg: '请联系客服' }
    const { told, options } = outcomes()
    oneClick.start(options)
    await wait()
    report({ code: '600000', token: 'token-1' })
    await wait()
    expect(uniNow.calls('showModal')).toHaveLength(1)
    expect(plugin.quitLoginPage).toHaveBeenCalledTimes(1)
    expect([...told, ...uniNow.toasts()]).toEqual([])
  })

  it.each([
    ['switch', 'result', { code: 700001 }],
    ['cancel', 'result', { code: '700010' }],
    ['fail 一键登录失败', 'result', { code: '600011' }],
    ['switch', 'page', { code: '700001' }],
    ['cancel', 'third', { code: '700000' }],
  ] as const)('ends with "%s", once, on the plugin\'s %s %o', async (outcome, by, result) => {
    const { told, options } = outcomes()
    oneClick.start(options)
    await wait()
    report({ code: '700003' }, 'page')
    report({ code: '700009' }, 'third')
    report(result, by)
    report(result, by)
    await wait(20_000)
    expect(told).toEqual([outcome])
  })

  it('tells silently only what the person can mend', async () => {
    for (const msg of ['预取号失败', '移动网络未开启']) {
      oneClick.start({ silent: true })
      await wait()
      report({ code: '600012', msg })
    }
    expect(uniNow.toasts()).toEqual(['请开启手机移动数据后再试（仅 WiFi 无法一键登录）'])
  })

  it('opens a page that doesn\'t show once more, then gives up', async () => {
    const { told, options } = outcomes()
    oneClick.start(options)
    await wait(5000)
    expect(plugin.quitLoginPage).toHaveBeenCalledTimes(1)
    report({ code: '700000' })
    await wait(300)
    expect(plugin.getLoginToken).toHaveBeenCalledTimes(2)
    await wait(4999)
    expect(told).toEqual([])
    await wait(1)
    expect(told).toEqual(['fail 授权页拉起超时'])
  })

  it('asks for the terms and goes on', async () => {
    const { told, options } = outcomes()
    oneClick.start(options)
    await wait()
    report({ code: '700002', result: { isChecked: true } }, 'page')
    expect(phone.phoneToast).not.toHaveBeenCalled()
    report({ code: '700002', result: { isChecked: false } }, 'page')
    expect(phone.phoneToast).toHaveBeenCalledWith('请同意服务条款')
    expect(told).toEqual([])
  })

  it('ends when the person comes back to the app\'s own page', async () => {
    const { told, options } = outcomes()
    oneClick.start(options)
    await wait()
    report({ code: '600001' })
    phone.hasFocus.mockReturnValue(false)
    uni.$emit('appShow')
    await wait(400)
    expect(told).toEqual(['shown'])
    phone.hasFocus.mockReturnValue(true)
    uni.$emit('appShow')
    await wait(399)
    expect(told).toEqual(['shown'])
    await wait(1)
    expect(told).toEqual(['shown', 'cancel'])
  })

  it('gives way to a newer one, unless the plugin\'s page is in front', async () => {
    const first = outcomes()
    const second = outcomes()
    oneClick.start(first.options)
    await wait()
    const [, , reportToFirst] = plugin.getLoginToken.mock.lastCall!
    phone.hasFocus.mockReturnValue(false)
    oneClick.start(second.options)
    await wait()
    expect(plugin.getLoginToken).toHaveBeenCalledTimes(1)
    phone.hasFocus.mockReturnValue(true)
    oneClick.start(second.options)
    await wait()
    reportToFirst({ code: '700000' })
    report({ code: '700000' })
    expect([first.told, second.told]).toEqual([[], ['cancel']])
  })

  it('never opens the plugin\'s page after it was ended', async () => {
    oneClick.start()
    oneClick.quit()
    await wait(10_000)
    expect(plugin.getLoginToken).not.toHaveBeenCalled()
  })
})

describe('one-click login is offered', () => {
  it.each([
    ['with a SIM card in the second slot', 'android', [0, 1, 5], true],
    ['not without a SIM card', 'android', [1, 1, 1], false],
    ['on any iPhone', 'ios', [1, 1, 1], true],
  ])('%s', (_, platform, states, offered) => {
    uniNow.answers.getDeviceInfo = () => ({ platform })
    phone.simState.mockImplementation((slot = -1) => states[slot + 1])
    expect(oneClick.canLaunchAuth()).toBe(offered)
  })

  it('when the SIM check fails', () => {
    uniNow.answers.getDeviceInfo = () => ({ platform: 'android' })
    phone.simState.mockImplementation(() => { throw new Error('no permission') })
    expect(oneClick.canLaunchAuth()).toBe(true)
  })

  it('never without the plugin', () => {
    phone.numberPlugin.mockReturnValue(undefined)
    expect(oneClick.canLaunchAuth()).toBe(false)
  })
})
