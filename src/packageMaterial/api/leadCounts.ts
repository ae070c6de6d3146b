import { gateway } from '@/core/request'
import { recordsOf } from '@/utils/records'
import { clientSide, type Lead } from './leads'

/** A bundle of lead counts. One count shows the company behind one purchase lead. */
export interface LeadBundle { quantity: number, price: number | string }

export const getBundles = async () => recordsOf<LeadBundle>(await gateway.get('/portal/partTime/getResourceBundlePrice')).filter(({ quantity }) => Number(quantity) > 0)

/** Gives the order's number. */
export const orderBundle = (resourceBundleQuantity: number) =>
  gateway.post<string>('/portal/partTime/addRechargeOrders', { clientSide: '4', resourceBundleQuantity, type: 0 })

export interface Remaining { remainingQuantity?: number | string }
/** The lead counts and membership services that a member has left, to see the companies behind leads. */
export interface Balances { counts?: Remaining | null, memberships?: { rawMaterial?: Remaining | null, modified?: Remaining | null } | null }

export const getCounts = () => gateway.get<Balances['counts']>('/portal/partTimeNew/getResourceBundleQuantity')
export const getMembershipCounts = () => gateway.get<Balances['memberships']>('/portal/partTimeNew/m/getAgentServiceDeductionNewM')

/** "6": from the lead counts; "0" and "1": from the raw-material or the new-material membership. */
export type DeductionType = '6' | '0' | '1'

/** Buys a service for a lead. */
export function buyService({ id, businessSource }: Lead, type: string, deductionType: DeductionType) {
  const path = deductionType === '6' ? '/portal/partTimeNew/useResourceBundle' : '/portal/partTimeNew/m/useAgentServiceDeduction'
  return gateway.post<unknown>(path, { clientSide: clientSide(), sid: id, type, businessSource, deductionType, paymentMethod: 1 })
}
