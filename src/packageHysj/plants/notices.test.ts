import { expect, it } from 'vitest'
import { namesOf, noticeText } from './notices'

it.each([
  ['停车检修', 45, '停车检修；最新产能45万吨/年'],
  ['停车检修', '12.50', '停车检修；最新产能12.5万吨/年'],
  ['停车检修', 0, '停车检修'],
  ['扩建后最新产能60万吨', 60, '扩建后最新产能60万吨'],
  [null, 45, '最新产能45万吨/年'],
  [' ', '不详', ''],
])('tells of %s and a capacity of %s', (equipmentStatus, capacity, text) => {
  expect(noticeText({ equipmentStatus, capacity })).toBe(text)
})

it('offers each name once and no sums or scraps', () => {
  expect(namesOf(['PP', { name: ' ABS ' }, { label: 'PC' }, '合计', '、PE', '，', 'PP', null, ''])).toEqual(['PP', 'ABS', 'PC'])
})
