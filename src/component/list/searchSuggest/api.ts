import { newLogin } from '@/core/endpointBases'
import { pathTo } from '@/core/path'
import { olderGateway, requestNew } from '@/core/requestHelpers'

/** What is searched: 0 raw materials, 1 modified, 2 recycled, 3 additives, 4 colour masterbatch, 5 physical properties, 6 companies. */
export type SearchKind = number | string | null

/** Keywords that match what has been typed. */
export async function getSuggestions(keyword: string, kind: SearchKind) {
  const found = Number(kind) === 5
    ? await requestNew<string[]>(`${newLogin}/search/physicalProperty/getMatch`, { keyword })
    // The server numbers colour masterbatch differently here.
    : await requestNew<string[]>(`${newLogin}/search/keyword/getMatch`, { keyword, type: Number(kind) === 4 ? 5 : kind })
  return Array.isArray(found) ? found : []
}

/** The words that are searched most. Here the kinds have other numbers: 1 raw materials, 2 modified, 3 recycled, 5 physical properties, 6 additives. */
export const getHotWords = (kind: number) => olderGateway.get<string[]>(pathTo`/portal/hotSearch/gethotSearch/${kind}`)
