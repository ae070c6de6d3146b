import type { Benchmark } from '@/component/product/quoteForm/benchmarks'
import type { PropertyClass, PropertyLine } from '@/component/product/properties'
import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import type { PageReply } from '@/core/request'
import { joined } from '@/utils/joined'
import { namedOf, recordsOf } from '@/utils/records'

export type Id = number | string
type Figure = number | string | null

/** A property sheet; lines that have only been read from its picture have no id yet. */
export type Sheet = PropertyClass<PropertyLine & { id?: Id }>[]

interface Named { id: Id, tradeName?: string, manufacturerName?: string, modelName?: string }
interface Listed extends Named {
  /** The id of its public page. */
  eId: Id
  /** Why the review refused it. */
  reply?: string | null
  usePic?: string | null
}

/** A material of the member's library, as his list shows it. */
export interface Material extends Listed {
  /** The review: 0 waiting, 1 passed, 2 refused. */
  status: number
  /** Above 0: it has a property sheet. */
  physicalProperty?: Figure
  auth?: { name: string }[] | null
  /** Materials that it is comparable to. */
  compareInfos?: string[] | null
  materialBehaviors?: string[] | null
  applicationAreas?: string[] | null
}

/** A material on sale. */
export interface Offer extends Listed {
  /** The material's id in the library. */
  phId: Id
  auditStatus: number
  /** 0 valid; anything else isn't. */
  status: number
  /** Yuan a tonne. */
  price: Figure
  /** Kilograms that a buyer may try. */
  trial?: Figure
}

export const productName = ({ tradeName, manufacturerName, modelName }: Omit<Named, 'id'>) => joined(tradeName, manufacturerName, modelName)

/** The paths for the two tabs of the supplier's page: 0 his library, 1 his offers. */
const roots = ['/member/phModifiedUnify', '/member/modified'] as const
export type Tab = 0 | 1

interface Counted { page: PageReply<Material | Offer>, passTheAudit?: number | null, effectiveOffer?: number | null }
/** `passed` counts the materials that passed the review, or the offers that are valid. */
export async function getListings(tab: Tab, asked: object, currentPage: number, size: number) {
  const { page, passTheAudit, effectiveOffer } = await http.read<Counted>(`${roots[tab]}/m/getList`, { ...asked, currentPage, size })
  return { ...page, passed: (tab === 0 ? passTheAudit : effectiveOffer) ?? 0 }
}
export const getOwnTradeNames = (tab: Tab) => http.get<{ id: Id, name: string }[]>(`${roots[tab]}/getMemberTradeName`)
export const deleteListings = (tab: Tab, ids: Id[]) => http.delete(tab === 0 ? `${roots[0]}/m/deleteBatch` : `${roots[1]}/deleteModified`, ids)

export const saveOffers = (offers: { id: Id, price: number, status: number }[]) => http.put<unknown>('/member/modified/m/updateBatchModified', offers)
export const deleteOffer = (id: Id) => http.delete<unknown>('/member/modified/deleteModified/', [id])
export const setOfferStatus = (id: Id, status: 0 | 1) => http.put<unknown>(pathTo`/member/modified/m/updateStatus/${id}/${status}`)

export interface SalesInfo {
  /** The material's id. */
  id: Id
  price: number
  trial: number | ''
  provinceId: Id
  provinceName: string
  cityId: Id
  cityName: string
  areaId: Id
  areaName: string
  linkmanId: Id
}
/** `linkmanId` 0, or no reply: it isn't on sale yet. */
export const getSalesInfo = (id: Id) => http.get<Partial<SalesInfo> | null>(pathTo`/member/phModifiedUnify/m/getSalesInfo/${id}`)
export const saveSalesInfo = (info: SalesInfo) => http.post<unknown>('/member/phModifiedUnify/m/editSalesInfo', info)

export interface MaterialName { id: Id, tradeName: string, modelName: string, shape: number }
export const getMaterialNames = async () => recordsOf<MaterialName>(await http.get('/member/phModifiedUnify/m/getModelList'))

export interface Certificate { url: string, type: Id, name: string }

/** A whole material of the library. The server adds more fields, and expects them back. */
export interface MaterialRecord {
  id?: Id
  produced: number
  tradeName: string
  tradeNameId: Id
  manufacturerId: Id
  manufacturerName: string
  modelName: string
  /** The position in `shapes`, from 1 on. */
  shape: number
  /** The position in `baseMaterials`, from 1 on. */
  baseMaterial: number
  /** 1: holds recycled plastic, `pcrPercent` of it. */
  pcr: number
  pcrPercent: Figure
  materialBehaviors: string[]
  applicationAreas: string[]
  compareInfo: Benchmark[]
  color: string
  grade: string
  gradeId: Id
  filler: string
  fillerId?: Id
  /** The filler's share in percent. */
  flBili: Figure
  productDesc: string
  packPic: string[]
  usePic: string[]
  productPic: string[]
  physicalPropertyList: Sheet
  /** The picture of the property sheet. */
  previewFiles: { url: string }[] | ''
  /** The address of the same picture, once its properties have been read. */
  physicalPropertyPic: string
  auth: Certificate[]
}
export const shapes = ['颗粒', '粉状', '切片'] as const
export const baseMaterials = ['正牌新料', '再生塑料', '副牌料'] as const

export const getMaterial = (id: Id) => http.get<MaterialRecord>(pathTo`/member/phModifiedUnify/m/getDetails/${id}`)
/** Gives the material's id. */
export const saveMaterial = (record: MaterialRecord) => record.id
  ? http.put<Id | null>('/member/phModifiedUnify/m/update', record)
  : http.post<Id | null>('/member/phModifiedUnify/m/add', record)
/** False: the member has this model already. */
export const isModelFree = ({ modelName, shape, tradeNameId }: Pick<MaterialRecord, 'modelName' | 'shape' | 'tradeNameId'>) =>
  http.read<boolean>('/member/phModifiedUnify/m/checkModel', { modelName, shape, tradeNameId })

export interface StoredSheet { url?: string | null, physicalPropertyDetails?: Sheet | null }
export const getSheet = (id: Id) => http.get<StoredSheet | null>(pathTo`/member/physicalPropertyModifiedNewData/getDetails/${id}`)
/** Reads the properties from a picture of a property sheet. */
export const readSheet = (url: string) => http.get<Sheet | null>('/member/physicalPropertyModifiedNewData/uploadPhysicalPictures', { url })
export const getCertificateTypes = async () => namedOf<{ id: Id, name: string }>(await http.get('/member/wuxingAuthData/getAuthList/2'))
