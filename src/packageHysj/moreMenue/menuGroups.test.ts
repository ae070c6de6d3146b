import { expect, it } from 'vitest'
import { buildMenuGroups } from './menuGroups'

const shown = (menu: Parameters<typeof buildMenuGroups>[0]) => buildMenuGroups(menu)
  .map(({ label, children }) => [label, ...children.map(({ label }) => label)])

it('shows the functions of a menu under its top nodes', () => {
  const deep = { name: '价格', children: [{ name: '国内', children: [{ name: '参考价' }, { name: '出厂价' }] }, { name: '单体' }] }
  const nameless = { children: [{ name: '没有人看见' }] }
  expect(shown([deep, nameless, null, { name: '原油', children: [nameless] }])).toEqual([['价格', '参考价', '出厂价', '单体'], ['原油', '原油']])
  expect(shown([{ name: '参考价' }, { name: '出厂价', children: [] }])).toEqual([['全部', '参考价', '出厂价']])
  expect(shown([{}])).toEqual([])
})
