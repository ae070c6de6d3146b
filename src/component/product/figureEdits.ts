import { product } from '@/utils/decimals'
import type { Figure } from '@/utils/numberFormat'
import type { Check, Field } from '../form/fields'

/** The figures of a quote that can be changed in a list. */
interface Figures {
  price?: Figure | null
  quantity?: Figure | null
  standardContainers?: Figure | null
  containerQuantity?: Figure | null
  /** Tonnes in each. */
  containerWeight?: Figure | null
}

/** The texts about containers: their sizes with the servers' codes, the unit of their weight, and the label of the total. */
export interface ContainerWords { sizes: readonly string[], codes: readonly number[], unit: string, total: string }

const text = (value: unknown) => String(value ?? '')

/** Turns a quote's figures into the fields of the small form; `size` is an index of the container sizes. */
export const typedFigures = (quote: Figures, { codes }: Pick<ContainerWords, 'codes'>) => ({
  price: text(quote.price),
  quantity: text(quote.quantity),
  size: codes.indexOf(Number(quote.standardContainers)),
  containerQuantity: text(quote.containerQuantity),
  containerWeight: text(quote.containerWeight),
})
type Typed = ReturnType<typeof typedFigures>

interface FigureEdit {
  cells: Field<Typed>[]
  checks: (typed: Typed) => Check<Typed>[]
  /** Turns the typed fields into those of the quote. */
  changes: (typed: Typed) => { [K in keyof Figures]?: number }
}

const isNone = (typed: string) => typed === '' || !(Number(typed) > 0)
const isPrice = (typed: string) => typed.trim() !== '' && Number.isFinite(Number(typed)) && Number(typed) >= 0

export const priceEdit = (unit: string, [lowest, highest]: readonly [number, number] = [0, Infinity]): FigureEdit => ({
  cells: [{ of: 'text', type: 'digit', label: '价格', key: 'price', unit, focus: true }],
  checks: ({ price }) => [
    [!isPrice(price), '请输入有效的价格', 'price'],
    [Number(price) < lowest || Number(price) > highest, `价格范围${lowest}~${highest}`, 'price'],
  ],
  changes: ({ price }) => ({ price: Number(price) }),
})

export const quantityEdit = (label: string, unit: string): FigureEdit => ({
  cells: [{ of: 'text', type: 'digit', label, key: 'quantity', unit, focus: true }],
  checks: ({ quantity }) => [[isNone(quantity), `请输入有效的${label}`, 'quantity']],
  changes: ({ quantity }) => ({ quantity: Number(quantity) }),
})

function fill(typed: Typed, change: Partial<Typed>) {
  Object.assign(typed, change)
  typed.quantity = text(product(typed.containerQuantity, typed.containerWeight) || '')
}
/** The quantity is the number of containers times their weight; `sum` is its unit. */
export const containerEdit = ({ sizes, codes, unit, total }: ContainerWords, sum: string): FigureEdit => ({
  cells: [
    { of: 'radio', label: '货柜尺寸', key: 'size', options: sizes },
    { of: 'text', type: 'digit', label: '货柜数量', key: 'containerQuantity', unit: '个柜', set: (containerQuantity, typed) => fill(typed, { containerQuantity }) },
    { of: 'text', type: 'digit', label: '每柜装运重量', key: 'containerWeight', unit, set: (containerWeight, typed) => fill(typed, { containerWeight }) },
    { of: 'fact', label: total, key: 'quantity', text: ({ quantity }) => `${quantity || '--'}${sum}` },
  ],
  checks: ({ size, containerQuantity, containerWeight }) => [
    [size < 0, '请选择货柜尺寸', 'size'],
    [isNone(containerQuantity), '请输入有效的货柜数量', 'containerQuantity'],
    [isNone(containerWeight), '请输入有效的每柜装运重量', 'containerWeight'],
  ],
  changes: ({ size, containerQuantity, containerWeight, quantity }) => ({
    standardContainers: codes[size]!,
    containerQuantity: Number(containerQuantity),
    containerWeight: Number(containerWeight),
    quantity: Number(quantity) || product(containerQuantity, containerWeight),
  }),
})
