import { changeText, direction } from '@/component/chart/changes'
import { fmtInt, toNumber } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'
import type { BoardReply, SearchedWord } from '../api/hotSearch'

/** `key` tells the page of a word on which board it was found. */
export const boards = [
  { label: '昨日热榜', path: 'yestoday', against: '较昨日', key: 'day' },
  { label: '月热榜', path: 'moth', against: '较上月', key: 'month' },
] as const

const dayIn = (time?: string | null) => /\d{4}-\d{2}-\d{2}/.exec(time ?? '')?.[0] ?? time?.trim()

/** The data of a board, as the page shows it. The server has ranked the words. */
export function boardView(reply: BoardReply | null, board: number) {
  return {
    ...boards[board]!,
    period: [...new Set([dayIn(reply?.startTime), dayIn(reply?.endTime)])].filter(Boolean).join(' 至 '),
    rows: recordsOf<SearchedWord>(reply?.hotSearchIndex ?? reply?.hotSearchIndexVOS).map(({ keyname, thisTimeCount, lastTimeCount }) => {
      const [now, before] = [toNumber(thisTimeCount), toNumber(lastTimeCount)]
      const change = now === null || before === null ? 0 : now - before
      return { name: keyname?.trim() || '--', index: fmtInt(now), change: change ? changeText(change, ['↑+', '↓'], fmtInt) : '--', cls: direction(change) }
    }),
  }
}
