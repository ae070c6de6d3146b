import type { Facet } from '@/component/list/facets'
import type { Option } from '@/component/list/OptionList.vue'
import { openPage } from '@/core/route'
import type { Offered, QuoteSearch } from './api'

const ranges = [
  { label: '冲击强度', from: 'isosbnStart', to: 'isosbnEnd' },
  { label: '拉伸强度', from: 'tensileStrengthStart', to: 'tensileStrengthEnd' },
  { label: '热变形温度', from: 'hdtStart', to: 'hdtEnd' },
  { label: '熔融指数', from: 'mfrStart', to: 'mfrEnd' },
  { label: '密度', from: 'densityStart', to: 'densityEnd' },
] as const

/** The fields that the filter panel sets, all empty. */
export const nothing: QuoteSearch = {
  priceTypeName: undefined,
  typeId: undefined,
  materialBehavior: undefined,
  applicationArea: undefined,
  ...Object.fromEntries(ranges.flatMap(({ from, to }) => [[from, undefined], [to, undefined]])),
}

/** The part of a search that was chosen in the panel. */
export const chosenInPanel = (search: QuoteSearch = {}) =>
  Object.fromEntries((Object.keys(nothing) as (keyof QuoteSearch)[]).map(field => [field, search[field]]))

/** The panel's groups. `isPicked`: a value has come from the page that lists all of them. */
export function panelGroups(offered: Offered, search: QuoteSearch, isPicked?: boolean): Facet<QuoteSearch>[] {
  const part = '基础信息'
  const labels = (title: string, field: 'materialBehavior' | 'applicationArea', options: string[] = [], type: number): Facet<QuoteSearch> => ({
    part,
    title,
    field,
    options,
    above: 3,
    openAll: () => openPage('packageWxb/wxFilter/wxFilter', { data: JSON.stringify(options), name: title, type }),
    note: isPicked && search[field] ? `（已选${title}：${search[field]}）` : undefined,
  })
  return [
    { part, title: '类型', field: 'priceTypeName', options: offered.priceTypeName ?? [], above: 3 },
    { part, title: '交易类别', field: 'typeId', options: (offered.typeName ?? []).map((label, value) => ({ label, value })) },
    labels('材料特性', 'materialBehavior', offered.materialBehaviors, 3),
    labels('典型应用', 'applicationArea', offered.applicationAreas, 4),
    { part: '关键物性', title: '物性指标', ranges },
  ]
}

/** The regions with the cities that lie in them; the first holds all. */
export function buildRegionTree(regions: Offered['cityNames']) {
  const filled = (regions ?? []).flatMap(({ region, cityNames }) => cityNames?.length ? { region, cityNames } : [])
  if (!filled.length) return []
  const node = (label: string, cities: string[]) => ({ label, children: [{ label: '全部', value: '' }, ...cities.map((city): Option<string> => ({ label: city, value: city }))] })
  return [node('全部', filled.flatMap(({ cityNames }) => cityNames)), ...filled.map(({ region, cityNames }) => node(region, cityNames))]
}
