import type { Facet } from '@/component/list/facets'

/** The options of the filters; they come with every page of the list. */
export type ModifiedOptions = Partial<Record<'tradeNames' | 'applicationAreas' | 'materialBehaviors' | 'compares' | 'fillers' | 'colors' | 'auths' | 'cityNames', string[] | null>>

type Several = 'applications' | 'materialBehaviors' | 'compares' | 'fillers' | 'colors' | 'auths'
type One = 'baseMaterial' | 'cityName' | 'pcrMaterial' | 'flagshipStore' | 'factoryCertification' | 'quotationInfo' | 'mergeSupplier'
/** The chosen filters, in the words that are shown. */
export type ModifiedChoice = Partial<Record<Several, string[]> & Record<One, string>>

interface Category {
  title: string
  field: Several | One
  /** The options, or the name of the list that holds them. */
  from: keyof ModifiedOptions | readonly string[]
  /** Sent in place of the words. */
  codes?: readonly string[]
  /** Its name in the query. */
  asked: string
  /** Stands before a choice in its tag. */
  tag?: string
}

const yesOrNo = { from: ['是', '否'], codes: ['1', '0'] }
const categories: readonly Category[] = [
  { title: '典型应用', field: 'applications', asked: 'applicationAreas', from: 'applicationAreas' },
  { title: '材料特性', field: 'materialBehaviors', asked: 'materialBehaviors', from: 'materialBehaviors' },
  { title: '对标型号', field: 'compares', asked: 'comparisons', from: 'compares', tag: '对标: ' },
  { title: '填充物', field: 'fillers', asked: 'fillers', from: 'fillers', tag: '填充物: ' },
  { title: '颜色', field: 'colors', asked: 'colors', from: 'colors', tag: '颜色: ' },
  { title: '基材', field: 'baseMaterial', asked: 'baseMaterials', from: ['正牌新料', '再生塑料', '副牌料'], tag: '基材: ' },
  { title: '认证', field: 'auths', asked: 'auths', from: 'auths', tag: '认证: ' },
  { title: '交货地', field: 'cityName', asked: 'cityName', from: 'cityNames', tag: '交货地: ' },
  { title: 'PCR材料', field: 'pcrMaterial', asked: 'pcr', ...yesOrNo, tag: 'PCR材料: ' },
  { title: '旗舰店', field: 'flagshipStore', asked: 'flagshipStore', ...yesOrNo, tag: '旗舰店: ' },
  { title: '探厂认证', field: 'factoryCertification', asked: 'factoryEvaluation', from: ['已认证', '未认证'], codes: ['1', '0'], tag: '探厂: ' },
  { title: '报价信息', field: 'quotationInfo', asked: 'type', from: ['有报价', '无报价'], codes: ['0', '1'] },
  { title: '合并供应商', field: 'mergeSupplier', asked: 'mergeSupplier', ...yesOrNo, tag: '合并供应商: ' },
]

const several: readonly string[] = ['applications', 'materialBehaviors', 'compares', 'fillers', 'colors', 'auths'] satisfies Several[]
const takesSeveral = ({ field }: Category) => several.includes(field)

/** The groups of the filter panel, one for each category. */
export const groupsOf = (options: ModifiedOptions): Facet<ModifiedChoice>[] => categories.map(category => ({
  part: category.title,
  field: category.field,
  options: typeof category.from === 'string' ? options[category.from] ?? [] : category.from,
  several: takesSeveral(category),
  stays: true,
  wide: category.field === 'compares',
  search: typeof category.from === 'string' && category.field !== 'auths' ? '搜索关键字' : undefined,
  empty: '暂无可选项',
}))

/** Turns the chosen filters into query fields. */
export const askedFor = (choice: ModifiedChoice) => Object.fromEntries(categories.map((category) => {
  const chosen = choice[category.field]
  if (takesSeveral(category)) return [category.asked, chosen ?? []]
  return [category.asked, chosen ? category.codes?.[category.from.indexOf(chosen as string)] ?? chosen : '']
}))

export interface FilterTag { label: string, type: keyof ModifiedChoice, value: string }

/** Gives a tag for each chosen filter. */
export const tagsOf = (choice: ModifiedChoice): FilterTag[] => categories.flatMap(({ field, tag = '' }) =>
  [choice[field] ?? []].flat().map(value => ({ label: tag + value, type: field, value })))

/** Gives the filters that are left when a tag is removed. */
export function without(choice: ModifiedChoice, { type, value }: FilterTag): ModifiedChoice {
  const held = choice[type]
  const left = Array.isArray(held) ? held.filter(one => one !== value) : []
  return { ...choice, [type]: left.length ? left : undefined }
}
