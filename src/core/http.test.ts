import { beforeEach, describe, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'

vi.mock('@/platform/registry', () => ({ isTab: () => false, isRegistered: () => true, windowTitle: () => '' }))
const requireLogin = vi.hoisted(() => vi.fn())
vi.mock('./session', async original => ({ ...await original<object>(), requireLogin }))

interface Sent {
  url: string
  method: string
  header: Record<string, string>
  success: (reply: object) => void
  fail: (lost: object) => void
  complete: () => void
}

describe('the http client', async () => {
  installFakeUni()
  const { HttpClient } = await import('./http')
  let sent: Sent[]
  beforeEach(() => {
    installFakeUni()
    sent = []
    ;(uni as any).request = (request: Sent) => sent.push(request)
    requireLogin.mockClear()
  })
  const reply = (data: unknown, statusCode = 200, request = sent.at(-1)!) => {
    request.success({ data, statusCode })
    request.complete()
  }

  it('refuses the same write while it is on its way, and takes it again afterwards', async () => {
    const http = new HttpClient()
    const first = http.post('/orders', { id: 1 })
    await expect(http.post('/orders', { id: 1 })).rejects.toThrow('请求已存在，请勿重复提交')
    http.post('/orders', { id: 1 }, { dedupe: false })
    http.post('/orders', { id: 2 })
    http.get('/orders', { id: 1 })
    http.get('/orders', { id: 1 })
    expect(sent).toHaveLength(5)
    reply({ code: 200, data: 'ok' }, 200, sent[0])
    expect(await first).toBe('ok')
    http.post('/orders', { id: 1 })
    expect(sent).toHaveLength(6)
  })

  it.each([
    [{ code: 8011, msg: '请先登录' }, 200, { message: '请先登录', code: 8011 }],
    [{ code: '8002', msg: '仅限会员', data: 7 }, 200, { message: '仅限会员', code: 8002, data: 7 }],
    [{ message: '出错了', msg: '别的' }, 500, { message: '出错了', statusCode: 500 }],
    ['<html>', 502, { message: '<html>', statusCode: 502 }],
    [{ code: 500 }, 200, { message: '请求失败' }],
  ])('fails with what the server said: %j', async (body, status, expected) => {
    const asked = new HttpClient().get('/x', {}, { skipAuthModal: true })
    reply(body, status)
    await expect(asked).rejects.toMatchObject(expected)
    expect(requireLogin).not.toHaveBeenCalled()
  })

  it('asks for a login unless the caller does', async () => {
    const asked = new HttpClient().get('/x')
    reply({ code: 3003, msg: '' })
    await expect(asked).rejects.toMatchObject({ code: 3003 })
    expect(requireLogin).toHaveBeenCalledOnce()
  })

  it('lets a late reply to a former member not end the present session', async () => {
    uni.setStorageSync('sessionid', 'former')
    const asked = new HttpClient().get('/x')
    uni.setStorageSync('sessionid', 'present')
    reply({ code: 8011, msg: '请先登录' })
    await expect(asked).rejects.toMatchObject({ message: '' })
    expect(requireLogin).not.toHaveBeenCalled()
  })

  it('frees a write that timed out', async () => {
    const http = new HttpClient()
    const asked = http.put('/x', {})
    sent[0]!.fail({ errMsg: 'request:fail timeout' })
    sent[0]!.complete()
    await expect(asked).rejects.toMatchObject({ message: '请求超时' })
    http.put('/x', {})
    expect(sent).toHaveLength(2)
  })
})
