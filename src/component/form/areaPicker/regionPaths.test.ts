import { expect, it } from 'vitest'
import { pathsWith, regionPath, selectionOf } from './regionPaths'

const tree = [
  { id: 1, name: '广东省', children: [{ id: 2, name: '东莞市', children: [] }, { id: 3, name: '广州市', children: [{ id: 4, name: '天河区' }, { id: 5, name: '越秀区' }] }] },
  { id: 6, name: '台湾省' },
]
const names = (path: { name: string }[]) => path.map(({ name }) => name).join('/')

it('finds the way to a region, and every way that a word is on', () => {
  expect(names(regionPath(5, tree))).toBe('广东省/广州市/越秀区')
  expect(regionPath(9, tree)).toEqual([])
  expect(pathsWith('广州', tree).map(names)).toEqual(['广东省/广州市/天河区', '广东省/广州市/越秀区'])
  expect(pathsWith('省', tree, 2).map(names)).toEqual(['广东省/东莞市', '广东省/广州市/天河区'])
})

it('leaves empty what a short way lacks', () => {
  expect(selectionOf(regionPath(2, tree))).toEqual({ provinceId: 1, provinceName: '广东省', cityId: 2, cityName: '东莞市', areaId: 0, areaName: '', location: '广东省 东莞市' })
})
