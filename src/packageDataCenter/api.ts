import { gateway, type PageReply } from '@/core/request'
import { recordsOf } from '@/utils/records'

/** Both days are included; YYYY-MM-DD. */
export interface FlowPeriod { startTime: string, endTime: string }

type Count = number | string | null

export interface DataOverview {
  /** Today's valid listings by kind. */
  rawMaterial?: Count
  modified?: Count
  rebirth?: Count
  adjuvant?: Count
  dull?: Count
  yesterdayPageView?: Count
  /** The change against the day before. */
  yesterdayPageViewLinkRelative?: Count
  /** Companies that have asked for the member's number in the last 30 days. */
  potentialCustomerVolume?: Count
  yesterdayPotentialCustomerVolume?: Count
}

export interface FlowDayRecord {
  dateTime: string
  pv: Count
  uv: Count
  /** The change against the day before. */
  pVLinkRelative: Count
  uVLinkRelative: Count
}

export interface FlowRegionRecord { provinceName: string, pv: Count, uv: Count }

export interface FlowVisitRecord {
  dateTime: string
  ipProvinceName: string
  /** Index into `visitProductType`. */
  productType: number
  productName?: string | null
}

export const getDataOverview = async () => await gateway.get<DataOverview | null>('/member/homepage/m/geDataOverview') ?? {}

/** The oldest day first. */
export const getFlowDays = async ({ startTime, endTime }: FlowPeriod) =>
  recordsOf<FlowDayRecord>(await gateway.post('/member/flowStatisticsUser/m/getLineChartList', { endTime, startTime }))

/** The province with the most views first. */
export const getFlowRegions = async ({ startTime, endTime }: FlowPeriod) =>
  recordsOf<FlowRegionRecord>(await gateway.post('/member/flowStatisticsUserRegion/m/getMapList', { endTime, startTime }))

export const getVisits = ({ startTime, endTime }: FlowPeriod, currentPage: number, size: number) =>
  gateway.post<PageReply<FlowVisitRecord>>('/member/flowStatisticsUserVisitDetails/m/getList', { endTime, startTime, currentPage, size })
