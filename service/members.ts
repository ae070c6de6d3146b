import { randomBytes } from 'node:crypto'
import type { LoginResult } from '../src/core/session'

export interface Member {
  id: number
  /** The mobile number; also the account name. */
  phone: string
  password: string
  name: string
  company: string
  /** "1": the company is approved. */
  status: '0' | '1'
  rights: { rawMaterial: boolean, history: boolean, industry: boolean }
  email: string
  /** A WeChat login bound to the account. */
  unionid?: string
  cancelled?: boolean
  /** Where the certified company sits; without it the company's name begins with the place. */
  city?: string
}

export const cityOf = ({ city, company }: Member) => city || company.slice(0, 2)

const none = { rawMaterial: false, history: false, industry: false }
const all = { rawMaterial: true, history: true, industry: true }

/** The sample accounts. */
export const members: Member[] = [
  { id: 101, phone: '13800000001', password: 'lanhe001', name: '林岚', company: '东莞市禾林塑胶有限公司', status: '1', rights: { ...none }, email: 'lin@example.com' },
  { id: 102, phone: '13800000002', password: 'lanhe002', name: '周禾', company: '苏州岚通高分子材料有限公司', status: '1', rights: { ...all }, email: 'zhou@example.com', unionid: 'wx-zhou' },
  { id: 103, phone: '13800000003', password: 'lanhe003', name: '陈田', company: '余姚市田野塑料经营部', status: '0', rights: { ...none }, email: '' },
  { id: 104, phone: '13800000004', password: 'lanhe004', name: '吴穗', company: '', status: '0', rights: { ...none }, email: '', cancelled: true },
  { id: 105, phone: '13800000005', password: 'lanhe005', name: '沈青', company: '佛山市顺德区青禾改性塑料科技有限公司', status: '1', rights: { ...none }, email: '' },
]

const sessions = new Map<string, Member>()
/** Sessions in which the industry data is on trial. */
export const freeTrials = new Set<string>()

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

/** What a login answers. */
export const loginResult = (member: Member): LoginResult => ({
  id: member.id,
  authorization: openSession(member),
  status: member.status,
  ifJiaoyiBzj: member.rights.rawMaterial ? 1 : 0,
  mtel: '13900000009',
  name: member.name,
  username: member.phone,
  comName: member.company,
  roleList: [],
  perm: [],
})
