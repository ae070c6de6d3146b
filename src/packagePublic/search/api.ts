import type { Advert } from '@/component/basic/adBox/api'
import type { Rows } from '@/component/chart/rowsOf'
import type { GradeRecord, SupplyListParams } from '@/component/product/grades'
import { http } from '@/core/http'
import { keepOnPhone } from '@/core/keepOnPhone'
import { commonHeaders, gateway } from '@/core/request'
import { deviceId, fromWhere } from '@/platform/device'
import type { Figure } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'

type Id = number | string

/** A grade whose price has moved since yesterday. */
export interface MovedPrice extends GradeRecord {
  /** Yuan a tonne. */
  referencePrice?: Figure
  amountOfIncrease?: Figure
  changepercent?: Figure
}
/** A raw material that this person may be looking for. */
export interface SuggestedQuote extends SupplyListParams { price?: Id | null, supplierCount?: number | null }
/** A modified plastic that this person may be looking for. */
export interface SuggestedGrade {
  id: Id
  pmId: Id
  zzId: Id
  xhId: Id
  /** Its plastic, producer and model. */
  pmName: string
  zzName: string
  xhName: string
  ownerName: string
  pic?: string | null
  /** Its features and its uses. */
  txDescList?: string[] | null
  anliDescList?: string[] | null
}

export const getSearchAdverts = async () => recordsOf<Advert>(await gateway.get('/portal/ad/m/getAdvertisement', { pageId: 8, posId: 81 }))

export const getPriceBoard = (direction: 'Rise' | 'Fall') =>
  http.get<Rows<MovedPrice>>(`/portal/industryData/referencePrice/m/get${direction}InPriceList/1`)

/** The phone's id; kept once the person has allowed it to be read. */
function clientId(): string {
  const kept = uni.getStorageSync('clientid')
  if (!kept) keepOnPhone('clientid', deviceId())
  return kept || deviceId()
}
const byPhone = () => ({ ...commonHeaders(), fingerprint: clientId() })
export const getSuggestedQuotes = async () => recordsOf<SuggestedQuote>(await gateway.get('/search/chinaprice/getChinaPriceReCommend', {}, byPhone()))
export const getSuggestedGrades = async () => recordsOf<SuggestedGrade>(await gateway.get('/search/gx/GxReCommend', {}, byPhone()))

/** Tells the service what was tapped, so that it learns what to suggest. Failures don't matter. */
const tell = (sent: Promise<unknown>) => sent.catch(() => {})

/** `type` 1: a raw material, 2: a modified plastic; `bjCom` sells it. */
export const countSuggestion = (tapped: { type: 1 | 2, pmId?: Id | null, zzId?: Id | null, xhId?: Id | null, bjCom?: string | null }) =>
  tell(gateway.post('/search/gx/clickRecommend', { ...tapped, clickStatus: 1, deviceId: clientId(), fromWhere: fromWhere() }))
export const countKeyword = (keyword: string, promptKeyword: string) =>
  tell(http.post('/search/keyword/recordKeywordClick', { keyword, promptKeyword, type: 0 }))
