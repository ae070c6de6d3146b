import type { MembershipDetail } from '../../src/component/member/permissionPopup/memberships'
import type { ExportDay, Grade, PriceHistory } from '../../src/packageHysj/marketPriceDetail/api'
import { type Asked, gateway, Refusal } from '../core'
import { dayBefore, daysAgo, daysBetween, gradeOf, gradePrice, grades, random, today, yesterday } from '../materials'
import { has, type Member } from '../members'
import { cityNamed } from '../regions'
import { supplyOf } from './quotes'

/** The cities with prices, and the difference from those in 东莞. */
const places = ([['东莞', 0], ['上海', -60], ['宁波', -90], ['苏州', -50], ['厦门', 40], ['青岛', -110], ['天津', -130], ['成都', 160]] as const)
  .map(([name, distance]) => ({ id: cityNamed(name).id, name, distance }))

const gradeAsked = ({ modelId, tradeNameId, tradeName, modelName, manufacturerName }: Partial<Grade>) =>
  gradeOf(modelId)
  ?? grades.find(grade => modelName && grade.modelName === modelName && grade.tradeName === tradeName && (!manufacturerName || grade.manufacturerName === manufacturerName))
  ?? (modelId || modelName ? undefined : grades.find(grade => grade.tradeNameId === Number(tradeNameId) || grade.tradeName === tradeName))

/** The cities with prices for this grade: some grades have few. */
export const placesOf = (modelId: number) => places.slice(0, 1 + modelId * 7 % places.length)

gateway.post('/search/referencePrice/m/getCityList', ({ me, body }) => {
  const grade = me && gradeAsked(body)
  return grade ? placesOf(grade.modelId).map(({ id, name }) => ({ id, name })) : []
})

/** Refuses members without the price history or the industry data membership. */
const mayReadHistory = (asked: Asked) => has(asked.me, 'history') || asked.entitled('industry')

/** A grade's price in a city and its page views, on the days of the request. */
function historyAsked(body: Asked['body']) {
  const { startTime, endTime, cityId, cityName } = body
  const grade = gradeAsked(body)
  if (!grade) return undefined

  const open = placesOf(grade.modelId)
  const place = open.find(({ id, name }) => id === cityId || name === cityName) ?? open[0]!
  const priceAt = (day: string) => gradePrice(grade, day) + place.distance
  const days = daysBetween(startTime, endTime < today() ? endTime : today()).map((dateTime) => {
    const day = Date.parse(dateTime) / 86_400_000
    const chance = random(day * 1595 + grade.modelId)()
    const attention = 110 + 60 * Math.sin(day / 13 + grade.modelId) + 24 * chance
    return { dateTime, price: priceAt(dateTime), pv: chance < 0.05 ? 0 : Math.round(attention) }
  })
  return { grade, priceAt, days }
}

gateway.post('/search/historicalPrice/m/getLineChar', (asked): PriceHistory => {
  mayReadHistory(asked)
  const history = historyAsked(asked.body)
  if (!history) return { historicalPrice: [] }
  const { grade, priceAt, days } = history
  return {
    historicalPrice: days,
    referencePrice: priceAt(today()),
    yesterdayReferencePrice: priceAt(yesterday()),
    supplierCount: supplyOf(grade),
    groupId: grade.modelId % 5 ? grade.modelId : '',
  }
})

/** The number of downloads, by member and day. */
const downloads = new Map<string, number>()
const downloadsOf = ({ id }: Member) => `${id}/${today()}`
function quotaOf({ me }: Asked) {
  const onTrial = has(me, 'industry') && me.bought.industry!.onTrial
  const permission = has(me, 'industry') && !onTrial ? 3 : has(me, 'history') ? 2 : onTrial ? 1 : 0
  const total = [0, 1, 20, 100][permission]!
  return { permission, total, surplus: total - (downloads.get(downloadsOf(me)) ?? 0) }
}
gateway.get('/search/historicalPrice/m/exporCount', quotaOf)
gateway.post('/search/historicalPrice/m/v1/exportList', (asked): ExportDay[] => {
  if (quotaOf(asked).surplus <= 0) throw new Refusal(500, '今日下载额度已用完')
  downloads.set(downloadsOf(asked.me), (downloads.get(downloadsOf(asked.me)) ?? 0) + 1)
  const { days = [], priceAt } = historyAsked(asked.body) ?? {}
  return days.map(({ dateTime, price, pv }) => {
    const yesterdayPrice = priceAt!(dayBefore(dateTime))
    return { dateTime, price, pv, yesterdayPrice, amountOfIncrease: price - yesterdayPrice, changepercent: (price - yesterdayPrice) / yesterdayPrice * 100 }
  })
})

const option = (id: number, price: number, numberOfType: number, numberTimeOfService: number, recommend = 0) => ({ id, price, numberOfType, numberTimeOfService, recommend, enable: 1 })
const memberships: Record<string, MembershipDetail> = {
  3: { name: '塑胶原料历史价格会员', openType: 118, priceServices: [option(1, 199, 2, 1), option(2, 69, 1, 3)] },
  4: { name: '行业数据会员', openType: 119, priceServices: [option(3, 299, 1, 1), option(4, 1999, 2, 1, 1)] },
}
gateway.get('/member/memberServices/getDateils/:card', (asked) => {
  const card = asked.param('card')
  if (!memberships[card]) throw new Refusal(500, '会员服务不存在')
  return { ...memberships[card], permission: asked.visitor?.bought.industry ? 1 : 0 }
})

gateway.get('/user/leaguer/m/trialIndustryDataMember', ({ me }) => {
  if (me.bought.industry) throw new Refusal(500, '单个账号仅可申请一次')
  me.bought.industry = { until: daysAgo(-3), onTrial: true }
})
