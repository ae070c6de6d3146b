import { type Lead, origins } from '../api/leads'

type Offering = Pick<Lead, 'businessSource' | 'checkCompany' | 'accompanyVisit'>
const from = (lead: Offering, origin: number) => Number(lead.businessSource) === origin

/** The buttons of a lead, in their order. */
const actions = [
  { kind: 'company', label: '查看企业', isOffered: (lead: Offering) => Number(lead.checkCompany) === 1 },
  { kind: 'supply', label: '我要供应', isOffered: (lead: Offering) => from(lead, origins.vietnam) },
  { kind: 'visit', label: '我要拜访', isOffered: (lead: Offering) => from(lead, origins.vietnam) },
  { kind: 'jointVisit', label: '协同拜访', isOffered: (lead: Offering) => Number(lead.accompanyVisit) === 1 && from(lead, origins.china) },
] as const

export type LeadAction = typeof actions[number]['kind']
export const leadActions = (lead: Offering) => actions.filter(({ isOffered }) => isOffered(lead))
