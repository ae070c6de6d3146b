import { expect, it } from 'vitest'
import { rowsOf } from './rowsOf'

it.each([
  ['gaps', [null, { id: 1 }, '暂无'], 1],
  ['a word in place of the rows', { records: '暂无', list: [{ id: 1 }] }, 1],
  ['a record in place of the rows', { list: { 0: { id: 1 } } }, 0],
  ['a word alone', '暂无', 0],
])('%s are no rows', (_, reply, count) => {
  expect(rowsOf(reply as never)).toHaveLength(count)
})
