import type { PlantNotice } from '../../src/packageHysj/api/plants'
import { gateway, paged } from '../core'
import { daysAgo, grades, manufacturers } from '../materials'

const root = '/portal/industryData/equipmentStatus/m'
const areas = ['浙江宁波', '广东惠州', '福建泉州', '山东烟台', '江苏连云港', '天津滨海', '辽宁大连', '上海金山', '广西钦州', '海南洋浦', '四川彭州', '陕西榆林']

/** The states of a plant, one after the other, again and again. */
const course = [
  '装置正常运行，开工负荷95%',
  '装置受原料供应影响降负荷至75%运行',
  '装置计划下周起停车检修，预计15天',
  '装置停车检修中，重启时间待定',
  '装置已重启并产出合格品，负荷逐步提升',
]

/** Every producer has a plant for each product, with a notice about every ten days. */
const notices = [...new Map(grades.map(grade => [`${grade.tradeName}|${grade.manufacturerName}`, grade])).values()]
  .flatMap(({ tradeName, manufacturerName, manufacturerId }, plant) => Array.from({ length: 80 }, (_, n): PlantNotice => ({
    dateTime: `${daysAgo(plant * 7 % 11 + n * (9 + plant % 4))} 00:00:00`,
    manufacturerName,
    area: areas[manufacturerId % areas.length],
    tradeName,
    equipmentStatus: `${tradeName}${course[(plant + course.length * 80 - n) % course.length]}`,
    capacity: plant % 4 ? 10 + plant * 7 % 50 + plant % 2 / 2 : null,
  })))
  .sort((a, b) => a.dateTime! < b.dateTime! ? 1 : -1)

type Choice = Partial<Record<'tradeName' | 'manufacturerName' | 'area' | 'startTime' | 'endTime', string>>
const found = ({ tradeName, manufacturerName, area, startTime = '', endTime = '9' }: Choice) => notices.filter(notice =>
  (!tradeName || notice.tradeName === tradeName)
  && (!manufacturerName || notice.manufacturerName === manufacturerName)
  && (!area || notice.area === area)
  && notice.dateTime!.slice(0, 10) >= startTime && notice.dateTime!.slice(0, 10) <= endTime)

gateway.post(`${root}/getParameter`, ({ body }) => {
  const makers = new Set(found(body).map(({ manufacturerName }) => manufacturerName))
  return {
    tradeNames: [...new Set(grades.map(({ tradeName }) => tradeName)), '合计'],
    manufacturerNames: manufacturers.filter(({ name }) => makers.has(name)).map(({ name }) => ({ name })),
  }
})
/** Everybody sees the notices of the last month; older ones are for members. */
gateway.post(`${root}/getList`, ({ body }) => paged(found({ ...body, startTime: daysAgo(30) }), body))
gateway.post(`${root}/getHistoryList`, ({ me, body }) => me && paged(found(body).map(({ capacity: _, ...notice }) => notice), body))
