import { thousands } from '@/core/thousands'

/** A number as it was sent, with a comma between groups of three digits; no text for nothing and 0. `fmtInt` rounds, `fmtNum` keeps two decimals. */
export function format(value?: number | string | null) {
  if (!value || Number.isNaN(Number(value))) return ''
  const [whole = '', ...decimals] = String(value).split('.')
  return [thousands(whole), ...decimals].join('.')
}
