import type { MenuNode } from '@/component/basic/appMenu'
import type { GradeRecord } from '@/component/product/grades'
import type { Figure } from '@/utils/numberFormat'
import { http } from '@/core/http'

export interface OilPrice {
  name?: string | null
  /** US dollars a barrel. */
  value?: Figure
  changepercent?: Figure
  amountOfIncrease?: Figure
  list?: ({ dateTime?: string | null, value?: Figure } | null)[] | null
}

interface PricedGrade extends Omit<GradeRecord, 'ifFupai'> { cityId?: number | string | null }

export interface BoardEntry extends PricedGrade {
  amountOfIncrease?: Figure
  changepercent?: Figure
  changePercent?: Figure
}

export interface ReferenceRow extends PricedGrade {
  name?: string | null
  cityName?: string | null
  cityNames?: string[] | string | null
  /** Yuan a tonne. */
  referencePrice?: Figure
  yesterdayReferencePrice?: Figure
  supplierCount?: Figure
  /** If it is set, the price is locked for this person; `lockedText` tells why. */
  locked?: unknown
  lockedText?: string | null
}
export interface ReferenceGroup { name?: string | null, tradeName?: string | null, list?: (ReferenceRow | null)[] | null }

type Rows<T> = (T | null)[] | null

export interface MarketHomeReply {
  petrifactionData?: { dateTime?: string | null, list?: Rows<OilPrice> } | Rows<OilPrice>
  menu?: MenuNode | Rows<MenuNode>
  hotSearch?: Rows<{ keyname?: string | null }>
  riseInPriceList?: Rows<BoardEntry>
  fallInPriceList?: Rows<BoardEntry>
  riseInPricePercentList?: Rows<BoardEntry>
  /** So spelt by the server. */
  fallInPricePercenList?: Rows<BoardEntry>
  fallInPricePercentList?: Rows<BoardEntry>
  referencePrice?: Rows<ReferenceGroup> | Rows<ReferenceRow>
}

export const getHomePage = () => http.get<MarketHomeReply | null>('/portal/industryData/m/getHomePage')
