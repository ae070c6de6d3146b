import type { MembershipKind } from '@/component/member/membershipKinds'
import { daysOf, formatTime } from '@/utils/dates'
import type { ServicePriceOption } from './api/memberships'

interface Service {
  /** The server's number for the membership. */
  id: number
  /** The title of its plans. */
  kind: string
  /** Its name in orders. */
  name: string
  /** The number of its terms among the texts of the service's help. */
  terms?: number
  benefits: string[]
}

const shopAndFilms = ['提供企业专属网店', '直播/视频推广服务']

/** The memberships that are sold here, by the kind of trade. */
export const services: Record<Exclude<MembershipKind, '6'>, Service> = {
  0: {
    id: 1, kind: '塑胶原料', name: '塑胶原料会员', terms: 116,
    benefits: ['塑胶原料供应信息发布', '提供历史价格、成交量统计等多种数据服务', '提供物性数据查询、认证下载服务', '提供企业专属网店', '提供行业采购线索', '原料供应置顶'],
  },
  1: { id: 6, kind: '改性新材料', name: '改性新材料会员', terms: 198, benefits: ['改性新材料供应信息发布', ...shopAndFilms] },
  2: { id: 7, kind: '再生塑料', name: '再生塑料会员', terms: 126, benefits: ['再生塑料供应信息发布', ...shopAndFilms] },
  3: { id: 9, kind: '塑料助剂/色母粒', name: '塑料助剂会员', terms: 199, benefits: ['塑料助剂供应信息发布', '色母粒供应信息发布', ...shopAndFilms] },
  4: { id: 11, kind: '国际站', name: '国际站会员', benefits: ['发布国际站供应信息', '获取海外采购商一对一询价信息和联系方式', '解锁海外采购商一对多询价线索和联系方式', '平台提供专业的对接服务'] },
  5: { id: 12, kind: '越南站', name: '越南站会员', benefits: ['发布越南站供应信息', '获取越南采购商一对一询价信息和联系方式', '解锁越南采购商一对多询价线索和联系方式', '提供越南市场销售服务方案'] },
}

/** The names under which orders were made for memberships that aren't sold here. */
const otherNames = ['塑胶原料历史价格会员', '行业数据会员']
/** The name of a membership from a page's address. Any other text becomes 会员, since links can be forged. */
export const nameText = (text = '') => [...Object.values(services).map(({ name }) => name), ...otherNames].includes(text) ? text : '会员'

export const serviceOf = (kind: unknown) => services[String(kind) as keyof typeof services] ?? services[0]
export const serviceById = (id: unknown) => Object.values(services).find(service => service.id === Number(id)) ?? services[0]

/** `type` 0 opens a membership, any other renews one. */
export const isOpening = (type: unknown) => Number(type) === 0
export const methodName = (type: unknown) => isOpening(type) ? '开通' : '续费'

type Duration = Pick<ServicePriceOption, 'numberOfType' | 'numberTimeOfService'>
export const unitName = (numberOfType: unknown) => ['天', '个月'][Number(numberOfType)] ?? '年'
export const durationText = ({ numberOfType, numberTimeOfService }: Duration) => numberTimeOfService ? `${numberTimeOfService}${unitName(numberOfType)}` : ''

/** The last day of a membership that is bought `today`, when the present one has `daysLeft`. */
export function expiryDate({ numberOfType, numberTimeOfService }: Duration, daysLeft: number, today = new Date()) {
  const count = Number(numberTimeOfService)
  const unit = Number(numberOfType)
  const base = new Date(today.getFullYear(), today.getMonth(), today.getDate() + daysLeft)
  if (unit === 0) return formatTime(new Date(base.getFullYear(), base.getMonth(), base.getDate() + count))
  const month = new Date(base.getFullYear(), base.getMonth() + count * (unit === 1 ? 1 : 12), 1)
  const [year, monthNumber] = [month.getFullYear(), month.getMonth() + 1]
  const day = Math.min(base.getDate(), daysOf(year, monthNumber))
  return unit === 1 ? `${year}-${monthNumber}-${day}` : formatTime(new Date(year, monthNumber - 1, day))
}
