import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { SpotOrder } from '../src/packagebilluser/api/spotOrders'
import type { LeadDetail } from '../src/packageMaterial/api/leads'
import { members } from './members'
import { inviteAgent, leadOrders, orderCompanyView, orderJointVisit, orderPresale, orderSpot, payLeadOrder, presaleOrders, spotOrders } from './orders'

const [buyer, supplier, stranger] = members as [typeof members[0], typeof members[0], typeof members[0]]
const pass = (minutes: number) => vi.advanceTimersByTime(minutes * 60_000)

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('goods from stock are paid once the supplier has named the freight', () => {
  const { id } = orderSpot(buyer, { orderCount: 1000, shippingMethod: 2, payType: 1 } as SpotOrder)
  const seen = () => spotOrders.find(buyer, id)
  expect(seen()).toMatchObject({ status: 4, freight: 0 })
  pass(1)
  expect(seen()).toMatchObject({ status: 1, freight: 350 })
  pass(6)
  expect(seen().status).toBe(2)
  expect(() => spotOrders.find(stranger, id)).toThrow('订单不存在')
})

it('the balance of a presale order is paid when its supplier has said when the goods come', () => {
  const order = { unitPrice: 8123, amountPurchased: 1, containerWeight: 24.6, deliveryGuarantee: 1, advancePaymentRatio: 30 } as Parameters<typeof orderPresale>[2]
  const { id } = orderPresale(buyer, { id: supplier.id, company: supplier.company }, order)
  expect(presaleOrders.find(supplier, id)).toMatchObject({ status: 0, totalMoney: 199825.8, earnestMoney: 59947.74, balancePayment: 139878.06 })
  pass(60)
  expect(presaleOrders.find(buyer, id).status).toBe(2)
  presaleOrders.change(presaleOrders.find(supplier, id), { startTimeOfDelivery: '2026-05-01', endTimeOfDelivery: '2026-05-03' })
  pass(6)
  expect(presaleOrders.find(buyer, id).status).toBe(3)
})

it('an agent is invited from an order, agrees or not, and is paid', () => {
  const lead = (leadId: number) => ({ leadId, lead: () => ({ materialInfoVO: { accompanyVisit: 1 } }) as LeadDetail, businessSource: 0 })
  const see = (id: number) => orderCompanyView(buyer, lead(id))
  const status = (id: number) => leadOrders.find(buyer, id).status
  const [first, busy] = [inviteAgent(buyer, see(20).id)!, inviteAgent(buyer, see(24).id)!]
  expect(status(first.id)).toBe(6)
  pass(1)
  expect([status(first.id), status(busy.id)]).toEqual([7, 8])
  payLeadOrder(buyer, first.orderNo)()
  expect(status(first.id)).toBe(10)

  const [begun, left] = [orderJointVisit(buyer, lead(30)), orderJointVisit(buyer, lead(31))]
  expect(orderJointVisit(buyer, lead(31)).id).toBe(left.id)
  payLeadOrder(buyer, begun.orderNo)
  pass(1500)
  expect([status(begun.id), status(left.id)]).toEqual([3, 4])
})
