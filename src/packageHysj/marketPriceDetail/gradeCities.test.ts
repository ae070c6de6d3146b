import { expect, it, vi } from 'vitest'
import { installFakeUni } from '../../../test/fakeUni'
import { askCities, knownCities } from './gradeCities'

const grade = { tradeNameId: 30, modelId: 0, manufacturerId: 0, tradeName: 'PP', modelName: '', manufacturerName: '', type: 0 }

it('shares a running request, and an older answer never replaces a newer one', async () => {
  const fake = installFakeUni()
  const waiting: ((cities: unknown[]) => void)[] = []
  fake.answers.request = ({ success, complete }) => waiting.push((data) => {
    success({ statusCode: 200, data: { code: 200, data } })
    complete()
  })
  const first = askCities(grade)
  expect(askCities(grade)).toBe(first)
  const forced = askCities(grade, true)
  expect(waiting).toHaveLength(2)

  waiting[1]!([{ id: 74, name: '东莞' }, { id: '74', name: '东莞市' }, { id: '', name: '无' }, { id: 9, name: '' }])
  expect(await forced).toEqual([{ id: '74', name: '东莞' }])
  waiting[0]!([{ id: 1, name: '上海' }])
  expect(await first).toEqual([{ id: '74', name: '东莞' }])

  vi.useFakeTimers({ now: Date.now() + 179_000 })
  expect(knownCities(grade)).toHaveLength(1)
  vi.setSystemTime(Date.now() + 2_000)
  expect(knownCities(grade)).toBeUndefined()
  vi.useRealTimers()
})
