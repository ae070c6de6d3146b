import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'
import { namedOf, recordsOf } from '@/utils/records'
import { getMasterbatchTypes, type Named } from '../picker/api'
import type { PackingMaterial, QuoteLists, StationQuote } from './stationQuote'
import { type Station, type StationKind, stationKinds } from './stations'

const root = (station: Station, kind: StationKind) => `/member/${station}/${stationKinds[kind].path}/m`

export const getStationQuote = (station: Station, kind: StationKind, id: number | string) =>
  gateway.get<StationQuote>(pathTo`${root(station, kind)}/getDetails/${id}`)

export function saveStationQuote(station: Station, kind: StationKind, quote: StationQuote) {
  if (!quote.id) return gateway.post<unknown>(`${root(station, kind)}/add`, quote)
  const put = station === 'international' && kind === 3 ? gateway.post : gateway.put
  return put<unknown>(pathTo`${root(station, kind)}/${kind === 4 ? 'updateById' : 'update'}`, quote)
}

/** Loads the lists for a form of this kind. */
export async function getQuoteLists(kind: StationKind): Promise<QuoteLists> {
  const [packings, materials, types] = await Promise.all([
    gateway.get('/member/packingSpecification/getInternationList'),
    gateway.get('/member/packingSpecification/getPackingMaterial'),
    kind === 4 ? getMasterbatchTypes() : [],
  ])
  return { packings: namedOf<Named>(packings), materials: namedOf<PackingMaterial>(materials), types }
}

/** Gives the price of a US dollar in yuan. */
export const getPriceExchange = () => gateway.get<{ priceAmerica?: number | string } | null>('/member/vietnam/vietnamPrice/getPriceExchange')

export interface Port { id: number | string, portName: string }
/** Gives the records of a reply, which may hold them in `data`. */
export const listOf = <T>(reply: unknown) => recordsOf<T>((reply as { data?: unknown } | null)?.data ?? reply)
/** Gives the ports for the quotes of a station. */
export async function getPorts(station: Station): Promise<Port[]> {
  const reply = await gateway.get(station === 'international' ? '/member/international/getPort' : '/member/vietnam/vietnamPrice/getEnglishPricePort')
  return listOf<Partial<Port> & { name?: string }>(reply).flatMap(({ id, portName, name = '' }) => id && (portName || name) ? [{ id, portName: portName || name }] : [])
}

/** A quote in the supplier's own list. */
export interface ListedQuote extends Omit<StationQuote, 'deliveryTerms'> {
  /** The international station's trade term, here by its name. */
  deliveryTerms?: string | null
  /** 1: second-grade goods. */
  ifFupai?: number | null
  /** 0 valid, 1 withdrawn, 2 expired. */
  status?: number | string | null
  /** 2: refused; `reply` says why. */
  auditStatus?: number | string | null
  reply?: string | null
  /** 1: with an invoice. */
  ptype?: number | string | null
}
/** The filters of the list; an empty text where nothing is chosen. */
export interface QuoteFilter { keyword: string, priceType?: number | string, status?: number | string, deliveryTerms?: number | string }

const lists: Record<Station, { root: string, remove: string, scheme: { schemeType?: 1 } }> = {
  vietnam: { root: '/member/vietnam/vietnamPrice', remove: '/member/vietnam/vietnamPrice/deleteAll', scheme: { schemeType: 1 } },
  international: { root: '/member/international/m', remove: '/member/englishPrice/deleteAll', scheme: {} },
}

/** Gives a page of the supplier's quotes. `valid` is the number of quotes that buyers can see. */
export async function getListedQuotes(station: Station, filter: QuoteFilter, currentPage: number) {
  const { root, scheme } = lists[station]
  const reply = await gateway.post<{ page: PageReply<ListedQuote>, effectiveOffer?: number } | null>(`${root}/getList`, { ...filter, ...scheme, currentPage, size: 100, priceId: 0 })
  return { ...reply?.page as PageReply<ListedQuote>, valid: reply?.effectiveOffer ?? 0 }
}

const asNumber = (figure?: number | string | null) => figure == null || figure === '' ? figure : Number(figure)
/** The fields that a change in the list sends: these for every quote, the next ones for quotes in containers, too. */
const sent = [
  'id', 'version', 'priceType', 'tradeNameId', 'manufacturerId', 'manufacturerName', 'modelId', 'modelName', 'portId', 'leaguerLinkmanId', 'periodOfValidity',
  'price', 'quantity',
] as const
const sentOfContainers = ['containerQuantity', 'containerWeight', 'standardContainers'] as const
const taken = <K extends keyof ListedQuote>(quote: ListedQuote, keys: readonly K[]) =>
  Object.fromEntries(keys.map(key => [key, quote[key]])) as Pick<ListedQuote, K>

export function changedQuote(station: Station, quote: ListedQuote) {
  if (station === 'international') return { ...taken(quote, sent), ...Number(quote.shipmentType) === 1 && taken(quote, sentOfContainers) }
  return {
    ...taken(quote, sent),
    ...lists.vietnam.scheme,
    price: asNumber(quote.price),
    quantity: asNumber(quote.quantity),
    ...Number(quote.priceType) === 0
      ? { ...taken(quote, sentOfContainers), containerWeight: asNumber(quote.containerWeight) }
      : { containerQuantity: '', containerWeight: '', standardContainers: '' },
  }
}
/** The server's reply to `changeQuotes`, `withdrawQuotes` and `deleteQuotes` may be a text to show. */
export const changeQuotes = (station: Station, quotes: readonly ListedQuote[]) =>
  gateway.put<unknown>(`${lists[station].root}/updateAll`, quotes.map(quote => changedQuote(station, quote)))
const named = (quotes: readonly ListedQuote[]) => quotes.map(({ id, priceType }) => ({ id, priceType }))
export const withdrawQuotes = (station: Station, quotes: readonly ListedQuote[]) => gateway.post<unknown>(`${lists[station].root}/removeAll`, named(quotes))
export const deleteQuotes = (station: Station, quotes: readonly ListedQuote[]) => gateway.post<unknown>(lists[station].remove, named(quotes))
