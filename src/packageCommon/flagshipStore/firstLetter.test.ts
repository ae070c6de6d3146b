import { expect, it } from 'vitest'
import { getFirstLetter, letterGroups } from './firstLetter'

it.each([
  ['#', ['', '3D', '一', '丁', '龥', null]],
  ['Q', ['七', '万']],
  ['J', ['丫']],
  ['A', ['阿', 'abs']],
  ['B', ['聚丙烯', '改性PP', '尼龙']],
  ['C', ['鹅']],
  ['G', ['鹆']],
  ['P', ['龤', 'PP']],
])('files under %s: %s', (letter, names) => {
  expect(names.map(getFirstLetter)).toEqual(names.map(() => letter))
})

it('puts what begins with no letter first', () => {
  const groups = letterGroups([{ name: 'ABS' }, { name: '3D打印料' }, { name: '聚丙烯' }])
  expect(groups.map(({ letter, records }) => letter + records[0]!.name)).toEqual(['#3D打印料', 'AABS', 'B聚丙烯'])
})
