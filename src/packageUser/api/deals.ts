import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'

type Id = number | string
type Figure = number | string
interface Named { id: Id, name: string }

/** A deal that a supplier has made on one of his quotes, as he reports it. */
export interface Deal {
  id: Id
  tradeName: string
  manufacturerName: string
  modelName: string
  /** The city where the goods were handed over. */
  cityName: string
  /** 0 to be reviewed, 1 passed, anything else refused. */
  status: number
  /** Tonnes. */
  quantity: Figure
  /** Yuan a tonne. */
  price: Figure
  tradeDate: string
  createTime: string
  /** Why it was refused. */
  reply?: string | null
}

/** The filters of a list of deals; empty: all. */
export interface DealFilter { tradeNameId: Id, manufacturerId: Id, modelId: Id, cityId: Id, status: Id }
export const allDeals = (): DealFilter => ({ tradeNameId: '', manufacturerId: '', modelId: '', cityId: '', status: '' })

/** How many deals are in each state, and the tonnes of them all. */
export interface DealStatistics { pendingReview: number, notPass: number, passed: number, totalQuantity: Figure }

const root = '/member/tradingRecord'
const queryOf = (filter: Partial<DealFilter>, currentPage: number, size: number) => ({ ...filter, currentPage, size, startTime: '', endTime: '', keyword: '', type: 0 })

export const getDeals = (filter: DealFilter, page: number, size: number) => gateway.post<PageReply<Deal> | null>(`${root}/m/getList`, queryOf(filter, page, size))
export const getDealStatistics = (filter: Partial<DealFilter>, page = 0, size = 0) =>
  gateway.post<DealStatistics | null>(`${root}/getStatistics`, queryOf(filter, page, size))

/** The trade names in the member's deals. */
export const getTradeNames = () => gateway.get<Named[] | null>(`${root}/getTradeName`)
export const getManufacturers = (tradeNameId: Id) => gateway.get<Named[] | null>(pathTo`${root}/getManufacturerList/${tradeNameId}`)
export const getModels = (tradeNameId: Id, manufacturerId: Id) => gateway.get<Named[] | null>(pathTo`${root}/getModelList/${tradeNameId}/${manufacturerId}`)
export const getPlaces = ({ manufacturerId, modelId, tradeNameId }: DealFilter) =>
  gateway.post<Named[] | null>(`${root}/getCity`, { manufacturerId, modelId, tradeNameId })

export const getProofs = (id: Id) => gateway.get<string[] | null>(pathTo`${root}/getPic/${id}`)
export const deleteDeal = (id: Id) => gateway.delete<unknown>(pathTo`${root}/m/${id}`)

/** A deal as the member reports it; `id` is empty for a new one. */
export interface DealReport { id: Id, pics: string[], price: Figure, /** The quote. */ priceId: Id, quantity: Figure, tradeDate: string }
export const getDeal = (id: Id) => gateway.get<Deal & DealReport>(pathTo`${root}/m/getDetails/${id}`)
export const saveDeal = (report: DealReport) => gateway.post<unknown>(`${root}/add`, { ...report, type: 0 })
