import { beforeEach, describe, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../../test/fakeUni'
import { TakenElsewhere } from '@/core/failure'
import { useSeries } from './useSeries'

vi.mock('@dcloudio/uni-app', () => ({ onUnload: () => {} }))

describe('a series that may be withheld', () => {
  const waiting: { done: (data: string) => void, fail: (error: object) => void }[] = []
  const openPermission = vi.fn()
  let choice: { city: string, range: number }
  let fake: ReturnType<typeof installFakeUni>
  const make = () => useSeries({ choice, send: () => new Promise<string>((done, fail) => waiting.push({ done, fail })), keep: 2, openPermission })
  beforeEach(() => {
    fake = installFakeUni()
    waiting.length = 0
    choice = { city: 'A', range: 1 }
  })
  const settled = () => new Promise(done => setTimeout(done))

  it('never shows what was chosen before', async () => {
    const series = make()
    series.fetch()
    choice.city = 'B'
    series.fetch()
    waiting[1]!.done('b')
    await settled()
    waiting[0]!.done('a')
    await settled()
    expect(series).toMatchObject({ data: 'b', loading: false })

    choice.city = 'C'
    series.fetch()
    expect(series).toMatchObject({ data: 'b', outdated: true })
    // Back to what is kept, while that request runs.
    choice.city = 'B'
    await series.fetch()
    waiting[2]!.done('c')
    await settled()
    expect(series).toMatchObject({ data: 'b', outdated: false, loading: false })

    choice.city = 'C'
    await series.fetch()
    expect(series.data, 'what came meanwhile is kept').toBe('c')
    expect(waiting).toHaveLength(3)
  })

  it('keeps no answer past a change of rights', async () => {
    const series = make()
    series.fetch()
    choice.city = 'B'
    series.onPermReload()
    waiting[0]!.done('for a guest')
    waiting[1]!.done('b')
    await settled()
    choice.city = 'A'
    series.fetch()
    waiting[2]!.done('for a member')
    await settled()
    expect(series.data).toBe('for a member')
  })

  it('offers another try to who was taken to a captcha and has declined it', async () => {
    const series = make()
    series.fetch()
    waiting[0]!.fail(new TakenElsewhere(3001))
    await settled()
    expect(series).toMatchObject({ loading: false, error: '加载失败' })
    expect(fake.toasts()).toEqual([])
  })

  it('asks once for what two choices share, and anew with everything else', async () => {
    const city = vi.fn(async (name: string) => name)
    const series = useSeries({ choice, send: ({ city: name }, once) => once(name, () => city(name)) })
    await series.fetch()
    await series.warm({ part: 2 })
    expect(city).toHaveBeenCalledTimes(1)
    await series.fetch(true)
    expect(city).toHaveBeenCalledTimes(2)
  })

  it('joins what is already on its way', async () => {
    const series = make()
    series.fetch()
    waiting[0]!.done('a')
    await settled()
    series.warm({ city: 'B' })
    choice.city = 'B'
    series.fetch()
    expect(waiting).toHaveLength(2)
    series.fetch(true)
    waiting[2]!.done('new')
    await settled()
    waiting[1]!.done('old')
    await settled()
    expect(series.data).toBe('new')
    await series.fetch()
    expect(series.data, 'the older answer isn\'t kept').toBe('new')
  })

  it('shows the failure where other parts show the same choice', async () => {
    const series = useSeries({ choice: () => choice, send: () => new Promise<string>((done, fail) => waiting.push({ done, fail })), openPermission })
    series.fetch()
    waiting[0]!.done('a')
    await settled()
    series.fetch(true)
    waiting[1]!.fail({ code: 500, message: '服务繁忙' })
    await settled()
    expect(series).toMatchObject({ data: 'a', error: '服务繁忙' })
    choice.city = 'B'
    series.fetch()
    waiting[2]!.fail({ code: 8001, message: '仅限会员' })
    await settled()
    expect(series).toMatchObject({ data: undefined, locked: true, outdated: false })
    expect(choice.city).toBe('B')
    expect(openPermission).toHaveBeenLastCalledWith(8001, { city: 'B', range: 1 })
  })

  it.each([
    [{ code: '8011' }, { loginData: true, data: undefined }, 'B', 0, []],
    [{ code: 8001, message: '仅限会员' }, { loginData: false, data: 'a' }, 'A', 1, []],
    [{ code: 500, message: '服务繁忙' }, { data: 'a' }, 'A', 0, ['服务繁忙']],
    [{ message: '请先登录' }, { data: 'a' }, 'A', 0, ['请先登录']],
    [{ errMsg: 'request:fail' }, { data: 'a' }, 'A', 0, ['加载失败']],
  ])('answers %j', async (failure, state, city, gates, toasts) => {
    openPermission.mockClear()
    const series = make()
    series.fetch()
    waiting[0]!.done('a')
    await settled()
    choice.city = 'B'
    series.fetch()
    waiting[1]!.fail(failure)
    await settled()
    expect(series).toMatchObject({ ...state, loading: false, outdated: false })
    expect(choice.city, 'the choice fits what is shown').toBe(city)
    expect(openPermission).toHaveBeenCalledTimes(gates)
    expect(fake.toasts()).toEqual(toasts)
  })
})
