import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'

const oneClick = vi.hoisted(() => ({ canLaunchAuth: vi.fn(), start: vi.fn(), quit: vi.fn(), init: vi.fn(async () => {}), hasSimCard: vi.fn() }))
vi.mock('./oneClick', () => oneClick)
vi.mock('./page', () => ({ fieldsOf: (vm?: { fields: object }) => vm?.fields }))

const loginPage = 'packageUser/loginPage/index'
const member = { id: 7, authorization: 'session-7', username: '' } as import('./session').LoginResult
let uniNow: ReturnType<typeof installFakeUni>
let guard: typeof import('./loginHelper')

function aPage(route: string, fields: Record<string, unknown> = {}) {
  return { route, $vm: { fields, setData: (changes: object) => void Object.assign(fields, changes) } }
}
const opened = (way = 'navigateTo') => uniNow.calls(way).map(({ url }) => url)

beforeEach(async () => {
  vi.useFakeTimers()
  vi.resetModules()
  uniNow = installFakeUni()
  uniNow.pages.push(aPage('pages/index/index'))
  uniNow.routes.push(...['/packageUser/setting/setting', '/packageUser/contactadd/contactadd', `/${loginPage}`].map(path => ({ path, meta: {} })), { path: '/pages/userCenter/index', meta: { isTabBar: true } })
  uniNow.answers.navigateTo = ({ url, complete }) => {
    uniNow.pages.push(aPage(url.slice(1).split('?')[0]))
    complete?.()
  }
  uniNow.answers.navigateBack = ({ complete }) => {
    uniNow.pages.pop()
    complete()
  }
  oneClick.canLaunchAuth.mockReset().mockReturnValue(false)
  oneClick.start.mockReset()
  guard = await import('./loginHelper')
})
afterEach(() => vi.useRealTimers())

describe('after the login on the login page', () => {
  it('the tapped action runs on the page below, which reloads', async () => {
    const run = vi.fn()
    guard.afterLogin(run)
    expect(opened()).toEqual([`/${loginPage}`])
    guard.applyLoginResult(member)
    expect(guard.resumePendingAction()).toBe(true)
    await vi.advanceTimersByTimeAsync(200)
    expect(run).toHaveBeenCalledOnce()
    expect(uniNow.pages).toMatchObject([{ route: 'pages/index/index', $vm: { fields: { reload: true, isLogin: true } } }])
    expect(guard.resumePendingAction()).toBe(false)
  })

  it.each([
    ['/packageUser/setting/setting?a=1', 'redirectTo', '/packageUser/setting/setting?a=1'],
    ['/pages/userCenter/index?a=1', 'switchTab', '/pages/userCenter/index'],
  ])('%s takes its place', async (url, way, address) => {
    guard.goLogin(url)
    guard.resumePendingAction()
    await vi.advanceTimersByTimeAsync(200)
    expect(opened(way)).toEqual([address])
  })

  it('an action is forgotten after ten minutes', () => {
    const waiting = (time: number) => {
      guard.setPendingAction(() => {})
      vi.advanceTimersByTime(time)
      return guard.resumePendingAction()
    }
    expect([waiting(600_000), waiting(600_001)]).toEqual([true, false])
  })
})

describe('the pending action', () => {
  it.each([
    ['../contactadd/contactadd', '/packageUser/contactadd/contactadd'],
    ['/packageUser/loginPage/index', undefined],
    ['https://example.com/', undefined],
    ['/no/such/page', undefined],
  ])('of the route %s is %s', async (url, address) => {
    uniNow.pages.push(aPage('packageUser/contactmgr/contactmgr'))
    guard.setPendingAction({ url })
    expect(guard.resumePendingAction()).toBe(Boolean(address))
    await vi.advanceTimersByTimeAsync(200)
    expect(opened()).toEqual(address ? [address] : [])
  })
})

it('opens one login page for requests that fail together', () => {
  uniNow.answers.navigateTo = () => {}
  guard.requireLogin()
  guard.requireLogin()
  expect(opened()).toHaveLength(1)
})

describe('a navigation to the login page', () => {
  const redirect = encodeURIComponent('/packageUser/setting/setting')
  it.each([
    [true, `/${loginPage}?redirect=${redirect}`, false],
    [true, `/${loginPage}?loginway=wx`, undefined],
    [true, '/packageUser/setting/setting', undefined],
    [false, `/${loginPage}?redirect=${redirect}`, undefined],
  ])('with one-click login %s: %s', (possible, url, answer) => {
    oneClick.canLaunchAuth.mockReturnValue(possible)
    expect(guard.intercept({ url })).toBe(answer)
    expect(oneClick.start).toHaveBeenCalledTimes(answer === false ? 1 : 0)
    expect(guard.resumePendingAction()).toBe(url.includes('redirect'))
  })
})

describe('one-click login', () => {
  const outcome = (name: string, detail?: unknown) => oneClick.start.mock.lastCall![0][name](detail)
  beforeEach(() => oneClick.canLaunchAuth.mockReturnValue(true))

  it('keeps the session, shows the page anew and runs the action', async () => {
    const [run, onShow] = [vi.fn(), vi.fn()]
    Object.assign(uniNow.pages[0]!.$vm!, { $: { onShow: [onShow] } })
    guard.goLogin(run)
    outcome('onSuccess', member)
    await vi.advanceTimersByTimeAsync(200)
    expect(uni.getStorageSync('sessionid')).toBe('session-7')
    expect([onShow, run].map(call => call.mock.calls.length)).toEqual([1, 1])
  })

  it.each([
    ['onNeedBind', [`/${loginPage}?loginway=oneclick`]],
    ['onFail', [`/${loginPage}`]],
    ['onSwitchLogin', [`/${loginPage}`]],
    ['onCancel', []],
  ])('%s opens %j', (name, pages) => {
    guard.goLogin(() => {})
    outcome(name)
    expect(opened()).toEqual(pages)
    expect(guard.resumePendingAction()).toBe(name !== 'onCancel')
  })
})

it.each([undefined, { id: 7 }, 7008])('a login result %j leaves no session', (result) => {
  expect(guard.applyLoginResult(result as never)).toBe(false)
  expect(uniNow.calls('setStorageSync')).toEqual([])
  expect(uniNow.toasts()).toEqual(['登录失败'])
})

it.each([
  ['the same member finds his things again', 7, 'ABS'],
  ['another finds only what is the phone\'s own', 8, ''],
])('after a session that the server has ended, %s', (_, id, follow) => {
  guard.applyLoginResult(member)
  uni.setStorageSync('nationPriceFollow', 'ABS')
  uni.setStorageSync('uuid', 'device-1')
  guard.requireLogin()
  guard.applyLoginResult({ ...member, id })
  expect(['nationPriceFollow', 'uuid', 'uid'].map(key => uni.getStorageSync(key))).toEqual([follow, 'device-1', id])
})
