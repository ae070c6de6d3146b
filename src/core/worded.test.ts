import { expect, it } from 'vitest'
import { worded } from './worded'

it.each([
  ['阻燃', 0, '删除"阻燃"(0)吗'],
  [null, undefined, '删除吗'],
  ['', '', '删除吗'],
  ['""', null, '删除""""吗'],
])('names %j and %j where they are known', (name, count, text) => {
  expect(worded`删除"${name}"(${count})吗`).toBe(text)
})
