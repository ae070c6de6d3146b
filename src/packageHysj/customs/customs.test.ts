import { expect, it } from 'vitest'
import { choiceFrom, isLong, monthPoints, monthRows } from './customs'
import { folded, ranked, structureOf } from './parts'

const part = (typeName: string, quantity: number | null, proportion?: number) => ({ typeName, quantity, proportion })

it('reads a shared address, also one with its months the wrong way round', () => {
  expect(choiceFrom({ customsType: '2', startTime: '2024年5月', endTime: '202403', tradeNameId: 'x' }))
    .toMatchObject({ customsType: 2, startTime: '2024-05', endTime: '2024-05', tradeNameId: 0, tradingPartnerCode: 0 })
  expect([['2021-01', '2025-01'], ['2020-12', '2025-01']].map(([startTime, endTime]) => isLong({ startTime: startTime!, endTime: endTime! }))).toEqual([false, true])
})

it('leaves months without a figure out of the line, not out of the table', () => {
  const months = [
    { dateTime: '2025-02', quantity: 90, lastMonthQuantity: 100, linkRelative: -10, yearOnYear: 5 },
    { dateTime: '2025-03', quantity: null },
    { dateTime: '2025-01', quantity: 100, price: 7 },
  ]
  expect(monthPoints(months).map(({ date, change }) => [date, change])).toEqual([['2025-01', null], ['2025-02', -10]])
  expect(monthRows(months, 0).map(({ date, value, mom, cls }) => [date, value, mom, cls.yoy])).toEqual([
    ['2025-03', '--', '--', ''],
    ['2025-02', '90', '-10.00%', 'up'],
    ['2025-01', '100', '--', ''],
  ])
})

it('puts the small parts and the server\'s own rest into one', () => {
  const parts = [part('其他', 10), ...[1, 2, 3, 4, 5, 6, 7].map(n => part(`品种${n}`, n * 10))]
  expect(folded(ranked(parts)).map(({ name, value }) => [name, value]))
    .toEqual([['品种7', 70], ['品种6', 60], ['品种5', 50], ['品种4', 40], ['品种3', 30], ['其他', 40]])
  expect(folded(ranked(parts.slice(0, 4))).map(({ name }) => name)).toEqual(['品种3', '品种2', '品种1', '其他'])
})

it('takes the shares that the server tells, and reckons the others', () => {
  const parts = [part('韩国', 600, 61), part('泰国', 200, 19), part('日本', 100, 10), part('越南', 60, 6), part('德国', 30, 3), part('印度', 9, 0.9), part('荷兰', 1, 0.1)]
  const told = structureOf(parts)
  expect(told.bars.map(({ rank, share, width }) => [rank, share, width]))
    .toEqual([['1', '61.00%', 100], ['2', '19.00%', 33], ['3', '10.00%', 17], ['4', '6.00%', 10], ['5', '3.00%', 6], ['', '1.00%', 6]])
  expect(told.rows).toHaveLength(7)
  expect(structureOf([...parts, part('其他', 0)]).bars[5]).toMatchObject({ name: '其他', share: '1.00%' })
  expect(structureOf([part('韩国', 0)]).bars).toMatchObject([{ share: '0.00%', width: 0 }])
})
