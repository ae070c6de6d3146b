import type { Check, Field } from '@/component/form/fields'
import { containerCodes, containerNames } from '@/component/product/containers'
import { containerEdit, priceEdit, quantityEdit, typedFigures } from '@/component/product/figureEdits'
import type { OwnQuote, QuoteEdit } from '../api/ownQuotes'
import type { OwnQuoteKind, QuoteDate, QuoteFigure } from './ownQuoteKinds'

const containers = { sizes: containerNames, codes: containerCodes, unit: '吨', total: '供应数量' }
const text = (value: unknown) => String(value ?? '')

/** A quote's figures as they are typed. */
export const typedOf = (quote: OwnQuote) => ({
  ...typedFigures(quote, containers),
  periodOfValidity: text(quote.periodOfValidity),
  deliveryTime: text(quote.deliveryTime),
  dateOfArrival: text(quote.dateOfArrival),
})
type Typed = ReturnType<typeof typedOf>

interface Edit {
  cells: Field<Typed>[]
  hint?: (typed: Typed) => string
  checks: (typed: Typed) => Check<Typed>[]
  /** The changes to store. */
  changes: (typed: Typed) => Partial<OwnQuote>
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

/** The dialog in which a figure of a quote is changed. */
export function editOf(kind: OwnQuoteKind, figure: QuoteFigure, { shipmentType }: OwnQuote): Edit {
  if (figure === 'price') return priceEdit(`${kind.money}/${kind.weight}`, kind.prices)
  if (figure === 'validity') return validityEdit(kind)
  return kind.containers && Number(shipmentType) === 1 ? containerEdit(containers, '吨') : quantityEdit('数量', '吨')
}

/** The fields of a changed quote that the servers expect. */
export const editedQuote = ({ sends }: OwnQuoteKind, quote: OwnQuote): QuoteEdit =>
  Object.fromEntries((['id', 'periodOfValidity', 'price', 'quantity', ...sends] as const).map(key => [key, quote[key]])) as unknown as QuoteEdit
