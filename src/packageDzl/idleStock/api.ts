import { baseUrl } from '@/core/endpointBases'
import { dataOf, gateway, type PageReply, requestGet } from '@/core/request'
import { isAndroid } from '@/platform/device'
import { namedOf, recordsOf, textsOf } from '@/utils/records'

type Id = number | string
type Figure = number | string | null

/** A batch that its owner wants to clear, as both lists show it. */
export interface IdleRow {
  id: Id
  /** Trade name, model and producer, joined by "/". */
  name: string
  color?: string
  time?: string
  pic?: string
  /** Kilograms. */
  quantity?: Figure
  supplierName?: string
  provinceName?: string
  cityName?: string
  /** As the server writes it: 7.5 means 75% of the market price. */
  discount?: Figure
  /** The month in which it left the factory. */
  madeIn?: string
  /** Yuan a kilogram. */
  price?: Figure
  marketPrice?: Figure
  hasCertificate: boolean
}

interface Option { id: Id, name: string }
export interface IdleOptions { makers: Option[], cities: Option[], certificates: Option[] }

/** Keyword, sorting and filters of a list; a filter without a choice is empty. */
export interface IdleQuestion { keyword: string, sortedBy?: 'time' | 'discount', rises: boolean, maker: Id, city: Id, certificate: Id }
type Page = Promise<PageReply<IdleRow> & { options: IdleOptions }>

interface CataloguedBatch {
  id: Id
  tradeName: string
  modelName: string
  manufacturerName: string
  color?: string
  dateTime?: string
  pic?: string
  quantity?: Figure
  supplierName?: string
  provinceName?: string
  cityName?: string
  discount?: Figure
  deliveryTime?: string
  price?: Figure
  /** 0: none. */
  cert?: number
  marketPrice?: Figure
}
export interface CatalogueReply { page: PageReply<CataloguedBatch>, manufacturers?: Option[], cityNames?: string[] }

const sorts = { time: [0, 1], discount: [2, 3] } as const

export async function getIdleStock({ sortedBy = 'time', rises, maker, city, certificate }: IdleQuestion, currentPage: number, size: number): Page {
  const asked = { cert: certificate, cityName: city, currentPage, keyword: '', manufacturerName: maker, size, sort: sorts[sortedBy][rises ? 1 : 0], tradeName: '', fromWhere: isAndroid() ? 3 : 4 }
  const { page, manufacturers, cityNames } = await gateway.post<CatalogueReply | null>('/search/dull/m/list', asked) ?? {}
  return {
    ...page,
    records: recordsOf<CataloguedBatch>(page).map(({ tradeName, modelName, manufacturerName, dateTime, deliveryTime, cert, ...row }) =>
      ({ ...row, name: [tradeName, modelName, manufacturerName].join('/'), time: dateTime, madeIn: deliveryTime, hasCertificate: Number(cert) !== 0 })),
    options: {
      makers: namedOf<Option>(manufacturers).map(({ name }) => ({ id: name, name })),
      cities: textsOf(cityNames).map(name => ({ id: name, name })),
      certificates: [{ id: 0, name: '不提供' }, { id: 1, name: '提供' }],
    },
  }
}

/** A batch as the search returns it, from the older servlet. */
export interface FoundBatch {
  id: Id
  pm_name: string
  zz_name: string
  xh_name: string
  color?: string
  minute?: string
  img1?: string
  sl?: Figure
  bj_com?: string
  province_name?: string
  city_name?: string
  zk_data?: Figure
  factory_time?: string
  price?: Figure
  /** 1: it has a quality certificate. */
  if_coa?: number
  marketPrice?: Figure
}
interface Maker { zz_id: Id, zz_name: string }
interface City { city_name: string }
interface Certificate { if_coa: Id, if_coa_desc: string }
interface SearchReply {
  num?: number
  zz_list?: Maker[]
  city_list?: City[]
  if_coa_list?: Certificate[]
}

export async function searchIdleStock({ keyword, sortedBy, rises, maker, city, certificate }: IdleQuestion, page: number, limit: number): Page {
  const order = (key: IdleQuestion['sortedBy']) => sortedBy === key ? rises ? 1 : 2 : ''
  const asked = { type: 654, v: 1, page, limit: String(limit), searchtext: keyword, pm_id: '', city_name: city, order_reg: order('time'), order_zk: order('discount'), zz_id: maker, if_coa: certificate }
  const reply = await requestGet<FoundBatch[]>(baseUrl, asked) as SearchReply
  const found = recordsOf<FoundBatch>(dataOf(reply))
  const { num, zz_list, city_list, if_coa_list } = reply
  return {
    records: found.map(({ pm_name, zz_name, xh_name, minute, img1, sl, bj_com, province_name, city_name, zk_data, factory_time, if_coa, ...row }) => ({
      ...row,
      name: [pm_name, zz_name, xh_name].join('/'),
      time: minute,
      pic: img1,
      quantity: sl,
      supplierName: bj_com,
      provinceName: province_name,
      cityName: city_name,
      discount: zk_data,
      madeIn: factory_time,
      hasCertificate: Number(if_coa) === 1,
    })),
    total: num,
    options: {
      makers: recordsOf<Maker>(zz_list).map(({ zz_id, zz_name }) => ({ id: zz_id, name: zz_name })),
      cities: recordsOf<City>(city_list).map(({ city_name }) => ({ id: city_name, name: city_name })),
      certificates: recordsOf<Certificate>(if_coa_list).map(({ if_coa, if_coa_desc }) => ({ id: if_coa, name: if_coa_desc })),
    },
  }
}
