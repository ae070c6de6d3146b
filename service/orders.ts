/**
 * The members' orders. Suppliers, agents and banks act outside the app. So each kind of order has a table of steps that says
 * what they do and when. The steps that are due are applied whenever an order is read.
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
  /** The supplier, if he is a member. */
  supplierId?: number
  /** When it was made or changed last. */
  since: number
  /** Returns the ordered goods to the stock. */
  release?: () => void
}
/** An order that has been in the state `from` for `after` milliseconds gets the changes of `becomes`. */
interface Step<T> { from: number, after: number, when?: (order: T) => boolean, becomes: (order: T) => Partial<T> }

class OrderBook<T extends Kept> {
  private rows: T[] = []
  constructor(private letters: string, private firstId: number, private steps: Step<T>[]) {}

  /** Adds an order. For samples, `ago` is its age in milliseconds. */
  add(order: Omit<T, 'id' | 'orderNo' | 'createTime' | 'since'>, ago = 0): T {
    const id = this.firstId + this.rows.length
    const since = Date.now() - ago
    const createTime = timeText(since)
    const kept = { ...order, id, orderNo: `${this.letters}${createTime.slice(0, 10).replace(/-/g, '')}${id}`, createTime, since } as T
    this.rows.push(kept)
    return kept
  }

  /** A member's orders, the newest first; without a status all of them. */
  of(member: Member, status: unknown = '') {
    return this.rows.filter(order => isParty(member, order)).map(order => this.upToDate(order))
      .filter(order => status === '' || status == null || order.status === Number(status))
      .sort((a, b) => b.createTime.localeCompare(a.createTime) || b.id - a.id)
  }

  /** Finds a member's order by its id or number. Refuses if it isn't his. */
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

/** Refuses with the text `fault` if the order isn't in one of these states. */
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

/** Adds an order from stock. If the goods are to be delivered, the supplier must name the freight first. */
export const orderSpot = (buyer: Member, order: NewSpotOrder, ago = 0) =>
  spotOrders.add({ ...order, buyerId: buyer.id, status: Number(order.shippingMethod) === 2 ? spotStatus.freightOpen : spotStatus.unpaid, freight: 0 }, ago)

export type KeptPresaleOrder = Omit<PresaleOrder, 'type'> & Kept
export const presaleOrders = new OrderBook<KeptPresaleOrder>('YS', 7_000_001, [
  { from: presaleStatus.depositDue, after: 5 * minute, becomes: () => ({ status: presaleStatus.balanceDue }) },
  // A supplier who is no member names the days for collecting the goods by himself.
  { from: presaleStatus.balanceDue, after: minute, when: order => !order.startTimeOfDelivery && !order.supplierId, becomes: () => ({ startTimeOfDelivery: today(), endTimeOfDelivery: today() }) },
  // When the buyer knows these days he pays the balance.
  { from: presaleStatus.balanceDue, after: 5 * minute, when: order => Boolean(order.startTimeOfDelivery), becomes: () => ({ status: presaleStatus.paid }) },
])

type NewPresaleOrder = Pick<PresaleOrder, 'tradeName' | 'manufacturerName' | 'modelName' | 'unitPrice' | 'tradeType' | 'amountPurchased' | 'containerWeight'
  | 'deliveryGuarantee' | 'advancePaymentRatio' | 'packageStandard' | 'packagingMaterial' | 'containerSize' | 'port' | 'estimatedTimeOfDelivery'> & Pick<Kept, 'release'>

/** Adds an order of containers. Give the supplier's `id` if he is a member: he sees the order among his own. */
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

/** The lead for which a service is ordered. */
interface OrderedOn {
  leadId: number
  /** Gives what the member may see of it now: more after a payment. */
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
/** True if the company's agent declines, as every fifth one does. */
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

/** Adds the order of a member who has looked at a lead's company. It is paid already, from the looks that he has bought in advance. */
export const orderCompanyView = (buyer: Member, on: OrderedOn, ago = 0) =>
  leadOrders.add({ ...on, buyerId: buyer.id, type: 0, price: 100, comment: 0, status: leadStatus.paid }, ago)

/** Gives the member's unpaid order of this kind, or adds one. */
const orderUnpaid = (buyer: Member, on: OrderedOn, type: 0 | 1, price: number) =>
  leadOrders.of(buyer, leadStatus.unpaid).find(order => order.leadId === on.leadId && order.type === type) ?? leadOrders.add({ ...on, buyerId: buyer.id, type, price, comment: 0, status: leadStatus.unpaid })
/** Adds the order for visiting a lead's company together with an agent; it must be paid at once. */
export const orderJointVisit = (buyer: Member, on: OrderedOn) => orderUnpaid(buyer, on, 1, visitPrice)
/** Adds the order for the contact of a buyer abroad. */
export const orderContact = (buyer: Member, on: OrderedOn, price: number) => orderUnpaid(buyer, on, 0, price)

/** Invites the agent from an earlier order. Undefined if `sid` isn't the id of an order but of a lead. */
export function inviteAgent(buyer: Member, sid: unknown) {
  const earlier = leadOrders.of(buyer).find(({ id }) => id === Number(sid))
  if (!earlier) return
  if (!canInvite(buyer, earlier)) throw new Refusal(500, '您已邀请过该企业的兼职人，请在订单中查看进度')
  const { leadId, lead, businessSource, reveal } = earlier
  return leadOrders.add({ leadId, lead, businessSource, reveal, buyerId: buyer.id, type: 1, price: visitPrice, comment: 0, status: leadStatus.inReview })
}

const underWay: number[] = [leadStatus.unpaid, leadStatus.paid, leadStatus.inReview, leadStatus.agreedUnpaid, leadStatus.agreedPaid]
/** True if the member has seen the company and has no other invitation of its agent under way. */
function canInvite(buyer: Member, { type, status, lead, leadId }: KeptLeadOrder) {
  const isUnderWay = (order: KeptLeadOrder) => order.type === 1 && order.leadId === leadId && underWay.includes(order.status)
  return type === 0 && isOneOf(status, leadStatus.paid, leadStatus.done) && lead().materialInfoVO.accompanyVisit === 1 && !leadOrders.of(buyer).some(isUnderWay)
}

const payable: number[] = [leadStatus.unpaid, leadStatus.paymentFailed, leadStatus.agreedUnpaid]
/** Begins the payment of an order. Gives the function that `payments` runs when it is paid. */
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

/** An order for the lists, and for the page of a lead in China. */
export function flatOrder(buyer: Member, order: KeptLeadOrder) {
  const company = order.lead().materialCompanyVO
  const material = materialOf(order)
  return { ...material, phone: material.phone || company?.phoneNum, registrationStatus: '存续', ...company, company: company?.companyName ?? '', ...headOf(buyer, order) } as DomesticOrder
}

export const vietnamOrder = (buyer: Member, order: KeptLeadOrder) =>
  ({ ...order.lead(), materialInfoVO: materialOf(order), ...headOf(buyer, order) }) as VietnamOrder
