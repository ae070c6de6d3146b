import { expect, it } from 'vitest'
import { monthsOf } from './months'

const row = (yearMonth: string, locked?: boolean, lockedText?: string) => ({ yearMonth, locked, lockedText })
const rows = [row('2025-01'), row('2025-03'), row('2025-02', true, '会员可见')]
const locks = (reply: Parameters<typeof monthsOf>[0], isVisitor: boolean) => monthsOf(reply, isVisitor).map(({ month, lock }) => [month, lock])

it.each([
  ['a member sees what isn’t locked', rows, false, [['03月', undefined], ['02月', '会员可见'], ['01月', undefined]]],
  ['a visitor sees the newest month only', rows, true, [['03月', undefined], ['02月', '会员可见'], ['01月', '会员可见']]],
  ['a visitor sees all that is open to all', [row('2025-01'), row('2025-02')], true, [['02月', undefined], ['01月', undefined]]],
  ['a lock on the whole reply closes it to visitors', { list: [row('2025-01'), row('2025-02')], locked: true }, true, [['02月', undefined], ['01月', '登录可见']]],
  ['and leaves it open to members', { list: [row('2025-01')], locked: true }, false, [['01月', undefined]]],
  ['nothing came', null, true, []],
])('%s', (_, reply, isVisitor, expected) => {
  expect(locks(reply, isVisitor)).toEqual(expected)
})
