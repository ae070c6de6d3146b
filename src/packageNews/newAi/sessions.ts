import { keepOnPhone } from '@/core/keepOnPhone'
import { userId } from '@/core/session'
import { formatTime, serverInstant, twoDigits } from '@/utils/dates'

export interface Session { sessionId: string | number, question: string, createTime?: string | number }

/** The id of the session in which the member asks; empty if there is none or it is another member's. */
export const currentSession = (): string | number => uni.getStorageSync('aiSessionOwner') === userId() ? uni.getStorageSync('aiSessionId') : ''

export function keepSession(id: string | number) {
  keepOnPhone('aiSessionId', id)
  keepOnPhone('aiSessionOwner', userId())
}

const day = 86_400_000

/** Groups sessions by age, in the order in which they came. */
export function categorizeSessions(sessions: Session[], now = new Date()) {
  const ages = [
    { title: '今天', from: new Date(now).setHours(0, 0, 0, 0) },
    { title: '近7天', from: now.getTime() - 7 * day },
    { title: '近30天', from: now.getTime() - 30 * day },
    { title: '更早', from: -Infinity },
  ]
  const ageOf = ({ createTime }: Session) => ages.find(({ from }) => (timeOf(createTime)?.getTime() ?? -Infinity) >= from)
  return ages.map(age => ({ title: age.title, sessions: sessions.filter(session => ageOf(session) === age) })).filter(({ sessions }) => sessions.length)
}

/** Reads a time, given in milliseconds or as a server's text. */
function timeOf(time?: string | number) {
  const instant = Number(time) || serverInstant(String(time))
  return instant ? new Date(instant) : undefined
}

/** 2025-03-07 09:05 */
export function timeText(time?: string | number) {
  const date = timeOf(time)
  return date ? `${formatTime(date)} ${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}` : ''
}
