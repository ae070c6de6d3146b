import type { Check, Section } from '@/component/form/fields'
import { getNowDate } from '@/utils/dates'
import type { Deal, DealFilter, DealReport } from '../api/deals'

/** The details shown above the form: those of the quote, or of the deal that is being changed. */
export type Dealt = Partial<Pick<Deal, 'tradeName' | 'manufacturerName' | 'modelName' | 'cityName' | 'price'> & DealFilter>
export interface DealForm extends DealReport { dealt: Dealt }

export const blank = (): DealForm => ({ id: '', priceId: '', quantity: '', price: '', tradeDate: getNowDate(), pics: [], dealt: {} })

const hint = '仅支持数字和小数点后1位'
export const sections: Section<DealForm>[] = [{ fields: [
  { of: 'text', type: 'digit', decimals: 1, label: '成交量（吨）:', key: 'quantity', star: true, hint },
  { of: 'text', type: 'digit', decimals: 1, label: '成交单价（元/吨）:', key: 'price', star: true, hint },
  { of: 'date', label: '成交时间 :', key: 'tradeDate', star: true },
  { of: 'own', label: '成交记录证明 :', key: 'pics', star: true },
] }]

export const checks = ({ quantity, price, pics }: DealForm): Check<DealForm>[] => [
  [!Number(quantity), '请输入成交量！', 'quantity'],
  [!Number(price), '请输入成交单价！', 'price'],
  [!pics.length, '请上传成交记录证明！', 'pics'],
]
