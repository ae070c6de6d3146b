import type { Asked } from '@/component/product/catalogue/useCatalogue'
import type { Product } from '@/component/product/listBox/productCard'
import { gateway, type PageReply } from '@/core/request'
import { isAndroid, isIos } from '@/platform/device'
import { getDate } from '@/utils/dates'

/** A supplier's flagship store; the filter shows its `logo` and sends its `loginName`. */
interface FlagshipStore { loginName: string, logo: string }

export interface AdditiveChoice {
  tradeName?: string
  materialBehavior?: string
  applicationArea?: string
  loginName?: string
  provinceName?: string
  mergeSupplier?: number
  flagshipStore?: number
}
export interface AdditiveOptions { tradeName: string[], materialBehaviors: string[], applicationAreas: string[], flagshipStores: FlagshipStore[] }

export async function getAdditives({ keyword, chosen, price, time }: Asked<AdditiveChoice>, currentPage: number, size: number) {
  const nothing = { tradeName: '', materialBehavior: '', applicationArea: '', loginName: '', provinceName: '', flagshipStore: 0, mergeSupplier: 0 }
  const asked = { currentPage, keyword, size: String(size), ...nothing, ...chosen, areaName: '', cityName: '', priceSort: price, dateSort: time, pageViewSort: 0, fromWhere: isAndroid() ? 3 : 4 }
  const { page, ...options } = await gateway.post<{ page: PageReply<Product> } & AdditiveOptions>('/search/adjuvant/m/list', asked)
  return { ...page, options }
}

export interface MasterbatchChoice {
  color?: string
  carrier?: string
  applicablePlastic?: string
  applicationArea?: string
  /** Like 近3个月. */
  since?: string
  mergeSupplier?: number
  loginName?: string
  flagshipStore?: number
}
export type MasterbatchOptions = Record<'colors' | 'carriers' | 'applicablePlastic' | 'applicationAreas', string[]> & { flagshipStores: FlagshipStore[] }

export async function getMasterbatches({ keyword, chosen: { since, ...chosen }, price, time }: Asked<MasterbatchChoice>, currentPage: number, size: number) {
  const nothing = { color: '', carrier: '', applicablePlastic: '', applicationArea: '', mergeSupplier: '', loginName: '', flagshipStore: '' }
  const startTime = since ? getDate(since) : ''
  const asked = { currentPage, keyword, size: String(size), ...nothing, ...chosen, startTime, endTime: '', sort: price || time || '', fromWhere: isIos() ? 4 : 3 }
  const { list, ...options } = await gateway.post<{ list: PageReply<Product> } & MasterbatchOptions>('/search/masterbatch/m/getMasterbatchList', asked)
  return { ...list, options }
}
