import type { Asked } from '@/component/product/catalogue/useCatalogue'
import type { Product } from '@/component/product/listBox/productCard'
import { gateway } from '@/core/request'
import { isAndroid } from '@/platform/device'
import { formatTime, getNowDate } from '@/utils/dates'
import { recordsOf, textsOf } from '@/utils/records'

type Id = number | string

/** A supplier's offer as the list delivers it. */
interface RecycledCard {
  id: Id
  top?: number
  pic?: string
  /** 0: without a test report. */
  hasRzCount?: number
  /** 0: the seller's own reports. */
  priceSource?: number
  /** Key properties, separated by blanks. */
  keyPhysical?: string
  color?: string
  djName?: string
  txDescList?: string[]
  anliDescList?: string[]
  pmName?: string
  zzName?: string
  xhName?: string
  price?: number | string
  updateTime?: string
}

/** The properties that can be filtered by a range, with the query fields of its two ends. */
export const ranges = [
  { label: '冲击强度', from: 'impactBegin', to: 'impactEnd' },
  { label: '拉伸强度', from: 'stretchBegin', to: 'stretchEnd' },
  { label: '比重/密度', from: 'biZhongStart', to: 'biZhongEnd' },
  { label: '熔融指数', from: 'rongZhiStart', to: 'rongZhiEnd' },
  { label: '断裂伸长率', from: 'duanLieStart', to: 'duanLieEnd' },
] as const
type RangeField = typeof ranges[number]['from' | 'to']

export interface RecycledChoice extends Partial<Record<RangeField, string>> {
  tradeName?: string
  property?: string
  productField?: string
  hasRzCount?: number
  plasticType?: number
  cityId?: Id
  loginName?: string
  flagshipStore?: number
  /** Updated within so many days. */
  days?: number
}
export interface RecycledOptions {
  tradeNames: string[]
  properties: string[]
  productFields: string[]
  addrs: { cityId: Id, cityName: string }[]
  flagshipStores: { loginName: string, logo: string }[]
}
/** The first record holds all offers of the page, and the options of the filters. */
export interface RecycledReply { records?: (Partial<RecycledOptions> & { zsPriceVOS?: RecycledCard[] })[], total?: number }

const nothing = { cityId: '', productField: '', property: '', tradeName: '', flagshipStore: '', loginName: '', plasticType: '', hasRzCount: '' }
const noRange = Object.fromEntries(ranges.flatMap(({ from, to }) => [[from, ''], [to, '']]))
const daysBack = (days: number) => formatTime(new Date(Date.now() - days * 86_400_000))

export async function getRecycledPlastics({ keyword, chosen: { days, ...chosen }, price }: Asked<RecycledChoice>, currentPage: number, size: number) {
  const fromWhere = isAndroid() ? 3 : 4
  const period = days ? { startTime: daysBack(days), endTime: getNowDate() } : { startTime: '', endTime: '' }
  const asked = { currentPage, key: keyword, size: String(size), order: price || '', time: '', identification: '', ...period, ...nothing, ...noRange, ...chosen, fromWhere }
  const headers = { 'fromwhere': fromWhere, 'content-type': 'application/x-www-form-urlencoded' }
  const reply = await gateway.post<RecycledReply>('/search/gx/listZs', asked, headers)
  const { zsPriceVOS, ...options } = recordsOf<Partial<RecycledOptions> & { zsPriceVOS?: RecycledCard[] }>(reply)[0] ?? {}
  return { records: recordsOf<RecycledCard>(zsPriceVOS).map(asProduct), options: options as RecycledOptions }
}

const asProduct = ({ keyPhysical, color, djName, txDescList, anliDescList, pmName, zzName, xhName, ...card }: RecycledCard): Product => ({
  ...card,
  tested: !Number(card.hasRzCount) ? 'none' : String(card.priceSource) === '0' ? 'seller' : 'other',
  materialBehaviors: textsOf([...(keyPhysical ?? '').split(' '), color, djName, ...textsOf(txDescList), ...textsOf(anliDescList)]),
  tradeName: pmName,
  modelName: xhName,
  manufacturerName: zzName,
})
