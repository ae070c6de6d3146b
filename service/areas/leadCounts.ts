import { randomInt } from 'node:crypto'
import type { LeadBundle } from '../../src/packageMaterial/api/leadCounts'
import { payWays } from '../../src/utils/payWays'
import { type Asked, gateway, Refusal } from '../core'
import { findLead, grant, hasBought } from '../leads'
import type { Member } from '../members'
import { payments } from '../payments'

const bundles: LeadBundle[] = [
  { quantity: 1, price: 100 }, { quantity: 5, price: 475 }, { quantity: 10, price: 900 }, { quantity: 30, price: 2550 },
]

/** How many leads each member can still look into, by member id: from the bundles that he has bought, and from his two memberships. */
const counts = new Map([[102, 2]])
const rawMaterial = new Map([[102, 5]])
const modified = new Map<number, number>()
const left = (stock: Map<number, number>, { id }: Member) => ({ remainingQuantity: stock.get(id) ?? 0 })
const orders = new Map<string, { memberId: number, quantity: number, isPaid: boolean }>()

gateway.get('/portal/partTime/getResourceBundlePrice', () => bundles)
gateway.post('/portal/partTime/addRechargeOrders', ({ me, body }) => {
  const quantity = Number(body.resourceBundleQuantity)
  if (!bundles.some(bundle => bundle.quantity === quantity)) throw new Refusal(500, '请选择充值数量')
  const orderNo = `CZ${Date.now()}${randomInt(100, 999)}`
  orders.set(orderNo, { memberId: me.id, quantity, isPaid: false })
  return orderNo
})
payments(payWays.leadBundle, (orderNo, { me }) => {
  const order = orders.get(orderNo)
  if (order?.memberId !== me.id) throw new Refusal(500, '订单不存在')
  if (order.isPaid) throw new Refusal(500, '订单已支付')
  return () => {
    if (order.isPaid) return
    order.isPaid = true
    counts.set(me.id, (counts.get(me.id) ?? 0) + order.quantity)
  }
})

const root = '/portal/partTimeNew'
gateway.get(`${root}/getResourceBundleQuantity`, ({ me }) => left(counts, me))
gateway.get(`${root}/m/getAgentServiceDeductionNewM`, ({ me }) => ({ rawMaterial: left(rawMaterial, me), modified: left(modified, me) }))

function lookInto(stock: Map<number, number>, { me, body }: Asked) {
  const lead = findLead(body.sid)
  if (hasBought(me, lead, 'company')) throw new Refusal(500, '您已购买过该企业的信息')
  const { remainingQuantity } = left(stock, me)
  if (!remainingQuantity) throw new Refusal(500, '您的可用数量不足')
  stock.set(me.id, remainingQuantity - 1)
  grant(me, lead, 'company')
}
gateway.post(`${root}/useResourceBundle`, asked => lookInto(counts, asked))
gateway.post(`${root}/m/useAgentServiceDeduction`, asked => lookInto(asked.body.deductionType === '0' ? rawMaterial : modified, asked))
