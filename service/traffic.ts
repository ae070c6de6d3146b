import { dayBefore, daysAgo, daysBetween, grades, random, timeText, today, yesterday } from './materials'
import type { Member } from './members'

/** One look at a member's shop or at one of his listings. */
interface Visit {
  time: string
  province: string
  /** 0 raw material, 1 modified, 2 recycled, 3 additive, 4 idle stock, 5 shop, 6 article, 7 film. */
  kind: number
  name: string
  visitor: number
  /** The visitor asked for the phone number. */
  called: boolean
}

/** By member: the visits on a working day, and how many days ago the shop has opened. */
const shops: Record<number, [busy: number, opened: number]> = { 101: [6, 60], 102: [38, 400], 105: [15, 7] }

/** Of a hundred visits, about so many come from each province. */
const shares: [string, number][] = [
  ['广东', 24], ['浙江', 18], ['江苏', 15], ['山东', 9], ['上海', 7], ['福建', 6], ['安徽', 5], ['河北', 3.5], ['四川', 2.5], ['湖北', 2.2], ['天津', 1.8], ['河南', 1.5],
  ['重庆', 1], ['湖南', 0.9], ['辽宁', 0.7], ['北京', 0.6], ['江西', 0.5], ['广西', 0.4], ['陕西', 0.3], ['香港', 0.2], ['台湾', 0.2], ['内蒙古', 0.1],
]
function provinceAt(share: number) {
  let left = share * shares.reduce((sum, [, part]) => sum + part, 0)
  return shares.find(([, part]) => (left -= part) < 0)?.[0] ?? '广东'
}

const named: [kind: number, name: (pick: number) => string][] = [
  [0, (pick) => {
    const { tradeName, modelName, manufacturerName } = grades[Math.floor(pick * 12) * 7]!
    return `${tradeName} ${modelName} ${manufacturerName}`
  }],
  [1, pick => ['PA66 增强 黑色', 'PC 阻燃 V0 白色', 'PP 增韧 本色'][Math.floor(pick * 3)]!],
  [2, pick => ['再生ABS 黑色颗粒', '再生PP 灰色颗粒'][Math.floor(pick * 2)]!],
  [3, () => '抗氧剂 1010'],
  [4, () => 'POM 库存尾料'],
  [5, () => ''],
  [6, () => '改性尼龙怎样选型'],
  [7, () => '车间实拍'],
]
/** The kinds of nine in ten visits; the tenth has one of the others. */
const kinds = [0, 0, 0, 0, 1, 1, 2, 5, 5]

const twoDigits = (value: number) => String(value).padStart(2, '0')
const known = new Map<string, Visit[]>()

/** The visits of one day, in the order they came; of today those until now. */
export function visitsOn(member: Member, date: string): Visit[] {
  const [busy, opened] = shops[member.id] ?? [0, 0]
  if (busy === 0 || date < daysAgo(opened) || date > today()) return []
  const key = `${member.id} ${date}`
  if (!known.has(key)) {
    const next = random(member.id * 7919 + Date.parse(date) / 86_400_000 * 104729)
    const isWeekend = [0, 6].includes(new Date(date).getUTCDay())
    const count = Math.round(busy * (isWeekend ? 0.35 : 1) * (0.75 + next() * 0.5))
    known.set(key, Array.from({ length: count }, () => {
      const minute = 7 * 60 + Math.floor(next() * 15 * 60)
      const [kind, name] = named[kinds[Math.floor(next() * 10)] ?? 3 + Math.floor(next() * 5)]!
      const visitor = Math.floor(next() * busy * 4)
      return {
        time: `${date} ${twoDigits(Math.floor(minute / 60))}:${twoDigits(minute % 60)}:${twoDigits(Math.floor(next() * 60))}`,
        // Depends on the visitor alone: all his visits come from the same province.
        province: provinceAt(random(visitor * 6007 + member.id)()),
        kind,
        name: name(next()),
        visitor,
        called: next() < 0.05,
      }
    }).sort((a, b) => a.time.localeCompare(b.time)))
  }
  const now = timeText()
  return known.get(key)!.filter(({ time }) => time <= now)
}

export const visitsBetween = (member: Member, start: string, end: string) => daysBetween(start, end).flatMap(day => visitsOn(member, day))
export const visitors = (visits: Visit[]) => new Set(visits.map(({ visitor }) => visitor)).size
const callers = (visits: Visit[]) => visitors(visits.filter(({ called }) => called))

/** The figures of the last days for the member centre and the data centre. */
export function trafficFigures(member: Member) {
  const last = visitsOn(member, yesterday())
  return {
    yesterdayPageView: last.length,
    yesterdayPageViewLinkRelative: last.length - visitsOn(member, dayBefore(yesterday())).length,
    potentialCustomerVolume: callers(visitsBetween(member, daysAgo(30), today())),
    yesterdayPotentialCustomerVolume: callers(last),
  }
}
