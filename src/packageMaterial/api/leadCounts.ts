import { gateway } from '@/core/request'
import { clientSide, type Lead } from './leads'

/** So many purchase leads that can be looked into, bought at once. */
export interface LeadBundle { quantity: number, price: number | string }

export const getNumPrice = () => gateway.get<LeadBundle[]>('/portal/partTime/getResourceBundlePrice')

/** Gives the order's number. */
export const addRechargeOrder = (resourceBundleQuantity: number) =>
  gateway.post<string>('/portal/partTime/addRechargeOrders', { clientSide: '4', resourceBundleQuantity, type: 0 })

export interface Remaining { remainingQuantity?: number | string }
/** What a member can pay with for a look into a lead's company. */
export interface Balances { counts?: Remaining | null, memberships?: { rawMaterial?: Remaining | null, modified?: Remaining | null } | null }

export async function getBalances(): Promise<Balances> {
  const [counts, memberships] = await Promise.all([
    gateway.get<Balances['counts']>('/portal/partTimeNew/getResourceBundleQuantity'),
    gateway.get<Balances['memberships']>('/portal/partTimeNew/m/getAgentServiceDeductionNewM'),
  ])
  return { counts, memberships }
}

/** "6": from the lead counts; "0" and "1": from the raw-material or the new-material membership. */
export type DeductionType = '6' | '0' | '1'

/** Buys a service for a lead. */
export function submitData({ id, businessSource }: Lead, type: string, deductionType: DeductionType) {
  const path = deductionType === '6' ? 'useResourceBundle' : 'm/useAgentServiceDeduction'
  return gateway.post<unknown>(`/portal/partTimeNew/${path}`, { clientSide: clientSide(), sid: id, type, businessSource, deductionType, paymentMethod: 1 })
}
