import { rowsOf } from '@/component/chart/rowsOf'
import type { GradeRecord } from '@/component/product/grades'
import { http } from '@/core/http'
import type { PageReply } from '@/core/request'
import { getNowDate } from '@/utils/dates'
import type { Figure } from '@/utils/numberFormat'
import { withoutGaps } from '@/utils/records'

type Id = number | string
/** The filters that price lists have. */
export type Facet = 'tradeName' | 'manufacturerName' | 'standard' | 'tradeType'
export interface Choice { name: string, id?: Id }
export type Choices = Partial<Record<Facet, Choice[]>>
export interface Question { keyword: string, chosen: Partial<Record<Facet, Choice>> }
/** `updated`: the day of the prices, "MM-DD". */
export interface PricePage<T> { records: T[], pages?: number, updated?: string, choices?: Choices }

interface Dated { dateTime?: string | null, updateTime?: string | null, priceDate?: string | null }
type Named = string | { id?: Id | null, name?: string | null, label?: string | null } | null
type Offers = Partial<Record<Facet | `${Facet}s`, Named[] | null>>
type PriceReply<T> = (Dated & Offers & Partial<PageReply<T>> & { page?: PageReply<T>, list?: T[] }) | null

const root = '/portal/industryData'

/** The first day found in these records, "MM-DD". */
function dayOf(...sources: (Dated | null | undefined)[]) {
  const texts = sources.flatMap(source => [source?.dateTime, source?.updateTime, source?.priceDate])
  return texts.map(text => /(?:\d{4}-)?(\d{2}-\d{2})/.exec(text ?? '')?.[1]).find(Boolean)
}

/** The options of the filters that a reply has. */
function choicesIn(reply: Offers | null): Choices {
  const facets = ['tradeName', 'manufacturerName', 'standard', 'tradeType'] as const
  return Object.fromEntries(facets.flatMap((facet) => {
    const offered = reply?.[`${facet}s`] ?? reply?.[facet]
    if (!Array.isArray(offered)) return []
    const choices = offered.map(one => typeof one === 'string' ? { name: one } : { name: one?.name || one?.label || '', id: one?.id ?? undefined })
    return [[facet, choices.filter(({ name }) => name)]]
  }))
}

async function getPrices<T extends Dated>(path: string, question: object) {
  const reply = await http.read<PriceReply<T>>(path, question)
  const page = reply?.page ?? reply
  const records = rowsOf<T>(page)
  const shown: PricePage<T> = { records, updated: dayOf(reply, records[0]), choices: choicesIn({ ...page, ...withoutGaps(reply ?? {}) }) }
  return { shown, pages: page?.pages }
}

const getChoices = async (path: string, question: object) => choicesIn(await http.read<Offers | null>(root + path, question))

export interface ReferencePrice extends GradeRecord, Dated {
  cityId?: Id | null
  cityName?: string | null
  cityNames?: string[] | string | null
  referencePrice?: Figure
  yesterdayReferencePrice?: Figure
  supplierCount?: Figure
}

export async function getReferencePrices({ keyword, chosen }: Question, currentPage: number, size: number): Promise<PricePage<ReferencePrice>> {
  const { shown, pages } = await getPrices<ReferencePrice>('/search/referencePrice/m/getReferencePriceList', {
    currentPage,
    size,
    keyword: keyword || undefined,
    tradeName: chosen.tradeName?.name,
    manufacturerName: chosen.manufacturerName?.name,
    fromWhere: 2,
  })
  return { ...shown, updated: shown.updated ?? getNowDate().slice(5), pages }
}

export interface ExFactoryPrice extends GradeRecord, Dated {
  areas?: string[] | string | null
  area?: string[] | string | null
  price?: Figure
  priceChange?: Figure
  unit?: string | null
}

const exFactoryQuestion = ({ keyword, chosen }: Question, currentPage = 1, size = 10) =>
  ({ currentPage, size, tradeName: chosen.tradeName?.name ?? '', keyword, manufacturerName: chosen.manufacturerName?.name ?? '' })

export async function getExFactoryPrices(question: Question, page: number, size: number): Promise<PricePage<ExFactoryPrice>> {
  const { shown } = await getPrices<ExFactoryPrice>(`${root}/exFactory/m/getList`, exFactoryQuestion(question, page, size))
  // The day of the first price counts: prices may be older than the reply.
  return { ...shown, updated: dayOf(shown.records[0]) ?? shown.updated }
}
export const getExFactoryChoices = (question: Question) => getChoices('/exFactory/m/getParameter', exFactoryQuestion(question))

/** A price on the world's markets. `id` names its series. */
export interface WorldPrice extends Dated {
  id?: Id
  tradeName?: string | null
  standard?: string | null
  tradeType?: string | null
  market?: string | null
  price?: Figure
  yesterdayPrice?: Figure
  amountOfIncrease?: Figure
  unit?: string | null
}

const idOf = (choice?: Choice) => choice?.id ? Number(choice.id) : undefined

export const getInternationalPrices = async ({ chosen }: Question, currentPage: number, size: number) =>
  (await getPrices<WorldPrice>(`${root}/internationalPrice/m/getList`, {
    currentPage,
    size,
    tradeNameId: idOf(chosen.tradeName),
    standardId: idOf(chosen.standard),
    tradeType: chosen.tradeType?.name,
  })).shown
export const getInternationalChoices = ({ chosen }: Question) =>
  getChoices('/internationalPrice/getParameter', { tradeNameId: idOf(chosen.tradeName), standardId: idOf(chosen.standard) })

export const getMonomerPrices = async ({ chosen }: Question, currentPage: number, size: number) =>
  (await getPrices<WorldPrice>(`${root}/dantiPrice/m/getList`, {
    currentPage,
    size,
    tradeNameId: idOf(chosen.tradeName),
    tradeTypeId: idOf(chosen.tradeType),
  })).shown
export const getMonomerChoices = ({ chosen }: Question) =>
  getChoices('/dantiPrice/m/getParameter', { currentPage: 1, size: 10, tradeNameId: idOf(chosen.tradeName) })
