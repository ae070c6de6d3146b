import type { MemberInfo } from '@/component/member/memberInfo'
import { settings } from '@/core/settings'
import type { MemberMenuItem } from './memberMenu'

const companyInfo = 'packageUser/companyInfo/index'
const memberInfo = 'packageUser/memberInfo/index'

interface CertificationBanner {
  statusText: string
  title: string
  btnText: string
  btnAction: 'auth' | 'completeInfo' | 'openTrial'
}
export const bannerRoutes = { auth: companyInfo, completeInfo: memberInfo }

const banners: Record<number, CertificationBanner> = {
  0: { statusText: '企业未认证', title: '完成企业认证后，可发布供应信息并获得采购商联系机会', btnText: '立即认证', btnAction: 'auth' },
  1: { statusText: '企业认证审核中', title: '您可先完善会员资料，认证通过后将自动开通供应与询盘相关权限', btnText: '完善资料', btnAction: 'completeInfo' },
  2: { statusText: '认证通过专享权益', title: '您已获得原料会员体验资格，开通后可发布供应信息并接收采购商询盘。', btnText: '立即开通', btnAction: 'openTrial' },
  3: { statusText: '企业认证未通过', title: '企业认证未通过，请根据驳回原因修改后重新提交。', btnText: '重新认证', btnAction: 'auth' },
}

const certification = (member: MemberInfo) => Number(member.businessLicenseStatus ?? 0)

/** The banner with the member's next step in the certification of his company; undefined when nothing is left to do. */
export function certificationBanner(member: MemberInfo): CertificationBanner | undefined {
  const state = certification(member)
  if (state !== 2 || Number(member.trialMemberStatus) === 1) return banners[state] ?? banners[0]
}

/** The name to show: the company's once it is certified. */
export const memberName = (member: MemberInfo) => (certification(member) === 2 ? member.companyName : member.loginName) || ''

/** Why an entry doesn't open yet. Agreeing leads to `route`, or to the customer-service line where there is none. */
interface Gate { title: string, text: string, cancel: string, ok: string, route?: string }

const gates: Record<number, Gate> = {
  0: { title: '企业未认证', text: '需完成企业认证后才能发布供应信息', cancel: '暂不认证', ok: '立即认证', route: companyInfo },
  1: { title: '企业认证审核中', text: '您可先完善会员资料，认证通过后将自动开通供应与询盘相关权限', cancel: '我知道了', ok: '完善资料', route: memberInfo },
  3: { title: '企业认证未通过', text: '无法发布供应信息，请修改后重新提交审核', cancel: '我知道了', ok: '重新认证', route: companyInfo },
}

const stations = {
  越南站供应: { label: '越南供应', right: 'vietnamPermission' },
  国际站供应: { label: '国际供应', right: 'internationPermission' },
} as const
const stationOf = ({ text }: MemberMenuItem) => Object.entries(stations).find(([name]) => name === text)?.[1]

/** True when the member's record decides whether the entry opens. */
export const isGated = (item: MemberMenuItem) => Boolean(item.key || stationOf(item))

export function gateOf(item: MemberMenuItem, member: MemberInfo): Gate | undefined {
  const gate = item.key && gates[certification(member)]
  if (gate) return gate
  const station = stationOf(item)
  if (!station || /^[12]$/.test(String(member[station.right]))) return
  const text = `您暂未开通"${station.label}"权限，请联系您的客户经理或客服申请开通。客服热线${settings.serviceLine}`
  return { title: '', text, cancel: '取消', ok: '联系客服' }
}
