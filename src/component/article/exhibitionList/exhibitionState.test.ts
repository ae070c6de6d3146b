import { expect, it } from 'vitest'
import { getTypeText, stateOf } from './exhibitionState'

it.each([
  [3, '2024-05-10', '距开展还有3天'],
  [0, '2024-05-05', '进行中'],
  [-2, '2024-05-06', '进行中'],
  [-9, '2024-05-04', '已结束'],
])('%i days to go, over on %s: %s', (countDown, endTime, text) => expect(stateOf({ countDown, endTime }, '2024-05-05').text).toBe(text))

it('names the kinds by the code of the card, which isn\'t that of the filter', () => {
  expect([0, '1', 2, 3, null].map(getTypeText)).toEqual(['线上会议', '线下会议', '线下会展', '未知类型', '未知类型'])
})
