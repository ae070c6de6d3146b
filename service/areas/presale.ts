import type { PresaleOffer } from '../../src/component/trade/presale'
import { product } from '../../src/utils/decimals'
import { type Asked, fits, gateway, matching, paged, Refusal, tradeNamesOf, unique } from '../core'
import { gradeOf, today } from '../materials'
import { hasDeposit } from '../members'
import { orderPresale } from '../orders'
import { servePdf } from '../pdf'
import { type Offered, offers, shown, supplierOf } from '../presale'

const own = ({ me }: Asked) => offers.rows.filter(({ userId }) => userId === me.id)
function ownOne({ me }: Asked, id: unknown) {
  const offer = offers.find(id)
  if (offer.userId !== me.id) throw new Refusal(500, '记录不存在')
  return offer
}

const office = '/member/presell'
gateway.get(`${office}/getMemberTradeName`, asked => tradeNamesOf(own(asked)))
gateway.post(`${office}/getList`, (asked) => {
  const { tradeType, tradeNameId, status } = asked.body
  const rows = own(asked).map(shown).filter(row => fits(tradeType, row.tradeType) && fits(tradeNameId, row.tradeNameId) && fits(status, row.status))
  return { page: paged(rows, asked.body), effectiveOffer: rows.filter(({ status }) => status === 0).length }
})

function save(asked: Asked) {
  const { id, ...offer } = asked.body as Partial<PresaleOffer>
  const grade = gradeOf(offer.modelId)
  if (!grade) throw new Refusal(500, '型号不存在')
  if (!(Number(offer.containerWeight) > 0 && Number(offer.countersQuantity) > 0 && Number(offer.quotePrice) > 0)) throw new Refusal(500, '重量、数量和单价必须大于0')
  if (String(offer.deadline) < today()) throw new Refusal(500, '报价截至日期已过')
  return offers.save({
    status: 0,
    pageView: 0,
    pic: '',
    phId: grade.modelId,
    ...id && ownOne(asked, id),
    ...offer,
    ...id && { id: Number(id) },
    userId: asked.me.id,
    updateTime: today(),
  }).id
}
gateway.post(`${office}/add`, save)
gateway.put(`${office}/updateById`, save)
gateway.put(`${office}/updateStatus`, (asked) => {
  for (const id of asked.body.ids) ownOne(asked, id).status = asked.body.status
  return true
})
gateway.delete(`${office}/batchDelete`, (asked) => {
  const ids = asked.body.map((id: unknown) => ownOne(asked, id).id)
  ids.forEach((id: number) => offers.remove(id))
  return true
})

const root = '/portal/presell'
const onSale = () => offers.rows.filter(offer => shown(offer).status === 0 && Number(offer.countersQuantity) > 0)
gateway.get(`${root}/getMemberTradeName`, () => tradeNamesOf(onSale()))
gateway.get(`${root}/getManufacturerList`, () => unique(onSale(), 'manufacturerId').map(({ manufacturerId, manufacturerName }) => ({ id: manufacturerId, name: manufacturerName })))
gateway.post(`${root}/getList`, ({ body }) => {
  const rows = matching(onSale(), body.keyword, 'tradeName', 'manufacturerName', 'modelName')
    .filter(row => fits(body.tradeType, row.tradeType) && fits(body.tradeNameId, row.tradeNameId) && fits(body.manufacturerId, row.manufacturerId))
  const way = { 1: -1, 2: 1 }[String(body.pageViewSort)] ?? 0
  return paged([...rows].sort((a, b) => way * (Number(a.pageView) - Number(b.pageView))).map(shown), body)
})
gateway.get(`${root}/getDetails/:id`, (asked) => {
  const offer = offers.find(asked.param('id'))
  offer.pageView = Number(offer.pageView) + 1
  return shown(offer)
})

/** Refuses an order that isn't possible, with the reason. */
function expectOrder({ me }: Asked, offer: Offered, count: number) {
  const most = Math.min(Number(offer.countersQuantity), Number(offer.restrictionQuantity) || Infinity)
  if (offer.userId === me.id) throw new Refusal(4001, '不能采购自己发布的原料。')
  if (shown(offer).status !== 0) throw new Refusal(4001, '该发盘已失效，如需采购请联系客服。')
  if (!Number.isInteger(count) || count < 1) throw new Refusal(500, '请输入正确的采购数量')
  if (count > most) throw new Refusal(4002, `该发盘最多可采购${most}个柜，如需更多请联系客服。`)
  if (Number(offer.deliveryGuarantee) === 0 && !hasDeposit(me)) throw new Refusal(4001, '该发盘仅限已缴纳诚意金的会员采购，请联系客服。')
}

const orders = '/portal/presellOrderForm'
gateway.get(`${orders}/createPresellAdvanceOrder`, (asked) => {
  const [id, count] = [asked.query('id'), asked.query('countersQuantity')]
  expectOrder(asked, offers.find(id), Number(count))
  return `${id}-${count}`
})
gateway.get(`${orders}/contractPreview/:key`, asked => asked.me && `/gateway${orders}/preview/${asked.param('key')}.pdf`)
servePdf(`${orders}/preview/:name`, name => `Contract ${name}`)
gateway.post(`${orders}/add`, (asked) => {
  const { presellId, countersQuantity } = asked.body
  const offer = offers.find(presellId)
  expectOrder(asked, offer, Number(countersQuantity))
  const { tradeName, manufacturerName, modelName, containerWeight, packageStandard, packagingMaterial, containerSize, port } = offer
  const take = (containers: number) => {
    offer.countersQuantity = Number(offer.countersQuantity) - containers
    offer.supplyQuantity = product(offer.containerWeight ?? 0, offer.countersQuantity)
  }
  take(Number(countersQuantity))
  return orderPresale(asked.me, supplierOf(offer), {
    tradeName: tradeName ?? '',
    manufacturerName: manufacturerName ?? '',
    modelName: modelName ?? '',
    containerWeight: containerWeight ?? 0,
    packageStandard: packageStandard ?? '',
    packagingMaterial: packagingMaterial ?? '',
    containerSize: containerSize ?? '',
    port: port ?? '',
    unitPrice: offer.quotePrice ?? 0,
    tradeType: Number(offer.tradeType),
    amountPurchased: Number(countersQuantity),
    deliveryGuarantee: Number(offer.deliveryGuarantee),
    advancePaymentRatio: offer.advancePaymentRatio ?? 0,
    estimatedTimeOfDelivery: `${offer.estimatedTimeOfDelivery} ${offer.estimatedTimeOfDeliveryType}`,
    release: () => take(-Number(countersQuantity)),
  }).orderNo
})
