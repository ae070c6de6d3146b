import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import type { Figure } from '@/utils/numberFormat'

const root = '/portal/industryData/hotSearch/m'

/** A word with its searches in this period and the one before. Lists have the most searched first. */
export interface SearchedWord { keyname?: string, thisTimeCount?: Figure, lastTimeCount?: Figure }
export interface BoardReply {
  startTime?: string | null
  endTime?: string | null
  hotSearchIndex?: SearchedWord[]
  hotSearchIndexVOS?: SearchedWord[]
}
export const getHotBoard = (path: string) => http.get<BoardReply | null>(pathTo`${root}/${path}`)

export interface SearchedDay { dateTime: string | number, quantity?: Figure }
/** The list of days, bare or in a field whose name varies. */
export type TrendReply = SearchedDay[] | Record<string, unknown> | null
export const getWordTrend = (keyword: string, day: number) => http.get<TrendReply>(`${root}/getHotKeywordIndex`, { keyword, day })
