import type { AdvertSet } from '@/component/basic/adBox/api'
import { olderGateway } from '@/core/requestHelpers'
import type { Companies } from './companies/companies'
import type { ServiceOverseas } from './overseas/leads'
import type { Supply } from './spotSupply/offerKinds'

interface SeasonalPicture {
  pictureUrl: string
  /** How far it moves the blocks down, in 1/750 of the screen width. */
  remark?: number | string | null
  /** The header's colour that goes with it. */
  rgb?: string | null
}
export interface Background { pic?: SeasonalPicture[] | null }

export interface MenuItem { name: string, url: string, pic: string, newIcon?: number | null }

type Figure = number | string | null
export type IndexKey = 'rawMaterial' | 'abs' | 'pc' | 'pp' | 'pa'
/** The price indexes of the day: each value, its change and its change in percent. */
export type IndustryData = Partial<Record<IndexKey | `${IndexKey}AmountOfIncrease` | `${IndexKey}Changepercent`, Figure>>

export interface TransactionStatistic {
  name: string
  /** Tonnes. */
  quantity: Figure
  linkRelative: Figure
  changepercent: Figure
  tradeName?: string | null
  type?: string | number | null
  k?: string | null
}

/** All that the home page shows; a section that the server has nothing for may be missing. */
export interface IndexData {
  background?: Background | null
  menu?: MenuItem[] | null
  banner?: AdvertSet | null
  industryData?: IndustryData | null
  transactionStatistics?: TransactionStatistic[] | null
  serviceOverseas?: ServiceOverseas | null
  supply?: Supply | null
  company?: Companies | null
}

export const getIndexData = () => olderGateway.get<IndexData | null>('/portal/homePage/m/index')
export const getBusinessChances = () => olderGateway.get<unknown[]>('/search/materialInfo/m/getRecommendMaterialsBusinessChance')
