import { expect, it, vi } from 'vitest'
import { write } from './page'

vi.mock('@dcloudio/uni-app', () => ({ onLoad: () => {}, onShow: () => {} }))
vi.mock('./usage', () => ({ statistics: () => {} }))

const secondOnly = (value: string) => Object.assign(Array(2), { 1: value })

it.each([
  // The last key alone decides that the missing levels are lists.
  [{}, { 'form.items[1]': 'x' }, { form: Object.assign([], { items: secondOnly('x') }) }],
  [{}, { 'form.name': 'x' }, { form: { name: 'x' } }],
  [{ list: [{ name: 'a' }, { name: 'b' }] }, { 'list[1].name': 'c', 'reload': true }, { list: [{ name: 'a' }, { name: 'c' }], reload: true }],
])('writes into %j by path', (state, changes, expected) => {
  write(state, changes)
  expect(state).toEqual(expected)
})
