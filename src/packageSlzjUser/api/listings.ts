import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'

type Id = number | string
type Figure = number | string | null

/** One of the member's listings: an additive, or a masterbatch. */
export interface Listing {
  id: Id
  /** The id of its public page. */
  eId: Id
  pm_id?: Id
  tradeName?: string
  manufacturerName?: string
  modelName?: string
  typeName?: string
  /** 0 valid, 1 withdrawn. */
  status: number
  provinceName?: string
  cityName?: string
  /** Yuan a kilogram; 0: negotiable. */
  price: Figure
  /** 1: 13% VAT invoice. */
  ptype?: number
  mercantileBill?: number
  /** Kilograms. */
  trialQuantity?: Figure
  materialBehavior?: string
  applicationArea?: string
}

/** The paths for both kinds of listings; the index is the page's `type`. */
const offices = [
  { root: '/member/zhujiInfo', save: '/portal/adjuvant/m/updateAll', remove: '/member/zhujiInfo/delete', status: '/portal/adjuvant/m/updateStatus' },
  { root: '/member/masterbatch', save: '/member/masterbatch/m/updateBatchMasterbatch', remove: '/member/masterbatch/m/deleteBatch', status: '/member/masterbatch/m/updateStatus' },
] as const
export type ListingKind = 0 | 1

export async function getListings(kind: ListingKind, asked: object, currentPage: number, size: number) {
  const { page, effectiveOffer } = await gateway.post<{ page: PageReply<Listing>, effectiveOffer?: number }>(`${offices[kind].root}/m/getList`, { ...asked, currentPage, size })
  return { ...page, valid: effectiveOffer ?? 0 }
}
export const getOwnTradeNames = () => gateway.get<{ id: Id, name: string }[]>('/member/zhujiInfo/getMemberTradeName')

/** These requests return the text to show. A saved price makes a listing valid again. */
export const savePrices = (kind: ListingKind, listings: readonly Listing[]) =>
  gateway.put<string>(offices[kind].save, listings.map(({ id, mercantileBill, price }) => ({ id, mercantileBill, price, status: 0 })))
export const deleteListings = (kind: ListingKind, listings: readonly Listing[]) => gateway.delete<string>(offices[kind].remove, listings.map(({ id }) => id))
export const renewListings = (kind: ListingKind) => gateway.put<string>(`${offices[kind].root}/m/updateTime`)
export const setStatus = (kind: ListingKind, { id }: Listing, status: 0 | 1) => gateway.put<string>(pathTo`${offices[kind].status}/${id}/${status}`)

interface Place { provinceId: Id, provinceName: string, cityId: Id, cityName: string, areaId: Id, areaName: string }

export const indicators = ['storageRequirements', 'environmental', 'molecularFormula', 'molecularWeight', 'componentContent', 'physicalProperties', 'addQuantityDescription', 'referToTheFormula', 'rests'] as const
export type AdditiveRecord = Place & Record<typeof indicators[number], string> & {
  id?: Id
  user_id: Id
  tradeNameId: Id
  tradeName: string
  manufacturerId: Id
  manufacturerName: string
  modelId: Id
  modelName: string
  /** 0: made by the member himself. */
  produced: number
  materialBehaviors: string[]
  applicationAreas: string[]
  title: string
  packingSize: string
  trialQuantity: Figure
  price: Figure
  /** 1: 13% VAT invoice; both fields say the same. */
  mercantileBill: number
  ptype: number
  status: number
  productPicture: string[]
  report?: string
  periodOfValidity: string
}
export const getAdditive = (id: Id) => gateway.get<AdditiveRecord>(pathTo`/member/zhujiInfo/m/getDetails/${id}`)
export const saveAdditive = (record: AdditiveRecord) => record.id
  ? gateway.put<unknown>('/member/zhujiInfo/m/update', record)
  : gateway.post<unknown>('/member/zhujiInfo/m/add', record)

export interface Certificate { url: string, type: string, name: string }
export const moreTexts = ['additiveAmount', 'storageRequirement', 'shelfLife', 'dangerousChemical', 'meltIndex', 'density', 'dispersion', 'colorLValue', 'colorAValue', 'colorBValue', 'description'] as const
export type MasterbatchRecord = Place & Record<typeof moreTexts[number], Figure> & {
  id: Id
  type: Id
  manufacturerId: Id
  manufacturerName: string
  modelId: Id
  modelName: string
  produced: Figure
  carriers: string[] | ''
  color: string[]
  colorCustomization: number
  pigment: string
  pigmentContent: Figure
  applicablePlastics: string[] | ''
  applicationAreas: string[] | ''
  materialBehaviors: string[] | ''
  productPictures: string[]
  /** The server sends `auths`, but expects `auth`. */
  auth?: Certificate[]
  auths?: Certificate[]
  physicalProperty?: string
  linkmanId: Id
  trialQuantity: Figure
  productFeatures: string
  price: Figure
  ptype: number
  status: number
  packingSpecification?: string
  fileId: ''
}
export const getMasterbatch = (id: Id) => gateway.get<MasterbatchRecord>(pathTo`/member/masterbatch/m/getDetails/${id}`)
export const saveMasterbatch = (record: MasterbatchRecord) => record.id
  ? gateway.put<unknown>('/member/masterbatch/m/updateById', record)
  : gateway.post<unknown>('/member/masterbatch/m/add', record)
