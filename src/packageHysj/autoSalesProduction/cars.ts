import { changeText, direction } from '@/component/chart/changes'
import { rowsOf } from '@/component/chart/rowsOf'
import { toNumber } from '@/utils/numberFormat'
import type { CarMonth, CarReply } from '../api/production'

/** The period's production and sales: the server's totals, or else the sums of its months. */
export function totalsOf(reply: CarReply | undefined) {
  const rows = rowsOf<CarMonth>(reply)
  // Rounded, since sums of decimals aren't exact: 0.1 + 0.2 gives 0.30000000000000004.
  const sum = (field: 'production' | 'sales') => Number(rows.reduce((sum, row) => sum + (toNumber(row[field]) ?? 0), 0).toFixed(4))
  const production = toNumber(reply?.totalProduction) ?? sum('production')
  const sales = toNumber(reply?.totalSales) ?? sum('sales')
  const difference = Number((production - sales).toFixed(4))
  return { months: rows.length, production, sales, difference: changeText(difference), cls: direction(difference) }
}
