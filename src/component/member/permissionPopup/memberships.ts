import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

export type CardId = 3 | 4

interface PriceOption {
  id: number
  price: number | string
  enable?: number | string
  numberOfType?: number | string | null
  numberTimeOfService?: number | string
  recommend?: number
}

export interface MembershipDetail {
  name: string
  price?: number | string | null
  priceServices?: (PriceOption | null)[]
  /** 0: the free trial may still be had. */
  permission?: number
  /** Kind of the application. */
  openType?: number | string
}

export interface PriceRow { id: number, price: number | string, unit: string, hot: boolean }

/** The benefits on each card, and its name and price until the server's have loaded. */
export const cards: Record<CardId, { name: string, price: string, unit: string, benefits: string[] }> = {
  3: { name: '塑胶原料历史价格会员', price: '￥199/年', unit: '年', benefits: ['免费查询3年内塑胶原料各型号历史价格走势图。', '免费查询4年内海关进出口塑料数据。'] },
  4: { name: '行业数据会员', price: '￥299/月', unit: '月', benefits: ['行业数据栏目全量数据自定义时间查询，包括但不限于价格指数，活跃指数，库存指数，成交量统计数据。'] },
}

export const getMembership = (card: CardId) => gateway.get<MembershipDetail>(pathTo`/member/memberServices/getDateils/${card}`)
export const startTrial = () => gateway.get<unknown>('/user/leaguer/m/trialIndustryDataMember')
/** Sends an application. Staff call back; nothing is paid here. */
export const apply = ({ openType, name }: MembershipDetail) => gateway.post<unknown>('/portal/leaguerBjph/add', { field1: openType, content: name })

const units: Record<string, string> = { 0: '天', 1: '月', 2: '年' }

/** The price lines of a card, the recommended ones first. */
export function buildPriceRows({ priceServices, price }: MembershipDetail, unit: string): PriceRow[] {
  const rows = (priceServices ?? []).flatMap((option) => {
    if (!option || !Number(option.enable ?? 1)) return []
    const word = units[String(option.numberOfType)] ?? ''
    const count = Number(option.numberTimeOfService) || 1
    return { id: option.id, price: option.price, unit: count === 1 ? word : `${count}${word === '月' ? '个月' : word}`, hot: option.recommend === 1 }
  })
  if (rows.length === 0 && price != null && price !== '') return [{ id: 0, price, unit, hot: false }]
  return [...rows.filter(row => row.hot), ...rows.filter(row => !row.hot)]
}
