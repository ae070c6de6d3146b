import type { BaseInfo } from '../src/packageUser/api/company'
import { agentOf, spotQuotes } from './areas/quotes'
import { additives, idleStock, type Listed, masterbatches, modifiedPlastics, recycledPlastics } from './catalogue'
import { positionOf } from './geocoder'
import { companyTypes } from './labels'
import { grades, isFlagship, manufacturers, type Named, suppliers } from './materials'
import { cityOf, isApproved, type Member, members } from './members'
import { pictureOf } from './pictures'
import { cityNamed, placeNamed } from './regions'

/** The company of a seller, or of a member whose company is approved; its id is its user's. */
export interface Company extends ReturnType<typeof placeNamed> {
  id: number
  name: string
  abbreviation: string
  logo: string
  linkman: string
  phoneNumber: string
  /** The address without its city. */
  street: string
  address: string
  /** HTML */
  profile: string
  /** An entry of the second level of `companyTypes`, or of the first if it has nothing below it. */
  type: Named
  /** Years in business. */
  years: number
  isFlagship: boolean
  /** The producer whose agent it is. */
  agentOf: string
  lat: number
  lng: number
}

const types = companyTypes.flatMap(({ children }) => children)
const typeNamed = (name: string) => types.find(type => type.name === name)!
const trades = ['改性厂', '原料贸易商', '再生造粒厂', '进出口公司', '注塑厂'].map(typeNamed)

/** The company details that members have entered, by the member's id. */
const told = new Map<number, BaseInfo>()
export const toldOf = ({ id }: Member): BaseInfo => told.get(id) ?? {}
export const tell = (member: Member, words: BaseInfo) => told.set(member.id, { ...toldOf(member), ...words })

const typeTold = ({ companyTypeOneId, companyTypeOnTwoId }: BaseInfo) =>
  types.find(({ id }) => id === Number(companyTypeOnTwoId)) ?? companyTypes.find(({ id }) => id === Number(companyTypeOneId))
/** The fields of a record for the company's type and the type above it. */
export function typeFields({ type }: Company) {
  const above = companyTypes.find(({ children }) => children.includes(type))
  const [one, two] = above ? [above, type] : [type, { id: 0, name: '' }]
  return { companyTypeOne: one.name, companyTypeOneId: one.id, companyTypeOnTwo: two.name, companyTypeOnTwoId: two.id }
}

const placeTold = ({ provinceId, provinceName, cityId, cityName, areaId, areaName }: BaseInfo) => provinceName && {
  provinceId: Number(provinceId),
  provinceName: String(provinceName),
  cityId: Number(cityId),
  cityName: String(cityName ?? ''),
  areaId: Number(areaId) || '' as const,
  areaName: String(areaName ?? ''),
}

function companyOf(id: number, name: string, city: string, linkman: string, phoneNumber: string, words: BaseInfo = {}): Company {
  const place = placeTold(words) || placeNamed(cityNamed(city) ? city : '东莞')
  const { latitude, longitude } = positionOf(place.cityName.replace(/市$/, '')) ?? positionOf('东莞')!
  const agency = agentOf(id).slice(0, 2)
  // 苏州岚通高分子材料有限公司 is 岚通 for short.
  const abbreviation = words.companyAbbreviation || name.replace(/^..市?/, '').slice(0, 2)
  const street = words.addr ?? `塑料城${id % 9 + 1}栋${id % 30 + 101}号`
  return {
    ...place,
    id,
    name,
    abbreviation,
    linkman,
    phoneNumber,
    logo: words.companyLogo ? String(words.companyLogo) : id % 5 ? pictureOf(abbreviation) : '',
    street,
    address: place.cityName + street,
    profile: words.companyProfile ?? (id % 7 ? `<p>${name}位于${place.cityName}，专注塑料原料与改性材料的供应，为家电、汽车和日用品工厂提供稳定的货源。</p><p>公司自有仓库，当日下单当日发货。</p>` : ''),
    type: typeTold(words) ?? (agency ? typeNamed('代理商') : trades[id % trades.length]!),
    years: 1 + id % 17,
    isFlagship: isFlagship(id),
    agentOf: manufacturers.find(({ name }) => agency && name.startsWith(agency))?.name ?? '',
    // Around the middle of its city, the nearest within a few hundred metres.
    lat: latitude + Math.sin(id) * (id % 7) * 0.006,
    lng: longitude + Math.cos(id) * (id % 7 + 0.4) * 0.006,
  }
}
export const companyOfMember = (member: Member) => companyOf(member.id, member.company, cityOf(member), member.name, member.phone, toldOf(member))

const sellers = suppliers.map(({ userId, supplierName, city, linkman, phoneNumber }) => companyOf(userId, supplierName, city, linkman, phoneNumber))

export const companies = (): Company[] => [
  ...members.filter(member => isApproved(member) && !member.cancelled).map(companyOfMember),
  ...sellers,
]
export const companyById = (id: unknown) => companies().find(company => company.id === Number(id))

const valid = (rows: Listed<{ tradeName?: string }>[]) => rows.filter(({ status }) => status === 0)
/** All offers of today, by the company search's names for the markets. */
const markets = {
  rawMaterial: () => grades.flatMap(grade => spotQuotes(grade).map(({ userId }) => ({ userId: Number(userId), tradeName: grade.tradeName }))),
  modified: () => valid(modifiedPlastics.rows),
  rebirth: () => valid(recycledPlastics.rows),
  adjuvant: () => valid(additives.rows),
  masterbatch: () => valid(masterbatches.rows),
  dull: () => valid(idleStock.rows),
}
export type Market = keyof typeof markets
interface Trade { count: number, markets: Set<Market>, tradeNames: Set<string> }

/** What each company offers today, by its id. */
export function tradeOfAll() {
  const all = new Map<number, Trade>()
  for (const market of Object.keys(markets) as Market[]) {
    for (const { userId, tradeName = '' } of markets[market]()) {
      const trade = all.get(userId) ?? { count: 0, markets: new Set(), tradeNames: new Set() }
      all.set(userId, trade)
      trade.count++
      trade.markets.add(market)
      trade.tradeNames.add(tradeName)
    }
  }
  return all
}
