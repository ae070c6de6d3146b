import { product } from '@/utils/decimals'

/** A distance as text, in metres if it is less than a kilometre; empty when it isn't known. */
export function distanceText(kilometres?: number | string | null) {
  if (kilometres == null || kilometres === '' || Number.isNaN(Number(kilometres))) return ''
  return Number(kilometres) < 1 ? `${product(kilometres, 1000)}m` : `${Number(kilometres)}km`
}
