import { beforeEach, describe, expect, it } from 'vitest'
import { installFakeUni } from '../../../test/fakeUni'
import { letterPicker } from './letterPickers'
import { namePickers } from './namePickers'

let fake: ReturnType<typeof installFakeUni>
beforeEach(() => {
  fake = installFakeUni()
})

describe('what a pick writes into the form', () => {
  const row = { id: 7, name: '甲' }
  it.each([
    ['a certification class, emptying its sub-class', namePickers[902], { id: '0' }, { one_id: 7, one_name: '甲', two_id: -1, two_name: '' }],
    ['a certification sub-class', namePickers[902], { id: '5' }, { two_id: 7, two_name: '甲' }],
    ['a property class, which the datasheet form must notice', letterPicker({ type: '200' }), {}, { wxKind: '甲', wxKindId: 7, changeValue: true }],
    ['a test item', letterPicker({ type: '201' }), {}, { wxTest: '甲', wxTestId: 7, changeValue: false }],
  ])('%s', (_, picker, asked, fields) => expect(picker!.fields(row, asked)).toEqual(fields))
})

it('asks for recycled models with the producer as the user', async () => {
  fake.answers.request = ({ success }) => success({ data: { success: '1', data: null } })
  uni.setStorageSync('uid', 102)
  expect(await namePickers[949]!.rows({ pm_id: '30', zz_id: '201' })).toEqual([])
  expect(fake.calls('request')[0].data).toMatchObject({ type: 949, pm_id: '30', zz_id: '201', user_id: '201' })
})

it('a lapsed login ends the session and is told', async () => {
  fake.answers.request = ({ success }) => success({ data: { success: '-1' } })
  uni.setStorageSync('sessionid', 'old')
  await expect(namePickers[948]!.rows({ pm_id: '30' })).rejects.toThrow()
  expect(fake.toasts()).toEqual(['登录过期'])
  expect(uni.getStorageSync('sessionid')).toBe('')
})

it.each([
  ['a list', [{ id: 1, name: ' PP ' }, { id: 2, name: 66 }], ['PP', '66']],
  ['rows without a name', [null, 'PP', { id: 1 }, { id: 2, name: null }, { id: 3, name: 'ABS' }], ['ABS']],
  ['nothing', null, []],
  ['another record', { id: 1 }, []],
  ['a web page', '<html>', []],
])('offers what bears a name in %s', async (_, data, names) => {
  fake.answers.request = ({ success }) => success({ data: { code: 200, success: '1', data } })
  for (const picker of [letterPicker({ type: '118' }), namePickers[912], namePickers[714]]) {
    expect((await picker!.rows({ pm_id: 30 })).map(({ name }) => name.trim())).toEqual(names)
  }
})
