/** The servers write China's time, wherever the viewer is. */
function instant(time: string) {
  const [year = NaN, month = 1, day = 1, hours = 0, minutes = 0, seconds = 0] = (String(time ?? '').match(/\d+/g) ?? []).map(Number)
  return Date.UTC(year, month - 1, day, hours - 8, minutes, seconds)
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** How a broadcast stands at `now`. A time that can't be read keeps nobody out. */
export function stageOf(start: string, end: string, now = Date.now()) {
  if (now < instant(start)) return 'ahead'
  return now >= instant(end) ? 'over' : 'running'
}

/** Days, hours and minutes until the start; nothing once it has come. */
export function timeUntil(start: string, now = Date.now()) {
  const minutes = Math.floor((instant(start) - now) / 60_000)
  return minutes >= 0 ? [minutes / 1440, minutes / 60 % 24, minutes % 60].map(value => twoDigits(Math.floor(value))) : undefined
}

/** A time without its seconds. */
export const toMinute = (time?: string | null) => String(time ?? '').slice(0, 16)
