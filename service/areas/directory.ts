import type { Agent, AgentOptions, AgentQuery, Joined, SupplyQuote } from '../../src/packageCommon/agent/api'
import type { CompanyType, NearbyCompany } from '../../src/packageCommon/api/nearby'
import type { FoundCompany, SupplyKind } from '../../src/packageCommon/comlist/api'
import type { City, DirectoryCompany, Kind } from '../../src/packageCommon/companyList/api'
import type { StoreQuery, TradeName } from '../../src/packageCommon/flagshipStore/api'
import { agentOffers, agentsIn } from '../agents'
import { modifiedPlastics } from '../catalogue'
import { companies, type Company, type Market, tradeOfAll } from '../companies'
import { fits, gateway, matching, paged, servlet, unsealed } from '../core'
import { storesOf } from '../homeBlocks'
import type { Named } from '../materials'
import { cityNamed } from '../regions'

/** Counts the rows for each key, the most frequent first. */
function tally<T>(rows: T[], keyOf: (row: T) => string | number) {
  const found = new Map<string | number, { one: T, count: number }>()
  for (const row of rows) found.set(keyOf(row), { one: row, count: (found.get(keyOf(row))?.count ?? 0) + 1 })
  return [...found.values()].sort((a, b) => b.count - a.count)
}
const distinct = (rows: Named[]): Named[] => tally(rows, ({ id }) => id).map(({ one: { id, name } }) => ({ id, name }))

interface Known extends Company { mainBusiness: string, trade?: ReturnType<ReturnType<typeof tradeOfAll>['get']> }
function known(keyword: unknown): Known[] {
  const trades = tradeOfAll()
  const all = companies().map((company) => {
    const trade = trades.get(company.id)
    return { ...company, trade, mainBusiness: [...trade?.tradeNames ?? []].slice(0, 12).join('、') }
  })
  return matching(all, keyword, 'name', 'mainBusiness').sort((a, b) => (b.trade?.count ?? 0) - (a.trade?.count ?? 0))
}

const supplyKinds = [['原料', 'rawMaterial'], ['改性新材料', 'modified'], ['再生塑料', 'rebirth'], ['塑料助剂', 'adjuvant'], ['色母粒', 'masterbatch'], ['呆滞塑料', 'dull']] as const
gateway.get('/search/company/getPriceType', (): SupplyKind[] => supplyKinds.map(([name], at) => ({ name, priceType: at + 1 })))

gateway.post('/search/company/m/list', ({ body }) => {
  const all = known(body.keyword)
  const market = supplyKinds[Number(body.priceType) - 1]?.[1]
  const found = all.filter(({ type, cityName, trade }) => fits(body.type, type.name) && fits(body.city, cityName) && (!market || trade?.markets.has(market)))
  const page = paged(found, body)
  return {
    page: { ...page, records: page.records.map((company): FoundCompany => {
      const { id, name, logo, type, provinceName, cityName, years, mainBusiness, trade } = company
      const supplies = Object.fromEntries([...trade?.markets ?? []].map((market: Market) => [market, true]))
      return {
        id,
        name,
        logo,
        provinceName,
        cityName,
        mainBusiness,
        ...supplies,
        typeName: type.name,
        supplyCount: trade?.count ?? 0,
        operatingYears: years,
        flagshipStore: Number(company.isFlagship),
        ifProxy: company.agentOf ? 1 : 0,
      }
    }) },
    type: tally(all, ({ type }) => type.name).map(({ one }) => ({ name: one.type.name })),
    city: tally(all, ({ cityName }) => cityName).map(({ one }) => ({ name: one.cityName })),
  }
})

servlet(952, (query) => {
  const { searchtext, city_id, company_type, limit, page } = unsealed(query.sign)
  const all = known(searchtext)
  const found = all.filter(({ cityId, type }) => fits(city_id, cityId) && fits(company_type, type.id))
  return {
    success: '1',
    num: found.length,
    data: {
      list: paged(found, { currentPage: page, size: limit }).records.map(({ id, name, type, address, years, mainBusiness }): DirectoryCompany =>
        ({ user_id: id, com_name: name, com_type: type.name, place: address, year: years, maintaince: mainBusiness })),
      city_list: tally(all, ({ cityId }) => cityId).map(({ one }): City => ({ addr_city: one.cityName, city_id: one.cityId })),
      kind2_list: tally(all, ({ type }) => type.id).map(({ one }): Kind => ({ kind2_name: one.type.name, kind2: one.type.id })),
    },
  }
})

servlet(951, () => tally(companies(), ({ type }) => type.id).map(({ one: { type }, count }): CompanyType => ({ id: type.id, company_type: type.name, counter: count })))

/** The kilometres between two points; exact enough for short distances. */
const distance = (a: Place, b: Place) => Math.round(Math.hypot(a.lat - b.lat, (a.lng - b.lng) * Math.cos(a.lat * Math.PI / 180)) * 11_120) / 100
interface Place { lat: number, lng: number }
servlet(164, (query) => {
  const { lat, lng, range, max = Infinity } = query.sign ? unsealed(query.sign) : query
  const here = { lat: Number(lat), lng: Number(lng) }
  return companies()
    .map(({ id, name, address, lat, lng }) => ({ id, name, addr: address, lat, lng, distance: distance(here, { lat, lng }) } satisfies NearbyCompany))
    .filter(({ distance }) => distance <= Number(range))
    .sort((a, b) => a.distance - b.distance)
    .slice(0, Number(max))
})

/** The agents' quotes that match the filters, without the filter `but`. */
function agency({ tradeNameId, manufacturerId, cityId, keyword }: AgentQuery, but?: keyof AgentQuery) {
  return agentOffers().map(offer => ({ ...offer, city: cityNamed(offer.quote.cityName) })).filter(({ agent, grade, city }) => matching([agent], keyword, 'name', 'agentOf').length
    && (but === 'tradeNameId' || fits(tradeNameId, grade.tradeNameId))
    && (but === 'manufacturerId' || fits(manufacturerId, grade.manufacturerId))
    && (but === 'cityId' || fits(cityId, city.id)))
}

gateway.post('/portal/recommendedAgent/m/getList', ({ body }) => agentsIn(agency(body)).map(({ agent, offers }): Agent => ({
  userId: agent.id,
  companyLogo: agent.logo,
  companyName: agent.name,
  agentBrand: agent.agentOf,
  supplyProducts: offers.slice(0, 3).map(({ grade, quote }): SupplyQuote => ({
    id: quote.id,
    typeId: 0,
    userId: agent.id,
    tradeName: grade.tradeName,
    modelName: grade.modelName,
    manufacturerName: grade.manufacturerName,
    price: quote.price,
  })),
})))
gateway.post('/portal/recommendedAgent/m/getQueryParameters', ({ body }): AgentOptions => ({
  tradeProductList: distinct(agency(body, 'tradeNameId').map(({ grade }) => ({ id: grade.tradeNameId, name: grade.tradeName }))),
  manufacturerList: distinct(agency(body, 'manufacturerId').map(({ grade }) => ({ id: grade.manufacturerId, name: grade.manufacturerName }))),
  addressList: distinct(agency(body, 'cityId').map(({ city }) => city)),
}))
gateway.get('/portal/recommendedAgent/getAgentList', (): Joined[] => companies().filter(({ agentOf }) => agentOf).slice(-5).map(({ id, name }) => ({ id, companyName: name })))

const offered = ({ tradeNameId, keyword }: StoreQuery) => matching(modifiedPlastics.rows, keyword, 'tradeName', 'manufacturerName', 'modelName', 'supplierName').filter(row => fits(tradeNameId, row.tradeNameId))
gateway.post('/portal/leaguer/m/getAppModifiedFlagshipStore', ({ body }) => storesOf(offered(body), Infinity))
gateway.post('/portal/leaguer/m/getAppModifiedFlagshipStoreTradeName', ({ body }): TradeName[] => {
  const stores = new Set(storesOf(offered(body), Infinity).map(({ id }) => id))
  return distinct(offered(body).filter(({ userId, status }) => status === 0 && stores.has(userId)).map(({ tradeNameId, tradeName = '' }) => ({ id: Number(tradeNameId), name: tradeName })))
})
