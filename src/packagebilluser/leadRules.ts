import { type Fact, saidOr } from '@/component/product/facts'
import { joined } from '@/utils/joined'
import type { LeadOrder } from './api/leadOrders'
import { isOneOf, leadStatus } from './orderStatus'

type Material = Partial<Omit<LeadOrder, 'company'>>
/** The lines that describe an order on a lead. `phone`: shown only on the order's own page. */
export const leadFacts = (order: Material, company?: string, ...phone: Fact[]): Fact[] => [
  ...saidOr('服务类型', isOneOf(order.type, 0) ? '查看企业' : '协同拜访'),
  ...saidOr('所用材料', joined(order.materialTypeName, order.tradeName, order.manufacturerName, order.modelName, order.materialBehavior)),
  ...saidOr('终端产品', joined(isOneOf(order.productType, 0) ? '塑料制品' : '改性新材料', order.productName)),
  ...saidOr('用料企业', company),
  ...saidOr('联 系 人', order.linkman),
  ...phone,
  ...saidOr('下单时间', order.createTime),
]

type Head = Pick<LeadOrder, 'status' | 'type' | 'accompanyVisit' | 'comment'>
const actions = {
  invite: ['邀请协同拜访', ({ accompanyVisit }) => isOneOf(accompanyVisit, 1)],
  complete: ['完成拜访', ({ type, accompanyVisit, status }) => isOneOf(type, 1) && isOneOf(accompanyVisit, 0) && isOneOf(status, leadStatus.agreedPaid)],
  judge: ['评价', ({ status, comment }) => isOneOf(status, leadStatus.paid, leadStatus.visited) && !(Number(comment) > 0)],
  pay: ['立即付款', ({ status }) => isOneOf(status, leadStatus.unpaid, leadStatus.agreedUnpaid)],
  cancel: ['取消订单', ({ status }) => isOneOf(status, leadStatus.inReview)],
} satisfies Record<string, [name: string, isOffered: (order: Head) => boolean]>
export type LeadAction = keyof typeof actions

/** The buttons that an order's status allows, in their order; none once the agent has declined. */
export const leadActions = (order: Head) => isOneOf(order.status, leadStatus.declined)
  ? []
  : Object.entries(actions).filter(([, [, isOffered]]) => isOffered(order)).map(([act, [name]]) => ({ act: act as LeadAction, name }))
