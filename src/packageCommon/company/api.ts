import { aesFormBody, shopAes } from '@/core/aesHelper'
import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import type { PageReply } from '@/core/request'
import type { ShopKind } from './kinds'
import type { ShopProduct } from './products'

type Flag = number | null
export interface ShopHead {
  companyName?: string
  companyAbbreviation?: string
  logo?: string
  /** The earnest money that it has paid; 0 for none. */
  sincerityGold?: number | null
  /** 1: an agent of a producer. */
  ifProxy?: Flag
  /** For how many years it has quoted raw materials. */
  rawMaterialYear?: number | null
  flagshipStore?: Flag
  /** 1: its factory was visited. */
  factoryExplorationCert?: Flag
  /** 1: its store was visited. */
  shopInspectionCert?: Flag
  mainBusiness?: string | null
  registeredAddress?: string | null
}
export interface ShopVideo { id: number | string, coverPicture: string, videoName?: string }
/** The first page of a shop. */
export interface Shop {
  /** 1: the shop sells this kind. */
  column?: Partial<Record<ShopKind['flag'], Flag>> | null
  head?: ShopHead | null
  popularProducts?: ShopProduct[] | null
  latestProducts?: ShopProduct[] | null
  video?: ShopVideo[] | null
  titleImg?: string | null
}

export interface BusinessInfo {
  userId?: number | string
  companyName?: string
  legalPerson?: string
  unifySocialCreditCodes?: string
  establishmentTime?: string
  managementStatus?: string
  registeredCapital?: number | string | null
  /** 0 yuan, 1 US dollars, 2 Hong Kong dollars; in ten thousands. */
  registeredCapitalUnit?: number | null
  registrationNumber?: string
  registeredAddress?: string
  industryInvolved?: string
  managementStartTime?: string
  /** Empty: without an end. */
  managementEndtime?: string | null
  businessScopes?: string[] | string | null
}
interface ShopCertificate { pic: string, oneName?: string, twoName?: string }
export interface About {
  /** HTML that the company has written. */
  companyProfile?: string | null
  businessInfo?: BusinessInfo | null
  auth?: ShopCertificate[] | null
  video?: ShopVideo[] | null
}
export interface ShopContact { linkman?: string, phoneNumber?: string, telephone?: string, areaCode?: string, email?: string }

const sealed = (companyId: string) => shopAes(companyId).toUpperCase()
export const getShop = (companyId: string) => http.get<Shop | null>(pathTo`/flagship/homepage/m/getIndex/${sealed(companyId)}`)
export const getAbout = (companyId: string) => http.get<About | null>(pathTo`/flagship/aboutUs/m/getAboutUs/${sealed(companyId)}`)
export const getContact = (companyId: string) => http.get<ShopContact | null>(pathTo`/flagship/aboutUs/m/getContactUs/${sealed(companyId)}`)
/** The address of a picture with the shop's QR code. */
export const getQrCode = (companyId: string | number) => http.get<string | null>(pathTo`/flagship/onlineShop/getSharedQrCode/${companyId}`)

/** The servers read the fields in this order. */
interface ProductQuery { currentPage: number, keyword: string, tradeNameId: string | number, size: number, userId: string }
export interface TradeName { id: number | string, name: string }
const ask = <T>(path: string, query: object) => http.read<T>(path, aesFormBody.shop(query))
export const getProducts = (kind: ShopKind, query: ProductQuery) => ask<PageReply<ShopProduct> | null>(`${kind.path}/m/getList`, query)
export const getTradeNames = (kind: ShopKind, query: { keyword: string, userId: string }) =>
  ask<TradeName[] | null>(`${kind.path}/m/getTradeName`, query)
