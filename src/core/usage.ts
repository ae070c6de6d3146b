import { platformName } from '@/platform/device'
import { olderGateway } from './requestHelpers'

/** What a usage record tells of an event. Send the fields that are known. */
interface BuryPointRecord {
  /** 0 raw material, 1 modified, 2 recycled, 3 additive, 4 masterbatch and idle stock, 5 company shop, 6 article, 7 video, 10 supplier quote list, 12 raw-material row. */
  productTypeId?: number
  productId?: string | number
  productName?: string
  pageName?: string
  pageUrl?: string
  platform?: string
  keyword?: string
  resultIndex?: number
  title?: string
  tradeNameId?: string | number
  manufacturerId?: string | number
  modelId?: string | number
  cityId?: string | number
  ifFupai?: string | number
  loginUserId?: string
  userId?: string | number
  adId?: string
  adName?: string
  adIndex?: number
}

/** Sends a usage record in the background; failures are ignored. */
const count = (path: string, record: object) => olderGateway.post(path, record).catch(() => {})

/** Counts a page view. */
export function statistics(pageName: string, pageUrl: string, title?: string) {
  count('/flow/flowStatisticsPage/add', { pageName, pageUrl, platform: platformName(), title })
}

/** Counts an event, like the opening of a product. */
export function buryPoint(record: BuryPointRecord) {
  count('/flow/flowStatistics/statistics', record)
}
