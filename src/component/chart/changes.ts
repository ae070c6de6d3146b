// @unocss-include: class names stand here.
import { fmtInt, fmtNum, toNumber } from '@/utils/numberFormat'

export type Direction = 'up' | 'down' | ''
export const direction = (change: number): Direction => change > 0 ? 'up' : change < 0 ? 'down' : ''
/** The class for the colour of a text. */
export const tones: Record<Direction, string> = { 'up': 'text-up', 'down': 'text-down', '': '' }
/** The class for the background of a figure. */
export const tints: Record<Direction, string> = { 'up': 'bg-up/8', 'down': 'bg-down/8', '': 'bg-page' }
export const arrows: Record<Direction, string> = { 'up': '↑', 'down': '↓', '': '—' }

/** Writes a change as a whole number without its sign, for figures with an arrow in front. */
export const unsigned = (change: number) => fmtInt(Math.abs(change))

export const signed = (change: number, text: string) => (change > 0 ? '+' : change < 0 ? '-' : '') + text

/** +1.50%, -0.35%, 0.00% */
export function percentText(change: number, base?: number) {
  const percent = base ? change / base * 100 : 0
  return `${signed(percent, Math.abs(percent).toFixed(2))}%`
}

/** The signs in front of a rise and of a fall. */
export const marks = { signs: ['+', '-'], spacedSigns: ['+ ', '- '], arrows: ['↑', '↓'], spacedArrows: ['↑ ', '↓ '] } as const

/** Writes a change for tables: +1,200 or -35, 0, or "--" if it isn't known. */
export function changeText(value: unknown, [rise, fall]: readonly [string, string] = marks.signs, format: (value: number) => string = fmtNum) {
  const change = toNumber(value)
  if (!change) return change === null ? '--' : '0'
  return (change > 0 ? rise : fall) + format(Math.abs(change))
}

/** Writes a change that is already a percentage: +1.50%, 0%, or "--" if it isn't known. */
export const percentChange = (value: unknown, zero = '0%') =>
  toNumber(value) === 0 ? zero : changeText(value, marks.signs, change => `${change.toFixed(2)}%`)
