import type { DataOverview, FlowDayRecord, FlowPeriod, FlowRegionRecord, FlowVisitRecord } from '../../src/packageDataCenter/api'
import { gateway, paged } from '../core'
import { dayBefore, daysBetween } from '../materials'
import { trafficFigures, visitors, visitsBetween, visitsOn } from '../traffic'
import { recordOf } from './memberCentre'

gateway.get('/member/homepage/m/geDataOverview', ({ me }): DataOverview => {
  const { rawMaterial = 0, modified = 0, rebirth = 0, adjuvant = 0, masterBatch = 0, dull = 0 } = recordOf(me)
  // Masterbatches count as additives here, as in the membership.
  return { rawMaterial, modified, rebirth, adjuvant: adjuvant + masterBatch, dull, ...trafficFigures(me) }
})

gateway.post('/member/flowStatisticsUser/m/getLineChartList', ({ me, body }): FlowDayRecord[] => {
  const { startTime, endTime }: FlowPeriod = body
  const countsOn = (day: string) => {
    const visits = visitsOn(me, day)
    return { pv: visits.length, uv: visitors(visits) }
  }
  const days = daysBetween(startTime, endTime).map((dateTime) => {
    const [now, before] = [countsOn(dateTime), countsOn(dayBefore(dateTime))]
    return { dateTime, ...now, pVLinkRelative: now.pv - before.pv, uVLinkRelative: now.uv - before.uv }
  })
  // The statistics begin with the shop's first visitor.
  const first = days.findIndex(({ pv }) => pv > 0)
  return first < 0 ? [] : days.slice(first)
})

gateway.post('/member/flowStatisticsUserRegion/m/getMapList', ({ me, body }): FlowRegionRecord[] => {
  const visits = visitsBetween(me, body.startTime, body.endTime)
  return [...new Set(visits.map(({ province }) => province))].map((provinceName) => {
    const own = visits.filter(({ province }) => province === provinceName)
    return { provinceName, pv: own.length, uv: visitors(own) }
  }).sort((a, b) => b.pv - a.pv)
})

gateway.post('/member/flowStatisticsUserVisitDetails/m/getList', ({ me, body }) => {
  const visits = visitsBetween(me, body.startTime, body.endTime).reverse()
  return paged(visits.map(({ time, province, kind, name }): FlowVisitRecord => ({ dateTime: time, ipProvinceName: province, productType: kind, productName: name })), body)
})
