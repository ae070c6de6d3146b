import { serverInstant, twoDigits } from '@/utils/dates'

/** Tells whether a broadcast is ahead, running or over at `now`. With unreadable times it counts as running, to keep nobody out. */
export function stageOf(start: string, end: string, now = Date.now()) {
  if (now < serverInstant(start)) return 'ahead'
  return now >= serverInstant(end) ? 'over' : 'running'
}

/** Days, hours and minutes until the start; nothing once it has come. */
export function timeUntil(start: string, now = Date.now()) {
  const minutes = Math.floor((serverInstant(start) - now) / 60_000)
  return minutes >= 0 ? [minutes / 1440, minutes / 60 % 24, minutes % 60].map(value => twoDigits(Math.floor(value))) : undefined
}

/** A time without its seconds. */
export const toMinute = (time?: string | null) => String(time ?? '').slice(0, 16)
