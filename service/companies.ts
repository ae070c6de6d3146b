import { agentOf, spotQuotes } from './areas/quotes'
import { additives, idleStock, type Listed, masterbatches, modifiedPlastics, recycledPlastics } from './catalogue'
import { positionOf } from './geocoder'
import { companyTypes } from './labels'
import { grades, isFlagship, manufacturers, type Named, suppliers } from './materials'
import { cityOf, members } from './members'
import { pictureOf } from './pictures'
import { placeNamed } from './regions'

/** The company of a seller, or of a member whose company is approved; its id is its user's. */
export interface Company extends ReturnType<typeof placeNamed> {
  id: number
  name: string
  logo: string
  linkman: string
  phoneNumber: string
  address: string
  /** Second level of `companyTypes`. */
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

function companyOf(id: number, name: string, city: string, linkman: string, phoneNumber: string): Company {
  const place = placeNamed(city)
  const { latitude, longitude } = positionOf(place.cityName.replace(/市$/, '')) ?? positionOf('东莞')!
  const agency = agentOf(id).slice(0, 2)
  return {
    ...place,
    id,
    name,
    linkman,
    phoneNumber,
    logo: id % 5 ? pictureOf(name.slice(2, 4)) : '',
    address: `${place.cityName}塑料城${id % 9 + 1}栋${id % 30 + 101}号`,
    type: agency ? typeNamed('代理商') : trades[id % trades.length]!,
    years: 1 + id % 17,
    isFlagship: isFlagship(id),
    agentOf: manufacturers.find(({ name }) => agency && name.startsWith(agency))?.name ?? '',
    // Around the middle of its city, the nearest within a few hundred metres.
    lat: latitude + Math.sin(id) * (id % 7) * 0.006,
    lng: longitude + Math.cos(id) * (id % 7 + 0.4) * 0.006,
  }
}

const sellers = suppliers.map(({ userId, supplierName, city, linkman, phoneNumber }) => companyOf(userId, supplierName, city, linkman, phoneNumber))

export const companies = (): Company[] => [
  ...members.filter(({ company, status, cancelled }) => company && status === '1' && !cancelled).map(member => companyOf(member.id, member.company, cityOf(member), member.name, member.phone)),
  ...sellers,
]
export const companyById = (id: unknown) => companies().find(company => company.id === Number(id))

const valid = (rows: Listed<{ tradeName?: string }>[]) => rows.filter(({ status }) => status === 0)
/** All that is on offer today, by the names under which the company search knows the markets. */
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
