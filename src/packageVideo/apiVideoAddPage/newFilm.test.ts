import { expect, it } from 'vitest'
import { filmFault, labelOf } from './newFilm'

it.each([
  [4.96, 1, '很抱歉，视频时长不能小于5s，当前为4.9s'],
  [5, 104_857_600, ''],
  [0, 1, ''],
  [60, 104_857_601, '很抱歉，视频最大允许100M，当前为100.00M'],
])('a film of %s seconds and %s bytes', (duration, size, fault) => expect(filmFault({ duration, size })).toBe(fault))

it('names the chosen tags in the order of the list', () => {
  const tags = ['改性', '工厂', '检测'].map((name, at) => ({ name, selected: at !== 1 }))
  expect([labelOf(tags), labelOf([])]).toEqual(['@1@改性@1@检测', ''])
})
