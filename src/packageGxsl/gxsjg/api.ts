import { BASE_GX_URL } from '@/core/endpointBases'
import { answer, type ApiReply, send } from '@/core/request'

/** An offer from the older search; lists of names come as one text. */
export interface OlderOffer {
  id: number | string
  pic?: string
  pmName?: string
  zzName?: string
  xhName?: string
  /** The raw material that it can replace. */
  ylZzName?: string
  ylXhName?: string
  /** 1 new, 2 recycled, else second-grade. */
  basematerial?: number | string
  djName?: string
  txDesc?: string
  anliDesc?: string
  price?: number | string
}
export interface OlderChoice { tradeName?: string, comparison?: string, property?: string, productField?: string }
export interface OlderFacets {
  tradeNames?: string[]
  rawMaterials?: (string | { yl_zz_name?: string, yl_xh_name?: string })[]
  properties?: string[]
  productFields?: string[]
}
/** The first record holds all offers of the page. */
export interface OlderReply { total: number, records: (OlderFacets & { gxPriceVOS?: OlderOffer[] })[] }

export async function getOlderOffers(asked: OlderChoice & { key: string }, currentPage: number, size: number) {
  const query = { comparison: '', productField: '', property: '', tradeName: '', ...asked, currentPage, size }
  const reply = await send(`${BASE_GX_URL}/gx/list`, query, 'POST', { 'content-type': 'application/x-www-form-urlencoded' })
  const { records, total } = (answer('requestData', reply as ApiReply, query) ?? {}) as Partial<OlderReply>
  const { gxPriceVOS, ...facets } = records?.[0] ?? {}
  // From the second page on the total isn't in the data, but beside it.
  return { records: gxPriceVOS ?? [], total: (reply as { num?: number }).num ?? total ?? 0, facets }
}
