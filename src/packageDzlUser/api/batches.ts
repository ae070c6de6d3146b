import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import type { PageReply } from '@/core/request'
import { memberServlet } from '@/core/servlet'

type Id = number | string
type Figure = number | string | null

/** One batch of idle stock that the member wants to clear. */
export interface Batch {
  id: Id
  tradeNameId: Id
  tradeName: string
  manufacturerName: string
  modelName: string
  /** 0 valid, 1 withdrawn, 2 expired. */
  status: Figure
  cityName?: string
  areaName?: string
  /** Yuan a kilogram. */
  price: Figure
  /** Kilograms. */
  quantity: Figure
}

const root = '/member/daizhiPrice'

interface ListReply { page?: PageReply<Batch> | null, total?: number }
export async function getBatches(asked: object, currentPage: number, size: number) {
  const wanted = Object.fromEntries(Object.entries(asked).filter(([, value]) => value !== ''))
  const { page, total } = await http.read<ListReply>(`${root}/m/getList`, { currentPage, size, ...wanted })
  return { total, records: [], ...page }
}
export const getBatchNames = () => http.get<{ id: Id, name: string }[]>(`${root}/getMemberTradeName`)

/** These three return the text to show. */
export const switchBatch = ({ id }: Batch) => memberServlet(944, { id }, 'user_id')
export const saveBatches = (batches: readonly Batch[]) =>
  memberServlet(554, { str: batches.map(({ id, price, quantity }) => [id, price, quantity].join(':')).join(',') })
export const deleteBatches = (batches: readonly Batch[]) => memberServlet(555, { str: batches.map(({ id }) => id).join(',') })

export interface BatchRecord {
  id?: number
  tradeNameId: number
  manufacturerId: number
  modelId: number
  tradeName?: string
  manufacturerName?: string
  modelName?: string
  color: string
  packageStandard: string
  packingMaterial: string
  quantity: number
  marketPrice: number
  price: number
  provinceId: number
  provinceName: string
  cityId: number
  cityName: string
  areaId: number
  areaName: string
  /** YYYY-MM */
  deliveryTime: string
  /** 1: between companies. */
  ptype: number
  /** Address of the producer's certificate. */
  cert?: string
  pic: string[]
  fileId?: string
  video?: { fileId?: string } | null
  leaguerLinkmanId?: Id
  productDesc?: string
  status?: Figure
}
export const getBatch = (id: Id) => http.get<BatchRecord>(pathTo`${root}/m/getDetails/${id}`)
export const saveBatch = (record: BatchRecord) => record.id
  ? http.put<unknown>(`${root}/m/update`, record)
  : http.post<unknown>(`${root}/m/add`, record)
