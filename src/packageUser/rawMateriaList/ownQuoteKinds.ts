import type { ListingMenu } from '@/component/list/useOwnerListings'
import { type MarketId, quoteMarkets } from '@/component/product/quoteMarkets'
import type { FilterChoices, OwnQuote, QuoteFilter } from '../api/ownQuotes'

type Key = Exclude<keyof QuoteFilter, 'keyword'>
export type QuoteDate = 'periodOfValidity' | 'deliveryTime' | 'dateOfArrival'

interface Own {
  menus: Key[]
  form: string
  /** Lowest and highest price that can be set in the list. */
  prices?: [lowest: number, highest: number]
  /** Can be sold by the container. */
  containers?: boolean
  /** The dates that are changed together; a mainland store counts its validity in days instead. */
  dates: QuoteDate[]
  /** The fields that a change in the list sends beside price, quantity and validity. */
  sends: (keyof OwnQuote)[]
}

const prices: Own['prices'] = [3000, 1_000_000]
const own: Own[] = [
  { menus: ['tradeNameId', 'manufacturerId', 'placeId', 'status'], form: 'providerchadd/providerchadd', prices, containers: true, dates: [], sends: [] },
  {
    menus: ['tradeNameId', 'status'],
    form: 'providerchadd/providerchadd',
    prices,
    containers: true,
    dates: ['deliveryTime', 'periodOfValidity'],
    sends: ['containerQuantity', 'containerWeight', 'standardContainers', 'deliveryTime'],
  },
  { menus: ['tradeNameId', 'placeId', 'status'], form: 'providerhkadd/providerhkadd', dates: ['periodOfValidity'], sends: [] },
  { menus: ['tradeNameId', 'placeId', 'status'], form: 'providerhkadd/providerhkadd', dates: ['periodOfValidity', 'dateOfArrival'], sends: ['dateOfArrival'] },
]

/** The markets, with what the list of a supplier's own quotes needs for each. */
export const ownQuoteKinds = quoteMarkets.map((market, id) => ({ ...market, ...own[id]!, id: id as MarketId }))
export type OwnQuoteKind = typeof ownQuoteKinds[number]

/** The states of a quote, by its `status`. An unknown one counts as expired. */
const statuses = [
  { id: 0, name: '有效', look: 'is-passed' },
  { id: 1, name: '撤盘', look: 'is-waiting' },
  { id: 2, name: '已过期', look: 'is-refused' },
] as const
export const statusOf = ({ status }: OwnQuote) => statuses.find(({ id }) => id === Number(status ?? 2)) ?? statuses[2]

export function menusOf({ menus }: OwnQuoteKind, { names, makers, places }: FilterChoices = { names: [], makers: [], places: [] }): ListingMenu<Key>[] {
  const all: Record<Key, Omit<ListingMenu<Key>, 'key'>> = {
    tradeNameId: { title: '品名', options: names },
    manufacturerId: { title: '制造商', options: makers },
    placeId: { title: '交货地', options: places },
    status: { title: '状态', options: statuses },
  }
  return menus.map(key => ({ key, ...all[key] }))
}

/** The figures of a quote that the list shows. */
export const figuresOf = ({ money, weight, dates }: OwnQuoteKind, { price, quantity, periodOfValidity }: OwnQuote) => [
  { figure: 'price', label: `价格(${money}/${weight})`, text: Number(price) ? price! : '--' },
  { figure: 'quantity', label: `数量(${weight})`, text: Number(quantity) ? quantity! : '--' },
  { figure: 'validity', label: '有效期', text: dates.length ? periodOfValidity || '--' : Number(periodOfValidity) > 0 ? `${periodOfValidity}天` : '--' },
] as const
export type QuoteFigure = ReturnType<typeof figuresOf>[number]['figure']

/** True when the price may differ from the reference price. Only 0 says for certain that the two agree. */
export const strays = ({ priceStatus }: OwnQuote) => priceStatus == null || priceStatus === '' || Number(priceStatus) !== 0
