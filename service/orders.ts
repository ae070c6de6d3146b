/**
 * What members have ordered. Suppliers, agents and banks act outside the app: what they do, and how long they
 * take, stands in a table of steps for each kind of order, and an order has taken those that are due when it is looked at.
 */
import type { DomesticOrder, VietnamOrder } from '../src/packagebilluser/api/leadOrders'
import type { PresaleOrder } from '../src/packagebilluser/api/presaleOrders'
import type { SpotOrder } from '../src/packagebilluser/api/spotOrders'
import { isOneOf, leadStatus, presaleStatus, spotStatus } from '../src/packagebilluser/orderStatus'
import type { LeadDetail } from '../src/packageMaterial/api/leads'
import { fixed, product, sum } from '../src/utils/decimals'
import { Refusal } from './core'
import { timeText, today } from './materials'
import type { Member } from './members'

const minute = 60_000
const day = 1440 * minute

interface Kept {
  id: number
  orderNo: string
  status: number
  createTime: string
  buyerId: number
  /** Its supplier, where he is a member. */
  supplierId?: number
  /** When it was made or changed last. */
  since: number
  /** Gives back to the stock what was taken for it. */
  release?: () => void
}
interface Step<T> { from: number, after: number, when?: (order: T) => boolean, becomes: (order: T) => Partial<T> }

class OrderBook<T extends Kept> {
  private rows: T[] = []
  constructor(private letters: string, private firstId: number, private steps: Step<T>[]) {}

  /** `ago`: how long it has been there, for samples. */
  add(order: Omit<T, 'id' | 'orderNo' | 'createTime' | 'since'>, ago = 0): T {
    const id = this.firstId + this.rows.length
    const since = Date.now() - ago
    const createTime = timeText(since)
    const kept = { ...order, id, orderNo: `${this.letters}${createTime.slice(0, 10).replace(/-/g, '')}${id}`, createTime, since } as T
    this.rows.push(kept)
    return kept
  }

  /** The newest first; all of them without a status. */
  of(member: Member, status: unknown = '') {
    return this.rows.filter(order => isParty(member, order)).map(order => this.upToDate(order))
      .filter(order => status === '' || status == null || order.status === Number(status))
      .sort((a, b) => b.createTime.localeCompare(a.createTime) || b.id - a.id)
  }

  /** By its id or its number. Others' orders don't exist for the one who asks. */
  find(member: Member, key: unknown) {
    const order = this.rows.find(order => [String(order.id), order.orderNo].includes(String(key)) && isParty(member, order))
    if (!order) throw new Refusal(500, '订单不存在')
    return this.upToDate(order)
  }

  change(order: T, changes: Partial<T>) {
    return Object.assign(order, changes, { since: Date.now() })
  }

  private upToDate(order: T) {
    const isDue = ({ from, after, when }: Step<T>) => from === order.status && Date.now() - order.since >= after && (!when || when(order))
    for (let step = this.steps.find(isDue); step; step = this.steps.find(isDue)) {
      Object.assign(order, step.becomes(order), { since: order.since + step.after })
    }
    return order
  }
}
const isParty = ({ id }: Member, { buyerId, supplierId }: Kept) => id === buyerId || id === supplierId

/** Says what stands in the way, when the order isn't in one of these states. */
export function expectStatus({ status }: Kept, allowed: number[], fault = '订单状态已变化，请刷新后重试') {
  if (!allowed.includes(status)) throw new Refusal(500, fault)
}

type KeptSpotOrder = SpotOrder & Kept
export const spotOrders = new OrderBook<KeptSpotOrder>('XD', 6_000_001, [
  { from: spotStatus.freightOpen, after: minute / 2, becomes: ({ orderCount }) => ({ status: spotStatus.unpaid, freight: product(Math.max(Number(orderCount), 200), 0.35) }) },
  { from: spotStatus.unpaid, after: 5 * minute, when: ({ payType }) => payType !== 2, becomes: () => ({ status: spotStatus.paid }) },
  { from: spotStatus.unpaid, after: 7 * day, becomes: () => ({ status: spotStatus.paid }) },
])

type NewSpotOrder = Omit<SpotOrder, 'id' | 'orderNo' | 'status' | 'orderPrice' | 'freight' | 'createTime'> & Pick<Kept, 'release'>

/** A member has ordered from stock. Goods that are delivered wait for the supplier to name the freight. */
export const orderSpot = (buyer: Member, order: NewSpotOrder, ago = 0) =>
  spotOrders.add({ ...order, buyerId: buyer.id, status: Number(order.shippingMethod) === 2 ? spotStatus.freightOpen : spotStatus.unpaid, freight: 0 }, ago)

export type KeptPresaleOrder = Omit<PresaleOrder, 'type'> & Kept
export const presaleOrders = new OrderBook<KeptPresaleOrder>('YS', 7_000_001, [
  { from: presaleStatus.depositDue, after: 5 * minute, becomes: () => ({ status: presaleStatus.balanceDue }) },
  // A supplier who is no member says by himself when the goods can be collected.
  { from: presaleStatus.balanceDue, after: minute, when: order => !order.startTimeOfDelivery && !order.supplierId, becomes: () => ({ startTimeOfDelivery: today(), endTimeOfDelivery: today() }) },
  // The balance is paid once the buyer knows that.
  { from: presaleStatus.balanceDue, after: 5 * minute, when: order => Boolean(order.startTimeOfDelivery), becomes: () => ({ status: presaleStatus.paid }) },
])

type NewPresaleOrder = Pick<PresaleOrder, 'tradeName' | 'manufacturerName' | 'modelName' | 'unitPrice' | 'tradeType' | 'amountPurchased' | 'containerWeight'
  | 'deliveryGuarantee' | 'advancePaymentRatio' | 'packageStandard' | 'packagingMaterial' | 'containerSize' | 'port' | 'estimatedTimeOfDelivery'> & Pick<Kept, 'release'>

/** A member has ordered containers. The supplier's `id` lets him find the order among his own. */
export function orderPresale(buyer: Member, supplier: { id?: number, company: string }, order: NewPresaleOrder, ago = 0) {
  const totalMoney = product(order.amountPurchased, order.containerWeight, order.unitPrice)
  const paysDeposit = Number(order.deliveryGuarantee) === 1
  const earnestMoney = paysDeposit ? Number(fixed(product(totalMoney, order.advancePaymentRatio, 0.01))) : 0
  return presaleOrders.add({
    ...order,
    buyerId: buyer.id,
    supplierId: supplier.id,
    supplierName: supplier.company,
    purchaseName: buyer.company || buyer.name,
    status: paysDeposit ? presaleStatus.depositDue : presaleStatus.balanceDue,
    totalMoney,
    earnestMoney,
    balancePayment: sum(totalMoney, -earnestMoney),
    startTimeOfDelivery: null,
    endTimeOfDelivery: null,
  }, ago)
}

/** What a member has ordered services on. */
interface OrderedOn {
  leadId: number
  /** As he may see it now: a payment reveals more. */
  lead: () => LeadDetail
  businessSource: number
  /** Runs once it is paid. */
  reveal?: () => void
}

interface KeptLeadOrder extends Kept, OrderedOn {
  type: 0 | 1
  price: number
  comment: number
  /** A payment has begun. */
  isPaying?: boolean
}
/** Every fifth company's agent has no time. */
const isBusy = ({ leadId }: KeptLeadOrder) => leadId % 5 === 4
const failedPayment = { after: 15 * minute, when: (order: KeptLeadOrder) => Boolean(order.isPaying), becomes: () => ({ status: leadStatus.paymentFailed }) }
const neverPaid = { after: day, becomes: () => ({ status: leadStatus.closed }) }
export const leadOrders = new OrderBook<KeptLeadOrder>('XS', 8_000_001, [
  { from: leadStatus.inReview, after: minute / 2, becomes: order => ({ status: isBusy(order) ? leadStatus.declined : leadStatus.agreedUnpaid }) },
  { from: leadStatus.paid, after: minute / 2, when: ({ type }) => type === 1, becomes: () => ({ status: leadStatus.agreedPaid }) },
  { from: leadStatus.paid, after: 0, when: ({ type, comment }) => type === 0 && comment > 0, becomes: () => ({ status: leadStatus.done }) },
  { from: leadStatus.unpaid, ...failedPayment },
  { from: leadStatus.agreedUnpaid, ...failedPayment },
  { from: leadStatus.unpaid, ...neverPaid },
  { from: leadStatus.agreedUnpaid, ...neverPaid },
])

const visitPrice = 3000

/** A member has bought a look at the lead's company: it is paid with what he has in stock. */
export const orderCompanyView = (buyer: Member, on: OrderedOn, ago = 0) =>
  leadOrders.add({ ...on, buyerId: buyer.id, type: 0, price: 100, comment: 0, status: leadStatus.paid }, ago)

/** Who hasn't paid yet goes on with the same order. */
const orderUnpaid = (buyer: Member, on: OrderedOn, type: 0 | 1, price: number) =>
  leadOrders.of(buyer, leadStatus.unpaid).find(order => order.leadId === on.leadId && order.type === type) ?? leadOrders.add({ ...on, buyerId: buyer.id, type, price, comment: 0, status: leadStatus.unpaid })
/** A member wants to visit the lead's company with an agent, and pays at once. */
export const orderJointVisit = (buyer: Member, on: OrderedOn) => orderUnpaid(buyer, on, 1, visitPrice)
/** A member buys the contact of a buyer abroad. */
export const orderContact = (buyer: Member, on: OrderedOn, price: number) => orderUnpaid(buyer, on, 0, price)

/** A member invites the agent from an earlier order; nothing when `sid` is no order's id, but a lead's. */
export function inviteAgent(buyer: Member, sid: unknown) {
  const earlier = leadOrders.of(buyer).find(({ id }) => id === Number(sid))
  if (!earlier) return
  if (!canInvite(buyer, earlier)) throw new Refusal(500, '您已邀请过该企业的兼职人，请在订单中查看进度')
  const { leadId, lead, businessSource, reveal } = earlier
  return leadOrders.add({ leadId, lead, businessSource, reveal, buyerId: buyer.id, type: 1, price: visitPrice, comment: 0, status: leadStatus.inReview })
}

const underWay: number[] = [leadStatus.unpaid, leadStatus.paid, leadStatus.inReview, leadStatus.agreedUnpaid, leadStatus.agreedPaid]
/** Whoever has seen the company can invite its agent, but once at a time. */
function canInvite(buyer: Member, { type, status, lead, leadId }: KeptLeadOrder) {
  const isUnderWay = (order: KeptLeadOrder) => order.type === 1 && order.leadId === leadId && underWay.includes(order.status)
  return type === 0 && isOneOf(status, leadStatus.paid, leadStatus.done) && lead().materialInfoVO.accompanyVisit === 1 && !leadOrders.of(buyer).some(isUnderWay)
}

const payable: number[] = [leadStatus.unpaid, leadStatus.paymentFailed, leadStatus.agreedUnpaid]
/** Takes the payment of an order: what `payments` needs. */
export function payLeadOrder(buyer: Member, orderNo: string) {
  const order = leadOrders.find(buyer, orderNo)
  expectStatus(order, payable, '该订单无需付款')
  leadOrders.change(order, { isPaying: true })
  return () => {
    if (!payable.includes(order.status)) return
    leadOrders.change(order, { status: order.status === leadStatus.agreedUnpaid ? leadStatus.agreedPaid : leadStatus.paid })
    order.reveal?.()
  }
}

const headOf = (buyer: Member, order: KeptLeadOrder) => {
  const { id, orderNo, status, type, businessSource, price, comment } = order
  return { id, orderNo, status, type, businessSource, price, comment, accompanyVisit: Number(canInvite(buyer, order)) }
}
const materialOf = ({ lead, type, createTime }: KeptLeadOrder) => {
  const { typeName = '', ...material } = lead().materialInfoVO
  return { materialTypeName: typeName, ...material, type, createTime } as VietnamOrder['materialInfoVO']
}

/** An order as the lists have it, and the page of a lead in China. */
export function flatOrder(buyer: Member, order: KeptLeadOrder) {
  const company = order.lead().materialCompanyVO
  const material = materialOf(order)
  return { ...material, phone: material.phone || company?.phoneNum, registrationStatus: '存续', ...company, company: company?.companyName ?? '', ...headOf(buyer, order) } as DomesticOrder
}

export const vietnamOrder = (buyer: Member, order: KeptLeadOrder) =>
  ({ ...order.lead(), materialInfoVO: materialOf(order), ...headOf(buyer, order) }) as VietnamOrder
