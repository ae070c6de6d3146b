import { type MarketId, quoteMarkets } from '../../src/component/product/quoteMarkets'
import type { PropertyCondition } from '../../src/packageWxb/api/grades'
import type { QuoteSearch, SearchRow } from '../../src/pages/providerList/api'
import { modifiedPlastics } from '../catalogue'
import { fits, gateway, paged, saysAll } from '../core'
import { type Datasheet, facetOf, indicatorsOf, searchDatasheets } from '../datasheets'
import { today, yesterday } from '../materials'
import { cityNamed } from '../regions'
import { publishedQuotes } from './ownQuotes'
import { deliveryCity, deliveryRegions, type Offer, referencePrice, sellersOf } from './quotes'

/** The markets with quotes for a grade. All grades are in the mainland's spot market, and some in the others; besides, there are the members' quotes. */
const offersOf = (sheet: Datasheet) => ([0, 1, 2, 3] as const).flatMap((market: MarketId) => ([0, 1] as const).map((second): Offer => ({ market, grade: sheet, second })))
  .filter(({ market, second }) => second ? market === 0 && sheet.id % 9 === 4 : sheet.id % (market + 1) === 0 || publishedQuotes(market, sheet.modelId, 0).length)
  .filter(offer => sellersOf(offer).count)

const names = ({ tradeNameId, tradeName, manufacturerId, manufacturerName, modelId, modelName }: Datasheet) => ({ tradeNameId, tradeName, manufacturerId, manufacturerName, modelId, modelName })
const labelled = (sheet: Datasheet) => ({
  ...names(sheet),
  applicationAreas: sheet.applicationArea.split('、'),
  materialBehaviors: sheet.materialBehavior.split('、'),
  indicators: indicatorsOf(sheet),
})

/** A row of the search. It names the supplier only if there is just one. */
function row(offer: Offer, sheet: Datasheet): SearchRow {
  const { count, first } = sellersOf(offer)
  const { id = 0, userId, supplierName, sincerityGold, ifProxy } = count === 1 ? first! : {} as Partial<SearchRow>
  return {
    ...labelled(sheet),
    id,
    userId,
    typeId: offer.market,
    priceType: 0,
    ifFupai: offer.second,
    cityId: offer.market < 2 ? cityNamed(deliveryCity(offer)).id : '',
    cityName: deliveryCity(offer),
    supplierCount: count,
    supplierName,
    sincerityGold,
    ifProxy,
    price: referencePrice(offer, today()),
    yesterdayPrice: referencePrice(offer, yesterday()),
  }
}

type Modified = typeof modifiedPlastics.rows[number] & Pick<SearchRow, 'cityId' | 'cityName'>
const cityText = ({ cityName }: Modified) => (cityName ?? '').replace(/市$/, '')
const modified = (plastic: Modified): SearchRow => ({
  id: plastic.id,
  priceId: plastic.id,
  priceType: 1,
  typeId: 0,
  userId: plastic.userId,
  tradeName: plastic.tradeName,
  manufacturerName: plastic.manufacturerName,
  modelName: plastic.modelName,
  supplierName: plastic.supplierName,
  applicationAreas: plastic.applicationAreas,
  materialBehaviors: plastic.materialBehaviors,
  cityId: plastic.cityId,
  cityName: cityText(plastic),
  supplierCount: 1,
  price: Number(plastic.price) || 0,
})
const isWanted = ({ status, tradeName, manufacturerName, modelName, materialBehaviors, applicationAreas }: Modified, search: QuoteSearch) => status === 0
  && saysAll(`${tradeName} ${manufacturerName} ${modelName}`, search.keyword)
  && fits(search.tradeName, tradeName)
  && fits(search.manufacturerName, manufacturerName)
  && (!search.materialBehavior || materialBehaviors?.includes(String(search.materialBehavior)))
  && (!search.applicationArea || applicationAreas?.includes(String(search.applicationArea)))

const ranges = [['冲击强度', 'isosbn'], ['拉伸强度', 'tensileStrength'], ['热变形温度', 'hdt'], ['熔体流动速率', 'mfr'], ['密度', 'density']] as const
const bound = (typed: unknown) => typed === '' || typed === undefined ? undefined : Number(typed)
const conditions = (search: QuoteSearch) => ranges.flatMap(([name, field]): Partial<PropertyCondition>[] => {
  const [from, to] = [bound(search[`${field}Start`]), bound(search[`${field}End`])]
  return from === undefined && to === undefined ? [] : [{ classificationSubClassName: name === '冲击强度' ? '悬臂梁缺口冲击强度' : name, testResultStart: from, testResultEnd: to }]
}) as PropertyCondition[]

const kinds = ['原料', '改性新材料']

gateway.post('/search/price/m/list', ({ sealed }) => {
  const search = sealed as QuoteSearch & { keyword: string }
  const known = searchDatasheets({ keyword: search.keyword })
  const wanted = conditions(search)
  const raw = searchDatasheets({ ...search as Record<string, string>, physicalProperty: wanted }).flatMap(sheet =>
    offersOf(sheet).map(offer => ({ kind: kinds[0], market: offer.market, city: deliveryCity(offer), row: () => row(offer, sheet) })))
  const compounds = (wanted.length ? [] : modifiedPlastics.rows as Modified[]).filter(plastic => isWanted(plastic, search))
    .map(plastic => ({ kind: kinds[1], market: 0, city: cityText(plastic), row: () => modified(plastic) }))
  const found = [...raw, ...compounds].sort((a, b) => a.market - b.market)
    .filter(({ kind, market, city }) => fits(search.priceTypeName, kind) && fits(search.typeId, market) && fits(search.cityName, city))
  const page = paged(found, search)
  return {
    page: { ...page, records: page.records.map(({ row }) => row()) },
    supplierCount: found.length,
    tradeName: facetOf(known, 'tradeName'),
    manufacturer: facetOf(known, 'manufacturerName'),
    cityNames: deliveryRegions,
    priceTypeName: kinds,
    typeName: quoteMarkets.map(({ delivery }) => delivery),
    materialBehaviors: facetOf(known, 'materialBehavior'),
    applicationAreas: facetOf(known, 'applicationArea'),
  }
})

/** The promoted quote above the results: its supplier has paid for it. */
gateway.post('/search/price/getSearchPriceAd', ({ body }) => {
  const offers = searchDatasheets({ keyword: body.keyword }).map((grade): Offer & { grade: Datasheet } => ({ market: 0, grade, second: 0 }))
  const offer = offers.find(offer => sellersOf(offer).promoted)
  if (!offer) return null
  const { id, userId, supplierName, sincerityGold, ifProxy, price } = sellersOf(offer).promoted!
  return { ...row(offer, offer.grade), id, userId, supplierName, sincerityGold, ifProxy, price }
})
