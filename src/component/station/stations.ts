import { product } from '@/utils/decimals'
import { containerCodes } from '../product/containers'

/** Where goods are offered abroad: anywhere from a Chinese port on, or delivered to a port in Vietnam. */
export type Station = 'international' | 'vietnam'

/** What is offered there, under the servers' numbers. `fullName` stands in questions; `contactKind` says whose contact it takes. */
export const stationKinds = {
  0: { name: '原料', fullName: '塑胶原料', path: 'rawmaterial', contactKind: 0 },
  1: { name: '改性新材料', fullName: '改性新材料', path: 'modified', contactKind: 1 },
  3: { name: '塑料助剂', fullName: '塑料助剂', path: 'adjuvant', contactKind: 3 },
  4: { name: '色母粒', fullName: '色母粒', path: 'masterbatch', contactKind: 3 },
} as const
export type StationKind = keyof typeof stationKinds

export const priceUnits = ['美元/公吨', '美元/公斤'] as const
export const priceUnit = (unit: unknown) => priceUnits[Number(unit) === 1 ? 1 : 0]

/** The international station's trade terms, with the servers' numbers. Raw material isn't picked up in China. */
export const tradeTerms = { FOB: 1, EXW: 2, CIF: 5 } as const
export type TradeTerm = keyof typeof tradeTerms
export const termsFor = (kind: StationKind): TradeTerm[] => kind === 0 ? ['FOB', 'CIF'] : ['FOB', 'EXW', 'CIF']

/** The servers' numbers of `containerSizes` on each station. */
export const stationContainers: Record<Station, readonly number[]> = { vietnam: containerCodes, international: [20, 40, 60] }

/** How long a quote can stand; `activity` is the service's switch `app_activity`. */
export const validityChoices = (activity: unknown) => [...Array.from({ length: 7 }, (_, at) => `${at + 1}天`), ...String(activity) === 'false' ? [] : ['14天']]

/** What a price in dollars is in yuan; nothing below one yuan, or without a rate. */
export function yuanHint(price: number | string, rate: number | string | undefined) {
  const yuan = Math.trunc(product(price, rate ?? 0))
  return yuan > 0 ? `≈${yuan}人民币` : ''
}
