import type { Period } from '@/component/chart/periods'
import { type Rows, rowsOf } from '@/component/chart/rowsOf'
import { http } from '@/core/http'
import type { Figure } from '@/utils/numberFormat'

const root = '/portal/industryData/equipmentStatus/m'

/** A producer's notice on a plant. */
export interface PlantNotice {
  dateTime?: string | null
  manufacturerName?: string | null
  /** The region of the plant. */
  area?: string | null
  tradeName?: string | null
  equipmentStatus?: string | null
  /** Newest capacity, 10,000 tonnes a year. */
  capacity?: Figure
}

/** The filters of the notices; empty ones aren't sent. */
interface PlantChoice { tradeName: string, manufacturerName: string, area?: string }

const given = (choice: PlantChoice) => Object.fromEntries(Object.entries(choice).filter(([, value]) => value))

type Names = (string | { name?: string, label?: string } | null)[] | null
export const getPlantNames = (tradeName: string) =>
  http.read<{ manufacturerNames?: Names, tradeNames?: Names } | null>(`${root}/getParameter`, { currentPage: 1, size: 10, ...tradeName && { tradeName } })

export const getNotices = async (choice: PlantChoice, currentPage: number, size: number) =>
  rowsOf(await http.read<Rows<PlantNotice>>(`${root}/getList`, { currentPage, size, ...given(choice) }))

export const getPastNotices = async ({ range: _, startTime, endTime, ...choice }: PlantChoice & Period, currentPage: number, size: number) =>
  rowsOf(await http.read<Rows<PlantNotice>>(`${root}/getHistoryList`, { currentPage, size, startTime, endTime, ...given(choice) }))
