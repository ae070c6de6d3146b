import type { Deal, DealFilter, DealReport } from '../../src/packageUser/api/deals'
import { type Asked, fits, gateway, paged, Refusal, resource, unique } from '../core'
import { daysAgo, gradePrice, grades, timeText } from '../materials'
import { pictureOf } from '../pictures'
import { cityNamed } from '../regions'
import { anyOwn } from './ownQuotes'

type Kept = Deal & DealReport & DealFilter & { id: number, memberId: number, status: number }

const deals = resource<Kept>()
const cities = ['东莞', '苏州', '余姚']
for (let n = 45; n > 0; n--) {
  const { id: _, basePrice, ...grade } = grades[n * 11 % 40]!
  const city = cities[n % 3]!
  const status = n % 6 === 1 ? 0 : n % 6 === 2 ? 2 : 1
  deals.save({
    ...grade,
    memberId: 102,
    priceId: n,
    cityId: cityNamed(city).id,
    cityName: city,
    status,
    quantity: n % 8 * 5 + 2.5,
    price: gradePrice({ id: 0, basePrice, ...grade }, daysAgo(n * 2)),
    tradeDate: daysAgo(n * 2),
    createTime: `${daysAgo(n * 2 - 1)} 16:${String(10 + n % 50)}:00`,
    reply: status === 2 ? '送货单上的数量与填写的不一致，请核对后重新提交。' : '',
    pics: n % 5 ? [pictureOf('送货单'), pictureOf('销售合同')] : [],
  })
}

const own = ({ me }: Asked) => deals.rows.filter(({ memberId }) => memberId === me.id)
function ownDeal(asked: Asked, id: unknown = asked.param('id')) {
  const deal = own(asked).find(deal => deal.id === Number(id))
  if (!deal) throw new Refusal(500, '记录不存在')
  return deal
}
/** Finds a deal that may still be changed; refuses one that has passed its review. */
function openDeal(asked: Asked, id?: unknown) {
  const deal = ownDeal(asked, id)
  if (deal.status === 1) throw new Refusal(500, '已通过审核的记录不能修改')
  return deal
}

const fields = ['tradeNameId', 'manufacturerId', 'modelId', 'cityId', 'status'] as const
const filtered = (asked: Asked, wanted: Partial<DealFilter> = asked.body) =>
  own(asked).filter(deal => fields.every(field => fits(wanted[field], deal[field])))

const levels = { tradeName: 'tradeNameId', manufacturerName: 'manufacturerId', modelName: 'modelId', cityName: 'cityId' } as const
const named = (rows: Kept[], level: keyof typeof levels) => unique(rows, levels[level]).map(row => ({ id: row[levels[level]], name: row[level] }))

const root = '/member/tradingRecord'
gateway.get(`${root}/getTradeName`, asked => named(own(asked), 'tradeName'))
gateway.get(`${root}/getManufacturerList/:tradeNameId`, asked => named(filtered(asked, { tradeNameId: asked.param('tradeNameId') }), 'manufacturerName'))
gateway.get(`${root}/getModelList/:tradeNameId/:manufacturerId`, asked =>
  named(filtered(asked, { tradeNameId: asked.param('tradeNameId'), manufacturerId: asked.param('manufacturerId') }), 'modelName'))
gateway.post(`${root}/getCity`, asked => named(filtered(asked), 'cityName'))

gateway.post(`${root}/m/getList`, asked => paged(filtered(asked), asked.body))
gateway.post(`${root}/getStatistics`, (asked) => {
  const rows = filtered(asked)
  const count = (status: number) => rows.filter(deal => deal.status === status).length
  return { pendingReview: count(0), notPass: count(2), passed: count(1), totalQuantity: rows.reduce((sum, { quantity }) => sum + Number(quantity), 0) }
})
gateway.get(`${root}/getPic/:id`, asked => ownDeal(asked).pics)
gateway.get(`${root}/m/getDetails/:id`, asked => ownDeal(asked))
gateway.delete(`${root}/m/:id`, (asked) => {
  deals.remove(openDeal(asked).id)
  return '删除成功'
})

/** Reports a deal. A refused one can be reported again and is reviewed again. */
gateway.post(`${root}/add`, (asked) => {
  const { id, pics, price, priceId, quantity, tradeDate } = asked.body as DealReport
  const report = { pics, price: Number(price), priceId, quantity: Number(quantity), tradeDate, status: 0, reply: '', createTime: timeText() }
  if (id) return Object.assign(openDeal(asked, id), report).id
  const { tradeNameId, tradeName, manufacturerId, manufacturerName, modelId, modelName, cityId = '', placeOfDeliveryName = '', cityName = placeOfDeliveryName } = anyOwn(asked, priceId)
  return deals.save({ ...report, memberId: asked.me.id, tradeNameId, tradeName, manufacturerId, manufacturerName, modelId, modelName, cityId, cityName }).id
})
