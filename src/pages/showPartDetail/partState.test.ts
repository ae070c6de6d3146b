import { expect, it } from 'vitest'
import { partState } from './partState'

it.each([
  [3, '倒计时3天'],
  [0, '进行中'],
  [-2, '进行中', '2024-05-09'],
  [0, '展会结束', '2024-05-10'],
])('%i days before it opens: %s', (countDown, text, today = '2024-05-06') => {
  expect(partState({ countDown, startTime: '2024-05-06', endTime: '2024-05-09' }, today).text).toBe(text)
})
