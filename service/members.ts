import { randomBytes } from 'node:crypto'
import type { membershipKinds } from '../src/component/member/membershipKinds'
import type { LoginResult } from '../src/core/session'
import type { StoredCertification } from '../src/packageUser/api/certification'
import { daysAgo, today } from './materials'

/** The memberships of the trade, and those that open price histories and industry data. */
export type Right = typeof membershipKinds[keyof typeof membershipKinds]['field'] | 'history' | 'industry'
/** `until` is its last day. */
export interface Membership { until: string, onTrial?: boolean }

/** A member. His rights and marks follow from `bought` and `certification` alone. */
export interface Member {
  id: number
  /** The mobile number; also the account name. */
  phone: string
  password: string
  name: string
  company: string
  /** The company details that he has handed in, and the state of their review. */
  certification: StoredCertification
  bought: Partial<Record<Right, Membership>>
  email: string
  headPortrait?: string
  /** A WeChat login bound to the account. */
  unionid?: string
  cancelled?: boolean
}

export const isApproved = ({ certification }: Member) => certification.businessLicenseStatus === 2

const runs = (membership?: Membership) => Boolean(membership && membership.until >= today())
/** True if he has paid the deposit that belongs to the full membership for raw materials. */
export const hasDeposit = ({ bought: { rawMaterial } }: Member) => runs(rawMaterial) && !rawMaterial!.onTrial
/** True if the member has bought this right. The full membership for raw materials includes their price history. */
export const has = (member: Member | undefined, right: Right) => Boolean(member && (runs(member.bought[right]) || (right === 'history' && hasDeposit(member))))

/** The company's city. Before the certification it is taken from the beginning of the company's name. */
export const cityOf = ({ certification, company }: Member) => certification.cityName || company.slice(0, 2)

const approved = { businessLicenseStatus: 2 }
const days = (count: number): Membership => ({ until: daysAgo(-count) })

/** The sample accounts. */
export const members: Member[] = [
  { id: 101, phone: '13800000001', password: 'lanhe001', name: '林岚', company: '东莞市禾林塑胶有限公司', certification: { ...approved }, bought: {}, email: 'lin@example.com' },
  {
    id: 102, phone: '13800000002', password: 'lanhe002', name: '周禾', company: '苏州岚通高分子材料有限公司', certification: { ...approved }, email: 'zhou@example.com', unionid: 'wx-zhou',
    bought: { rawMaterial: days(230), industry: days(230), modified: days(6), rebirth: { ...days(20), onTrial: true }, adjuvant: days(-12), internation: days(90), vietnam: days(90) },
  },
  { id: 103, phone: '13800000003', password: 'lanhe003', name: '陈田', company: '余姚市田野塑料经营部', certification: {}, bought: {}, email: '' },
  { id: 104, phone: '13800000004', password: 'lanhe004', name: '吴穗', company: '', certification: {}, bought: {}, email: '', cancelled: true },
  { id: 105, phone: '13800000005', password: 'lanhe005', name: '沈青', company: '佛山市顺德区青禾改性塑料科技有限公司', certification: { ...approved }, bought: {}, email: '' },
]
export const memberById = (id: unknown) => members.find(member => member.id === Number(id))

const sessions = new Map<string, Member>()

function openSession(member: Member) {
  const id = randomBytes(16).toString('hex')
  sessions.set(id, member)
  return id
}

export const memberOf = (session?: string) => sessions.get(session ?? '')

export function closeSession(session?: string) {
  sessions.delete(session ?? '')
}

export function closeSessionsOf(member: Member) {
  for (const [id, owner] of sessions) if (owner === member) sessions.delete(id)
}

/** Opens a session and gives the reply to a login. */
export const loginResult = (member: Member): LoginResult => ({
  id: member.id,
  authorization: openSession(member),
  status: isApproved(member) ? '1' : '0',
  ifJiaoyiBzj: hasDeposit(member) ? 1 : 0,
  mtel: '13900000009',
  name: member.name,
  username: member.phone,
  comName: member.company,
  roleList: [],
  perm: [],
})
