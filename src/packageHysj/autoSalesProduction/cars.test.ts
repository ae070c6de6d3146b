import { expect, it } from 'vitest'
import { totalsOf } from './cars'

it('counts the months where the server tells no totals', () => {
  const rows = [{ yearMonth: '2025-01', production: 0.1, sales: '0.3' }, { yearMonth: '2025-02', production: 0.2, sales: null }]
  expect(totalsOf(rows)).toMatchObject({ months: 2, production: 0.3, sales: 0.3, difference: '0', cls: '' })
  expect(totalsOf({ list: rows, totalProduction: 120, totalSales: 125.5 })).toMatchObject({ difference: '-5.5', cls: 'down' })
})
