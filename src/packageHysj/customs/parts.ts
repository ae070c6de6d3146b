import { fmtFixed, fmtNum, toNumber } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'
import type { CustomsPart } from '../api/customs'
import { metrics } from './customs'

interface Part {
  name: string
  value: number
  /** The share of the whole; null if the server doesn't send it. */
  percent: number | null
  /** Dollars a tonne. */
  average?: CustomsPart['averagePrice']
}

const others = '其他'
const sum = (values: number[]) => values.reduce((sum, value) => sum + value, 0)

/** The parts of a whole by their size; what the server calls 其他 comes last. */
export function ranked(parts: readonly CustomsPart[] | null | undefined, metric = 0) {
  const read = recordsOf<CustomsPart>(parts).map((part): Part => ({
    name: part.typeName || '--',
    value: toNumber(part[metrics[metric]!]) ?? 0,
    percent: toNumber(part.proportion),
    average: part.averagePrice,
  }))
  return [...read.filter(({ name }) => name !== others).sort((a, b) => b.value - a.value), ...read.filter(({ name }) => name === others)]
}

/** The five largest parts, and the sum of all smaller ones as 其他. */
export function folded(parts: readonly Part[]) {
  if (parts.filter(({ name }) => name !== others).length <= 5) return parts
  const small = parts.slice(5)
  const percents = small.flatMap(({ percent }) => percent ?? [])
  return [...parts.slice(0, 5), {
    name: others,
    value: sum(small.map(({ value }) => value)),
    percent: percents.length === small.length ? sum(percents) : null,
  }]
}

const chips = ['#f4b4b8', '#f3c97a', '#c9ae86', '#d4edf8', '#e3f3fb']
const lastChip = '#eef6fb'

/** The parts as bars, and as rows of a table that leaves none out. */
export function structureOf(items: readonly CustomsPart[] | null | undefined, metric = 0) {
  const parts = ranked(items, metric)
  const whole = sum(parts.map(({ value }) => value))
  const line = ({ name, value, percent }: Part, at: number) => ({
    rank: name === others ? '' : String(at + 1),
    name,
    share: `${(percent ?? (whole && value / whole * 100)).toFixed(2)}%`,
  })
  const bars = folded(parts)
  const largest = Math.max(...bars.map(({ value }) => value))
  return {
    bars: bars.map((part, at) => ({
      ...line(part, at),
      chip: part.name === others ? lastChip : chips[at],
      width: part.value > 0 ? Math.max(6, Math.round(part.value / largest * 100)) : 0,
    })),
    rows: parts.map((part, at) => ({ ...line(part, at), value: fmtNum(part.value), average: fmtFixed(part.average) })),
  }
}
