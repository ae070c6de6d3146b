import { expect, it } from 'vitest'
import { getPinyinFirstLetter, groupByFirstLetter } from './pinyin'

it.each([
  [' abs', 'A'], ['3M', '#'], ['', '#'], [undefined, '#'], ['（进口）', '#'], ['😀', '#'],
  ['重庆', 'C'], ['长沙', 'C'], ['厦门', 'X'], ['单县', 'S'], ['番禺', 'P'], ['曾氏', 'Z'], ['弹性体', 'T'], ['乐天化学', 'L'], ['一', 'Y'], ['齐鲁', 'Q'],
])('files %j under %s', (name, letter) => {
  expect(getPinyinFirstLetter(name)).toBe(letter)
})

it('groups from A to Z with the rest at the end, each in its order', () => {
  const [zhong, abs, three, an] = [{ name: '中石化' }, { name: 'ABS' }, { name: '3M' }, { name: '安庆' }]
  expect(groupByFirstLetter([zhong, abs, three, an])).toEqual([
    { index: 'A', children: [abs, an] }, { index: 'Z', children: [zhong] }, { index: '#', children: [three] },
  ])
})
