import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import type { Figure } from '@/utils/numberFormat'

const root = '/portal/industryData/hotSearch/m'

/** What was searched for in a period, the most wanted first. */
export interface SearchedWord { keyname?: string, thisTimeCount?: Figure, lastTimeCount?: Figure }
export interface BoardReply {
  startTime?: string | null
  endTime?: string | null
  hotSearchIndex?: SearchedWord[]
  hotSearchIndexVOS?: SearchedWord[]
}
export const getHotBoard = (path: string) => http.get<BoardReply | null>(pathTo`${root}/${path}`)

export interface SearchedDay { dateTime: string | number, quantity?: Figure }
/** The days come bare or under one of many names. */
export type TrendReply = SearchedDay[] | Record<string, unknown> | null
export const getWordTrend = (keyword: string, day: number) => http.get<TrendReply>(`${root}/getHotKeywordIndex`, { keyword, day })
