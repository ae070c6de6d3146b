import type { BoardReply, SearchedDay } from '../../src/packageHysj/api/hotSearch'
import { gateway } from '../core'
import { daysAgo, daysBetween, grades, random, tradeNames, yesterday } from '../materials'

/** The searched words: trade names, some with a model. */
const words = tradeNames.flatMap(({ name }, at) => at % 3 ? [name] : [name, `${name} ${grades.find(({ tradeName }) => tradeName === name)?.modelName}`])

/** How often a word was searched on a day. */
function searches(word: string, day: string) {
  const seed = [...word].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 9973
  const n = Date.parse(day) / 86_400_000
  return Math.round((400 + seed % 5200) * (1 + 0.3 * Math.sin(n / 9 + seed) + 0.15 * random(n * 1595 + seed)()))
}
const searchesOf = (word: string, days: string[]) => days.reduce((sum, day) => sum + searches(word, day), 0)

/** The most searched words of the last days up to yesterday, compared with as many days before. */
function board(length: number): BoardReply {
  const [days, before] = [daysBetween(daysAgo(length), yesterday()), daysBetween(daysAgo(length * 2), daysAgo(length + 1))]
  return {
    startTime: `${days[0]} 00:00:00`,
    endTime: `${yesterday()} 23:59:59`,
    hotSearchIndex: words
      .map(keyname => ({ keyname, thisTimeCount: searchesOf(keyname, days), lastTimeCount: searchesOf(keyname, before) }))
      .sort((a, b) => b.thisTimeCount - a.thisTimeCount)
      .slice(0, 20),
  }
}
gateway.get('/portal/industryData/hotSearch/m/yestoday', () => board(1))
gateway.get('/portal/industryData/hotSearch/m/moth', () => board(30))

gateway.get('/portal/industryData/hotSearch/m/getHotKeywordIndex', asked => ({
  list: words.includes(asked.query('keyword'))
    ? daysBetween(daysAgo(Number(asked.query('day'))), yesterday()).map((dateTime): SearchedDay => ({ dateTime, quantity: searches(asked.query('keyword'), dateTime) }))
    : [],
}))
