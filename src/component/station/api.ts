import { gateway } from '@/core/request'
import { recordsOf } from '@/utils/records'
import { getMasterbatchTypes, type Named } from '../picker/api'
import type { PackingMaterial, QuoteLists, StationQuote } from './stationQuote'
import { type Station, type StationKind, stationKinds } from './stations'

const root = (station: Station, kind: StationKind) => `/member/${station}/${stationKinds[kind].path}/m`

export const getStationQuote = (station: Station, kind: StationKind, id: number | string) =>
  gateway.get<StationQuote>(`${root(station, kind)}/getDetails/${id}`)

export function saveStationQuote(station: Station, kind: StationKind, quote: StationQuote) {
  if (!quote.id) return gateway.post<unknown>(`${root(station, kind)}/add`, quote)
  const put = station === 'international' && kind === 3 ? gateway.post : gateway.put
  return put<unknown>(`${root(station, kind)}/${kind === 4 ? 'updateById' : 'update'}`, quote)
}

/** What the forms of a kind let choose from. */
export async function getQuoteLists(kind: StationKind): Promise<QuoteLists> {
  const [packings, materials, types] = await Promise.all([
    gateway.get('/member/packingSpecification/getInternationList'),
    gateway.get('/member/packingSpecification/getPackingMaterial'),
    kind === 4 ? getMasterbatchTypes() : [],
  ])
  return { packings: recordsOf<Named>(packings), materials: recordsOf<PackingMaterial>(materials), types }
}

/** Yuan for a US dollar. */
export const getPriceExchange = () => gateway.get<{ priceAmerica?: number | string } | null>('/member/vietnam/vietnamPrice/getPriceExchange')

export interface Port { id: number | string, portName: string }
/** The ports that a station's quotes can name. */
export const getPorts = async (station: Station) =>
  recordsOf<Port>(await gateway.get(station === 'international' ? '/member/international/getPort' : '/member/vietnam/vietnamPrice/getEnglishPricePort'))
