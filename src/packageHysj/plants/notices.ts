import { dayText } from '@/component/chart/periods'
import { toNumber } from '@/utils/numberFormat'
import type { getPlantNames, PlantNotice } from '../api/plants'

type Names = NonNullable<Awaited<ReturnType<typeof getPlantNames>>>['tradeNames']

/** The names to filter by, each once. The server also sends sums, and rests of names that it has cut at a comma: they are left out. */
export function namesOf(entries: Names) {
  const names = (entries ?? []).map(entry => String((typeof entry === 'string' ? entry : entry?.name || entry?.label) ?? '').trim())
  return [...new Set(names)].filter(name => name && name !== '合计' && !/^[、,，]/.test(name))
}

/** The status with the plant's newest capacity, unless it tells that itself. */
export function noticeText({ equipmentStatus, capacity }: PlantNotice) {
  const status = String(equipmentStatus ?? '').trim()
  const size = toNumber(capacity)
  return size && !status.includes('最新产能') ? [status, `最新产能${size}万吨/年`].filter(Boolean).join('；') : status
}

/** 2025-03-31 08:00 → 03-31 */
export function monthAndDay(dateTime?: string | null) {
  const date = dayText(dateTime ?? '')
  const [, month, day] = date.match(/\d{4}-(\d{2})-(\d{2})/) ?? date.match(/(\d{2})\D*(\d{2})/) ?? []
  return month ? `${month}-${day}` : ''
}

/** The day of a notice; today where it tells none. */
export function noticeDay(dateTime = '') {
  const day = new Date(`${dayText(dateTime)}T00:00`)
  return Number.isNaN(day.getTime()) ? new Date() : day
}
