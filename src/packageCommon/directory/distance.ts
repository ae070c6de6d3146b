import { product } from '@/utils/decimals'

/** How far away something is that lies so many kilometres off; nothing where that isn't known. */
export function distanceText(kilometres?: number | string | null) {
  if (kilometres == null || kilometres === '' || Number.isNaN(Number(kilometres))) return ''
  return Number(kilometres) < 1 ? `${product(kilometres, 1000)}m` : `${Number(kilometres)}km`
}
