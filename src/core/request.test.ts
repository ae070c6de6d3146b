import { beforeEach, describe, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'

vi.mock('@/platform/registry', () => ({ isTab: () => false, isRegistered: () => true, windowTitle: () => '' }))
const requireLogin = vi.hoisted(() => vi.fn())
vi.mock('./session', async original => ({ ...await original<object>(), requireLogin }))

const opened = vi.hoisted(() => [] as string[])
vi.mock('./route', () => ({
  openPage: (route: string, query = {}) => opened.push(`${route} ${JSON.stringify(query)}`),
  replacePage: (route: string, query = {}) => opened.push(`replace ${route} ${JSON.stringify(query)}`),
}))

describe('what a client makes of a reply code', async () => {
  installFakeUni()
  const { answer } = await import('./request')
  beforeEach(() => {
    installFakeUni()
    opened.length = 0
    requireLogin.mockClear()
  })
  const outcome = (client: Parameters<typeof answer>[0], reply: object, sent?: object) => {
    try {
      return answer(client, reply as any, sent)
    }
    catch (error) {
      return `failure: ${(error as Error).message}`
    }
  }

  it.each([
    ['requestNew', { code: 200, data: [1] }, [1]],
    ['requestNew', { code: 8002, msg: 'x' }, 8002],
    ['requestNew', { code: 500, msg: '库存不足' }, 'failure: 库存不足'],
    ['requestNew', { code: 3013, msg: '请稍后再试' }, 'failure: 请稍后再试'],
    ['requestData', { code: 8002, msg: '无权限' }, 'failure: 无权限'],
    ['requestData', { code: 8001, msg: '无权限' }, 'failure: 无权限'],
    ['helpersNew', { code: 3, msg: '请验证' }, 'failure: 请验证'],
    ['helpersData', { code: 8011, msg: '已过期' }, 'failure: 已过期'],
    ['requestNew', {}, 'failure: '],
    ['requestNew', { code: 500, msg: null }, 'failure: '],
  ] as const)('%s, %j', (client, reply, expected) => {
    expect(outcome(client, reply)).toEqual(expected)
    expect(opened).toEqual([])
    expect(requireLogin).not.toHaveBeenCalled()
  })

  it.each([
    ['requestNew', { code: 3013, msg: '' }, {}, 'packageUser/verifycode/verifycode {"code":3013}'],
    ['helpersNew', { code: 3013, msg: '请验证' }, {}, 'packageUser/loginverifycode/loginverifycode {}'],
    ['requestNew', { code: 4007, msg: '' }, { openid: 'o-1' }, 'replace packageUser/loginPage/index {"unionid":"o-1"}'],
    ['requestNew', { code: 4007, msg: '', data: { openid: 'o-2' } }, { code: 'x' }, 'replace packageUser/loginPage/index {"unionid":"o-2"}'],
    // No id was sent: none may be made up, or a stranger's account could be bound.
    ['requestNew', { code: 4007, msg: '' }, {}, 'replace packageUser/loginPage/index {"loginway":"wx"}'],
  ] as const)('%s leads on from %j', (client, reply, sent, page) => {
    expect(outcome(client, reply, sent)).toBe('failure: ')
    expect(opened).toEqual([page])
  })

  it('asks for a login where the session has lapsed', () => {
    const told = (['requestNew', 'requestData', 'helpersNew'] as const).map(client => outcome(client, { code: 8011, msg: '' }))
    expect(told).toEqual(['failure: ', 'failure: ', 'failure: 请先登录'])
    expect(requireLogin).toHaveBeenCalledTimes(3)
  })
})

it.each([
  [502, '<h1>502 Bad Gateway</h1>', '网络出错'],
  [404, { status: 404, error: 'Not Found' }, '网络出错'],
  [500, { code: 500, msg: '库存不足' }, { code: 500, msg: '库存不足' }],
  [400, { success: '0' }, { success: '0' }],
  [200, '合同', '合同'],
  [200, { data: [null, { names: ['PP', null], stores: [null, '1号仓'], table: [['PP', null, 7]] }] }, { data: [{ names: ['PP'], stores: ['1号仓'], table: [['PP', null, 7]] }] }],
])('with status %i, %j ends as %j', async (statusCode, data, expected) => {
  installFakeUni()
  const { send } = await import('./request')
  ;(uni as any).request = ({ success }: { success: (reply: object) => void }) => success({ statusCode, data })
  expect(await send('/x', {}, 'GET', {}).catch(({ message }) => message)).toEqual(expected)
})

it.each([
  [{ success: '1', data: [] }, []],
  [{ success: '0', data: [{ id: 1 }] }, [{ id: 1 }]],
  [{ success: '0', desc: '系统维护中', data: [] }, '系统维护中'],
  [{ success: '-1', desc: '登录过期' }, '登录过期'],
  [{ code: 200, data: null }, null],
  [{ code: 500, msg: '系统维护中', data: { at: 1 } }, '系统维护中'],
  [{ data: { list: [] } }, { list: [] }],
  [null, ''],
])('of the reply %j, %j counts', async (reply, expected) => {
  const { dataOf } = await import('./request')
  const outcome = () => {
    try {
      return dataOf(reply)
    }
    catch (error) {
      return (error as Error).message
    }
  }
  expect(outcome()).toEqual(expected)
})
