import type { DatedPrice, PriceReply } from '../../src/packageHysj/priceHistory/api'
import { type Asked, gateway } from '../core'
import { dayBefore, daysAgo, daysBetween, today } from '../materials'
import { has } from '../members'
import { exFactory, exFactoryPrice, international, monomers, termsOf, type WorldPrice, worldPrice } from '../prices'

/** The prices of the request. Without the industry data membership only the last week is open, and at most a month may be asked for. */
function pricesAsked(asked: Asked, unit: string, priceOn: (day: string) => number): DatedPrice[] {
  const { startTime, endTime } = asked.body
  const days = daysBetween(startTime, endTime < today() ? endTime : today())
  if (days.length > 31) asked.entitled('industry')
  const all = has(asked.me, 'industry')
  return days.map((dateTime) => {
    const lock = !all && dateTime < daysAgo(6) && { price: null, locked: true, lockedText: '开通行业数据会员后查看' }
    return { dateTime, unit, price: priceOn(dateTime), yesterdayPrice: priceOn(dayBefore(dateTime)), ...lock }
  })
}

const asking = (prices: WorldPrice[], asked: Asked) => {
  const wanted = asked.me && prices.find(({ eid }) => eid === Number(asked.body.eid))
  return { wanted, terms: prices.filter(({ product, standard }) => product === wanted?.product && standard === wanted.standard) }
}
const pricesOf = (price: WorldPrice, asked: Asked) => pricesAsked(asked, '美元/吨', day => worldPrice(price, day))

gateway.post('/portal/industryData/internationalPrice/m/getChartList', (asked): PriceReply => {
  const { wanted, terms } = asking(international, asked)
  return {
    tradeName: wanted?.product.name,
    standard: wanted?.standard?.name,
    list: terms.map(price => ({ eid: price.eid, tradeType: price.tradeType, market: price.market, list: pricesOf(price, asked) })),
  }
})

// Only the requested series has prices; the others come without.
gateway.post('/portal/industryData/dantiPrice/m/getChartList', (asked): PriceReply => {
  const { wanted, terms } = asking(monomers, asked)
  return {
    tradeName: wanted?.product.name,
    list: terms.map(price => ({ eid: price.eid, tradeType: termsOf(price), list: price === wanted ? pricesOf(price, asked) : [] })),
  }
})

gateway.post('/portal/industryData/exFactory/m/getChartList', (asked): PriceReply => {
  const { tradeName, modelName, manufacturerName } = asked.body
  const wanted = asked.me && exFactory.find(({ grade }) => grade.tradeName === tradeName && grade.modelName === modelName && grade.manufacturerName === manufacturerName)
  return {
    list: wanted?.areas.map(area => ({
      area,
      list: pricesAsked(asked, '元/吨', day => exFactoryPrice(wanted, day, area)).map(price => ({ ...price, remark: price.price === price.yesterdayPrice ? '' : '挂牌价调整' })),
    })) ?? [],
  }
})
