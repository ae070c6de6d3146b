import { toNumber } from '@/utils/numberFormat'

export const ORANGE = '#f5a623'
export const BLUE = '#4c84ff'
export const AXIS_LINE = '#ececec'
export const SPLIT = '#f2f4f7'
export const LABEL = '#b0b0b0'
export const POINTER = 'rgba(37,152,223,0.35)'
/** Top and bottom of the gradient under a line. */
export const AREA = ['rgba(245,166,35,0.32)', 'rgba(245,166,35,0.02)'] as const
export const BLUE_AREA = ['rgba(76,132,255,0.28)', 'rgba(76,132,255,0.02)'] as const

export interface Scale {
  min: number
  max: number
  interval: number
}

/** Scales an axis in steps of 1, 2 or 5, with some space around the data. */
export function niceScale(low: number, high: number, intervals = 4): Scale {
  const range = high - low || Math.abs(low) * 0.08 || 1
  const bottom = low - range * 0.08
  const top = high + range * 0.16
  const rawStep = (top - bottom) / intervals || 1
  const magnitude = 10 ** Math.floor(Math.log10(rawStep))
  const ratio = rawStep / magnitude
  const interval = magnitude * ([1, 2, 5].find(step => ratio <= step) ?? 10)

  const belowZero = low >= 0 && bottom < 0
  const min = belowZero ? 0 : Math.floor(bottom / interval) * interval
  const max = Math.ceil(top / interval) * interval
  return { min: tidy(min), max: tidy(max > min ? max : min + interval), interval: tidy(interval) }
}

/** 0.30000000000000004 → 0.3 */
const tidy = (value: number) => Number(value.toPrecision(12))

export function scaleOf(values?: readonly unknown[], intervals = 4) {
  let low = Infinity
  let high = -Infinity
  for (const value of values ?? []) {
    const number = toNumber(value)
    if (number === null) continue
    low = Math.min(low, number)
    high = Math.max(high, number)
  }
  return low > high ? niceScale(0, 1, intervals) : niceScale(low, high, intervals)
}

/** For counts: makes the steps at least 1. */
export const wholeSteps = ({ min, max, interval }: Scale): Scale =>
  interval < 1 ? { min: Math.floor(min), max: Math.max(Math.ceil(max), Math.floor(min) + 1), interval: 1 } : { min, max, interval }

/** 2024-05-01 → 05-01 and 2024-05 → 05, with the year in front when the list spans years. */
export function shortLabels(labels: readonly unknown[]) {
  const texts = labels.map(label => String(label ?? ''))
  const firstYear = texts[0]?.match(/^\d{4}/)?.[0]
  const spansYears = texts.length > 1 && !!firstYear && !texts[texts.length - 1]!.startsWith(firstYear)
  return texts.map((text) => {
    const date = text.match(/^\d{4}-\d{2}(-\d{2}|$)/)?.[0]
    return date ? date.slice(spansYears ? 2 : 5) : text
  })
}

/** Places the tip above and to the right of the finger, or where it still fits. */
export function tipPosition(
  [pointerX, pointerY]: [number, number], _points: unknown, _box: unknown, _rect: unknown,
  { contentSize: [width, height], viewSize: [viewWidth] }: { contentSize: [number, number], viewSize: [number, number] },
): [number, number] {
  const right = pointerX + 12
  const x = right + width > viewWidth - 6 ? pointerX - width - 12 : right
  const y = pointerY - height - 8
  return [Math.max(6, x), y < 6 ? pointerY + 16 : y]
}

/** Places the tip at the chart's top, above the finger; the chart keeps it inside. */
export const tipAbove = (
  [pointerX]: [number, number], _points: unknown, _box: unknown, _rect: unknown,
  { contentSize: [width] }: { contentSize: [number, number] },
) => [pointerX - width / 2, 0]

/** The tip for one part of a map or ring. */
export const partTip = {
  trigger: 'item',
  renderMode: 'richText',
  confine: true,
  backgroundColor: 'rgba(32,32,32,0.92)',
  borderWidth: 0,
  textStyle: { color: '#fff', fontSize: 12, lineHeight: 20 },
}
