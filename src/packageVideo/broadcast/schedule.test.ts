import { expect, it } from 'vitest'
import { stageOf, timeUntil } from './schedule'

const at = (text: string) => new Date(`${text}+08:00`).getTime()
const [start, end] = ['2026-05-03 14:30:00', '2026-05-03 16:00']

it.each([
  ['2026-05-03T14:29:59', 'ahead'],
  ['2026-05-03T14:30:00', 'running'],
  ['2026-05-03T15:59:59', 'running'],
  ['2026-05-03T16:00:00', 'over'],
])('at %s a broadcast is %s', (now, stage) => expect(stageOf(start, end, at(now))).toBe(stage))

it('a broadcast without readable times can be watched', () => expect(stageOf('', '')).toBe('running'))

it.each([
  ['2025-12-31T14:30:00', ['123', '00', '00']],
  ['2026-05-02T13:25:30', ['01', '01', '04']],
  ['2026-05-03T14:29:30', ['00', '00', '00']],
  ['2026-05-03T14:30:01', undefined],
])('the time left at %s', (now, left) => expect(timeUntil(start, at(now))).toEqual(left))
