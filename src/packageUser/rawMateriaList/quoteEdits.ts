import type { Check, Field } from '@/component/form/fields'
import { product } from '@/utils/decimals'
import type { OwnQuote, QuoteEdit } from '../api/ownQuotes'
import type { OwnQuoteKind, QuoteDate, QuoteFigure } from './ownQuoteKinds'

const sizes = ['20尺柜', '40尺柜', '40尺高柜']
const text = (value: unknown) => String(value ?? '')

/** A quote's figures as they are typed; the container's size by its place in `sizes`. */
export const typedOf = (quote: OwnQuote) => ({
  price: text(quote.price),
  quantity: text(quote.quantity),
  size: quote.standardContainers ? Number(quote.standardContainers) / 10 - 1 : -1,
  containerQuantity: text(quote.containerQuantity),
  containerWeight: text(quote.containerWeight),
  periodOfValidity: text(quote.periodOfValidity),
  deliveryTime: text(quote.deliveryTime),
  dateOfArrival: text(quote.dateOfArrival),
})
type Typed = ReturnType<typeof typedOf>

interface Edit {
  cells: Field<Typed>[]
  hint?: (typed: Typed) => string
  checks: (typed: Typed) => Check<Typed>[]
  /** What is stored of it. */
  changes: (typed: Typed) => Partial<OwnQuote>
}

const isNone = (typed: string) => typed === '' || !(Number(typed) > 0)
const isNumber = (typed: string) => typed.trim() !== '' && Number.isFinite(Number(typed))

const priceEdit = ({ money, weight, prices: [lowest, highest] = [-Infinity, Infinity] }: OwnQuoteKind): Edit => ({
  cells: [{ of: 'text', type: 'digit', label: '价格', key: 'price', unit: `${money}/${weight}`, focus: true }],
  checks: ({ price }) => [
    [!isNumber(price), '请输入有效的价格', 'price'],
    [Number(price) < lowest || Number(price) > highest, `价格范围${lowest}~${highest}`, 'price'],
  ],
  changes: ({ price }) => ({ price: Number(price) }),
})

const quantityEdit: Edit = {
  cells: [{ of: 'text', type: 'digit', label: '数量', key: 'quantity', unit: '吨', focus: true }],
  checks: ({ quantity }) => [[isNone(quantity), '请输入有效的数量', 'quantity']],
  changes: ({ quantity }) => ({ quantity: Number(quantity) }),
}

function load(typed: Typed, change: Partial<Typed>) {
  Object.assign(typed, change)
  typed.quantity = text(product(typed.containerQuantity, typed.containerWeight) || '')
}
const containerEdit: Edit = {
  cells: [
    { of: 'radio', label: '货柜尺寸', key: 'size', options: sizes },
    { of: 'text', type: 'digit', label: '货柜数量', key: 'containerQuantity', unit: '个柜', set: (containerQuantity, typed) => load(typed, { containerQuantity }) },
    { of: 'text', type: 'digit', label: '每柜装运重量', key: 'containerWeight', unit: '吨', set: (containerWeight, typed) => load(typed, { containerWeight }) },
    { of: 'fact', label: '供应数量', key: 'quantity', text: ({ quantity }) => `${quantity || '--'}吨` },
  ],
  checks: ({ size, containerQuantity, containerWeight }) => [
    [size < 0, '请选择货柜尺寸', 'size'],
    [isNone(containerQuantity), '请输入有效的货柜数量', 'containerQuantity'],
    [isNone(containerWeight), '请输入有效的每柜装运重量', 'containerWeight'],
  ],
  changes: ({ size, containerQuantity, containerWeight, quantity }) => ({
    standardContainers: (size + 1) * 10,
    containerQuantity: Number(containerQuantity),
    containerWeight: Number(containerWeight),
    quantity: Number(quantity) || product(containerQuantity, containerWeight),
  }),
}

const firstDay = '2020-01-01'
export const lastDay = '2099-12-31'

function validityEdit({ dates }: OwnQuoteKind): Edit {
  const [delivers, arrives] = [dates.includes('deliveryTime'), dates.includes('dateOfArrival')]
  const labels: Record<QuoteDate, string> = { periodOfValidity: '有效期', deliveryTime: '交货日期', dateOfArrival: '最迟到港日期' }
  return {
    cells: dates.map(key => ({
      of: 'date',
      key,
      label: labels[key],
      start: ({ periodOfValidity }) => (key === 'dateOfArrival' && periodOfValidity) || firstDay,
      end: ({ deliveryTime }) => (key === 'periodOfValidity' && delivers && deliveryTime) || lastDay,
    })),
    hint: ({ periodOfValidity }) => delivers ? '注意：有效期不能超过交货日期' : arrives && periodOfValidity ? '注意：最迟到港日期需在有效日期之后' : '',
    checks: typed => [
      ...(['periodOfValidity', 'deliveryTime', 'dateOfArrival'] as const).map((key): Check<Typed> => [dates.includes(key) && !typed[key], `请选择${labels[key]}`, key]),
      [delivers && typed.periodOfValidity > typed.deliveryTime, '有效期不能超过交货日期', 'periodOfValidity'],
      [arrives && typed.dateOfArrival <= typed.periodOfValidity, '最迟到港日期需在有效日期之后', 'dateOfArrival'],
    ],
    changes: typed => Object.fromEntries(dates.map(key => [key, typed[key]])),
  }
}

/** How one figure of a quote is changed in the list. */
export function editOf(kind: OwnQuoteKind, figure: QuoteFigure, { shipmentType }: OwnQuote) {
  if (figure === 'price') return priceEdit(kind)
  if (figure === 'validity') return validityEdit(kind)
  return kind.containers && Number(shipmentType) === 1 ? containerEdit : quantityEdit
}

/** What the servers take of a quote that was changed in the list. */
export const editedQuote = ({ sends }: OwnQuoteKind, quote: OwnQuote): QuoteEdit =>
  Object.fromEntries((['id', 'periodOfValidity', 'price', 'quantity', ...sends] as const).map(key => [key, quote[key]])) as unknown as QuoteEdit
