import { randomInt } from 'node:crypto'
import type { NewOrder, ServicePriceOption } from '../../src/packageRenew/api/memberships'
import { memberOrderStatus } from '../../src/packageRenew/order/orderRules'
import { services } from '../../src/packageRenew/services'
import { payWays } from '../../src/utils/payWays'
import { type Asked, gateway, Refusal } from '../core'
import { timeText } from '../materials'
import { payments } from '../payments'
import { invoiceOf } from './invoices'
import { memberOrders, ownOrder, ownOrders, settle } from './memberOrders'

/** The price of each membership for a year, by the server's number. */
const yearly: Record<string, number> = { 1: 3600, 6: 2400, 7: 1800, 9: 1800, 11: 6800, 12: 4800 }

const optionsOf = (service: string): ServicePriceOption[] => {
  const price = yearly[service]
  if (!price) throw new Refusal(500, '会员服务不存在')
  return [
    { id: Number(service) * 10 + 1, price: price / 10, numberOfType: 1, numberTimeOfService: 1, remark: '月度会员' },
    { id: Number(service) * 10 + 2, price: Math.round(price * 0.55), numberOfType: 1, numberTimeOfService: 6, remark: '半年会员' },
    { id: Number(service) * 10 + 3, price, numberOfType: 2, numberTimeOfService: 1, remark: '年度会员' },
  ]
}
gateway.get('/member/memberServicesType/getMemberServicesTypeList/:service', asked => optionsOf(asked.param('service')))
gateway.get('/member/memberServices/getSpecialOffer/:option', (asked) => {
  const id = Number(asked.param('option'))
  const [monthly, , annual] = optionsOf(String(Math.floor(id / 10)))
  return id === annual!.id ? `年度会员比按月订购省${Number(monthly!.price) * 12 - Number(annual!.price)}元。` : ''
})

gateway.get('/portal/helpContent/getHelpContentDetails/:id', (asked) => {
  const service = Object.values(services).find(({ terms }) => terms === Number(asked.param('id')))
  if (!service) throw new Refusal(500, '内容不存在')
  const title = `${service.name}服务协议`
  const points = ['会员服务自付款到账之日起生效，到期后自动终止。', '会员应保证所发布的信息真实、合法，并及时更新。', '因会员违反平台规则而终止服务的，已付费用不予退还。']
  return { title, content: `<h3>${title}</h3>${points.map((point, at) => `<p>${at + 1}、${point}</p>`).join('')}` }
})
const consents: number[] = []
gateway.post('/portal/protocolClickStatictis/add', ({ me }) => void consents.push(me.id))

function createOrder(asked: Asked) {
  const { me } = asked
  const { method, serviceId, invoice, payMethod, serviceTypeId, invoiceId, fileUrl = '' }: NewOrder = asked.body
  const service = Object.values(services).find(({ id }) => id === Number(serviceId))
  const option = optionsOf(serviceId).find(({ id }) => id === serviceTypeId)
  if (!service || !option) throw new Refusal(500, '请选择服务类型')
  if (ownOrders(asked).some(order => order.serviceId === service.id && order.orderStatus === memberOrderStatus.unpaid)) throw new Refusal(500, `您已经有${service.name}的订单在进行中，请勿重复下单`)
  const order = memberOrders.save({
    memberId: me.id, serviceId: service.id, orderNo: `LHT${Date.now()}${randomInt(10, 99)}`, orderStatus: memberOrderStatus.unpaid, name: service.name, method: Number(method),
    serviceMonth: option.numberTimeOfService, numberOfType: option.numberOfType, price: option.price,
    createTime: timeText(), payMethod, contractStatus: 0,
    ...invoice && invoiceId ? { invoiceInfo: invoiceOf(asked, invoiceId) } : {},
    fileUrl: invoice ? fileUrl : '',
  })
  // 1: by bank transfer. Here it arrives by itself.
  if (Number(payMethod) === 1) setTimeout(settle, 30_000, me, order).unref()
  return { id: order.id, orderNo: order.orderNo }
}
gateway.post('/member/orderInfo/createOrder', createOrder)

payments(payWays.membership, (orderNo, asked) => {
  const order = ownOrder(asked, orderNo)
  if (order.orderStatus !== memberOrderStatus.unpaid) throw new Refusal(500, order.orderStatus === memberOrderStatus.paid ? '订单已支付' : '订单已取消')
  const { me } = asked
  return () => settle(me, order)
})
