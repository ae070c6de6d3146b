import { payWays } from '../../src/utils/payWays'
import type { PresaleOrder } from '../../src/packagebilluser/api/presaleOrders'
import type { SpotOrder } from '../../src/packagebilluser/api/spotOrders'
import { leadStatus, presaleStatus, spotStatus } from '../../src/packagebilluser/orderStatus'
import { type Asked, gateway, paged, Refusal } from '../core'
import { grant, leads as allLeads } from '../leads'
import { daysAgo, gradeOf, grades } from '../materials'
import { type Member, members } from '../members'
import {
  expectStatus, flatOrder, type KeptPresaleOrder, leadOrders, orderPresale, orderSpot, payLeadOrder, presaleOrders, spotOrders, vietnamOrder,
} from '../orders'
import { addressOf } from './addresses'
import { payments } from '../payments'
import { servePdf } from '../pdf'
import { pictureOf } from '../pictures'
import { cityNamed } from '../regions'

const spot = '/portal/smallOrderForm'
const unpaidSpot = [spotStatus.unpaid, spotStatus.freightOpen]
gateway.post(`${spot}/getList`, ({ me, body }) => paged(spotOrders.of(me, body.status).map((order): SpotOrder => ({ ...order, orderPrice: order.totalPrice })), body))
gateway.get(`${spot}/:id{[0-9]+}`, (asked): SpotOrder => spotOrders.find(asked.me, asked.param('id')))
gateway.put(`${spot}/cancelOrder/:id`, (asked) => {
  const order = spotOrders.find(asked.me, asked.param('id'))
  expectStatus(order, unpaidSpot)
  spotOrders.change(order, { status: spotStatus.cancelled })
  order.release?.()
})
gateway.put(`${spot}/:id{[0-9]+}`, (asked) => {
  const order = spotOrders.find(asked.me, asked.param('id'))
  expectStatus(order, unpaidSpot, '订单已完成或取消，不能修改地址')
  const { id, memberId, ...address } = addressOf(asked, asked.body.caId)
  Object.assign(order, address)
  return 1
})

const presale = '/member/presellOrderForm'
/** `type` says from which side the member sees the order: 1 as the supplier, 0 as the buyer. */
const seenBy = (me: Member, order: KeptPresaleOrder): PresaleOrder => ({ ...order, type: order.supplierId === me.id ? 1 : 0 })
gateway.post(`${presale}/getList`, ({ me, body }) => paged(presaleOrders.of(me, body.status).map(order => seenBy(me, order)), body))
gateway.get(`${presale}/getDetails/:id`, asked => seenBy(asked.me, presaleOrders.find(asked.me, asked.param('id'))))
gateway.put(`${presale}/update`, ({ me, body: { id, status, startTimeOfDelivery, endTimeOfDelivery } }) => {
  const order = presaleOrders.find(me, id)
  const isSupplier = order.supplierId === me.id
  if (Number(status) === presaleStatus.cancelled && !isSupplier) {
    expectStatus(order, [presaleStatus.depositDue, presaleStatus.balanceDue])
    presaleOrders.change(order, { status: presaleStatus.cancelled })
    order.release?.()
  }
  else if (startTimeOfDelivery && endTimeOfDelivery && isSupplier) {
    expectStatus(order, [presaleStatus.depositDue, presaleStatus.balanceDue, presaleStatus.paid])
    presaleOrders.change(order, { startTimeOfDelivery, endTimeOfDelivery })
  }
  else throw new Refusal(500, '您不能进行此操作')
})

const contracts = '/portal/presellOrderForm/contract'
gateway.get('/portal/presellOrderForm/watchContract/:orderNo', (asked) => {
  const order = presaleOrders.find(asked.me, asked.param('orderNo'))
  if (order.status === presaleStatus.cancelled) throw new Refusal(4001, '该订单已取消，如需查看合同请联系客服。')
  return `/gateway${contracts}/${order.orderNo}.pdf`
})
servePdf(`${contracts}/:name`, name => `Contract ${name}`)

const leads = '/member/partTime'
/** The filters "unpaid" and "paid" also include visits to which an agent has agreed. */
const agreed: Record<number, number> = { [leadStatus.agreedUnpaid]: leadStatus.unpaid, [leadStatus.agreedPaid]: leadStatus.paid }
const listed = (isWanted: (businessSource: number) => boolean) => ({ me, body: { status: wanted = '', ...page } }: Asked) => {
  const orders = leadOrders.of(me).filter(({ businessSource, status }) => isWanted(businessSource) && (wanted === '' || [status, agreed[status]].includes(Number(wanted))))
  return paged(orders.map(order => flatOrder(me, order)), page)
}
gateway.post(`${leads}/myBuy`, listed(source => source === 0))
gateway.post(`${leads}/myBuyVietnam`, listed(source => source !== 0))
gateway.get(`${leads}/myBuyOrderDetails/:id`, asked => flatOrder(asked.me, leadOrders.find(asked.me, asked.param('id'))))
gateway.get(`${leads}/myBuyOrderDetailsVietnam/:id`, asked => vietnamOrder(asked.me, leadOrders.find(asked.me, asked.param('id'))))
gateway.get(`${leads}/cancelOrder/:id`, (asked) => {
  const order = leadOrders.find(asked.me, asked.param('id'))
  expectStatus(order, [leadStatus.inReview])
  leadOrders.change(order, { status: leadStatus.cancelled })
})
gateway.get(`${leads}/completeTheVisit/:id`, (asked) => {
  const order = leadOrders.find(asked.me, asked.param('id'))
  expectStatus(order, [leadStatus.agreedPaid])
  leadOrders.change(order, { status: leadStatus.visited })
})
for (const path of ['addComment', 'addCommentVietnam']) {
  gateway.post(`${leads}/${path}`, ({ me, body: { orderId, content, label } }) => {
    const order = leadOrders.find(me, orderId)
    if (!content || ![1, 2].includes(Number(label))) throw new Refusal(500, '请填写评价内容')
    if (order.comment > 0) throw new Refusal(500, '您已评价过该订单')
    expectStatus(order, [leadStatus.paid, leadStatus.visited])
    leadOrders.change(order, { comment: 1 })
  })
}

payments(payWays.coVisit, (orderNo, { me }) => payLeadOrder(me, orderNo))

const hour = 3_600_000
const [lin, zhou] = members as [Member, Member]
const grade = (at: number) => gradeOf(grades[at]!.modelId)!

function sampleSpotOrder(buyer: Member, at: number, orderCount: number, price: number, ago: number, more: Partial<SpotOrder> = {}) {
  const { tradeName, manufacturerName, modelName } = grade(at)
  const city = cityNamed(buyer === lin ? '东莞' : '苏州')
  const address = { provinceId: city.parentId, provinceName: buyer === lin ? '广东省' : '江苏省', cityId: city.id, cityName: city.name, areaId: '', areaName: '' }
  return orderSpot(buyer, {
    pmName: tradeName, zzName: manufacturerName, xhName: modelName,
    price, vellAddPrice: 0, orderCount, totalPrice: (Math.round(price * 100) * orderCount / 100).toFixed(2),
    shippingMethod: 2, payType: 1, needInvoice: 2, iiId: 0,
    ...address, addrDetail: '工业大道12号3号仓', linkman: buyer.name, phone: buyer.phone, ifDefault: 1,
    pic: pictureOf(tradeName), packageStandard: '25KG/包', showDeliveryPlace: '东莞樟木头仓', hasCoa: 1, ...more,
  }, ago)
}
sampleSpotOrder(zhou, 4, 500, 11.35, 70 * 24 * hour)
sampleSpotOrder(zhou, 40, 100, 14.6, 30 * 24 * hour, { shippingMethod: 1, hasCoa: 0 })
spotOrders.change(sampleSpotOrder(zhou, 60, 250, 18.9, 20 * 24 * hour), { status: spotStatus.cancelled })
sampleSpotOrder(zhou, 22, 1000, 9.85, 26 * hour, { payType: 2 })
sampleSpotOrder(lin, 12, 75, 8.2, 50 * hour)

function samplePresaleOrder(buyer: Member, supplier: Member, at: number, ago: number, more: Partial<PresaleOrder> = {}) {
  const { tradeName, manufacturerName, modelName, basePrice } = grade(at)
  return orderPresale(buyer, supplier, {
    tradeName, manufacturerName, modelName, unitPrice: basePrice, tradeType: 0, amountPurchased: 2, containerWeight: 24.6,
    deliveryGuarantee: 1, advancePaymentRatio: 20, packageStandard: '25KG/包', packagingMaterial: '纸袋', containerSize: '40尺高柜', port: '黄埔港',
    estimatedTimeOfDelivery: daysAgo(-40).slice(0, 7), ...more,
  }, ago)
}
samplePresaleOrder(lin, zhou, 3, 3 * hour)
samplePresaleOrder(zhou, lin, 30, 60 * hour, { tradeType: 1, unitPrice: 1085, amountPurchased: 3, containerWeight: 25, deliveryGuarantee: 0, advancePaymentRatio: 0, port: '香港港' })
for (const [at, buyer] of [[2, zhou], [3, zhou], [1, lin]] as const) {
  const ofEach = [0, 1].map(origin => allLeads.filter(lead => lead.origin === origin)[at]!)
  ofEach.forEach(lead => grant(buyer, lead, 'company'))
}
