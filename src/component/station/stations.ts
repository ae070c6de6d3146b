import { product } from '@/utils/decimals'
import { containerCodes } from '../product/containers'

/** The two stations for offers abroad: `international` from China to anywhere, `vietnam` to a port there. */
export type Station = 'international' | 'vietnam'

/** The kinds of goods, by the servers' numbers. `fullName` is for questions; `contactKind` is the kind of contact that a quote names. */
export const stationKinds = {
  0: { name: '原料', fullName: '塑胶原料', path: 'rawmaterial', contactKind: 0 },
  1: { name: '改性新材料', fullName: '改性新材料', path: 'modified', contactKind: 1 },
  3: { name: '塑料助剂', fullName: '塑料助剂', path: 'adjuvant', contactKind: 3 },
  4: { name: '色母粒', fullName: '色母粒', path: 'masterbatch', contactKind: 3 },
} as const
export type StationKind = keyof typeof stationKinds

export const priceUnits = ['美元/公吨', '美元/公斤'] as const
export const priceUnit = (unit: unknown) => priceUnits[Number(unit) === 1 ? 1 : 0]

/** The international station's trade terms, with the servers' numbers. Raw material has no EXW: buyers don't pick it up in China. */
export const tradeTerms = { FOB: 1, EXW: 2, CIF: 5 } as const
export type TradeTerm = keyof typeof tradeTerms
export const termsFor = (kind: StationKind): TradeTerm[] => kind === 0 ? ['FOB', 'CIF'] : ['FOB', 'EXW', 'CIF']

/** The servers' numbers of `containerSizes` on each station. */
export const stationContainers: Record<Station, readonly number[]> = { vietnam: containerCodes, international: [20, 40, 60] }

/** The validities to choose from. `activity` is the service's switch `app_activity`; "false" takes the 14 days away. */
export const validityChoices = (activity: unknown) => [...Array.from({ length: 7 }, (_, at) => `${at + 1}天`), ...String(activity) === 'false' ? [] : ['14天']]

/** Writes a price in dollars as yuan; empty below one yuan or without a rate. */
export function yuanHint(price: number | string, rate: number | string | undefined) {
  const yuan = Math.trunc(product(price, rate ?? 0))
  return yuan > 0 ? `≈${yuan}人民币` : ''
}
