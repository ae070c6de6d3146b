import type { Facet } from '@/component/list/facets'
import { fromYesterday, monthLessTime } from '@/utils/dates'
import { namedOf, textsOf } from '@/utils/records'
import { type LeadOptions, type LeadQuery, type Origin, origins } from '../api/leads'

interface Place { provinceId: number, cityId: number, areaId: number, location: string }

/** The chosen filters. */
export interface Choices {
  countryName?: string
  typeName?: string
  tradeName?: string
  applicationArea?: string
  companyType?: number
  place?: Place
  /** How many months back. */
  months?: number
}

export const calcFilterCount = (choices: Choices) => Object.values(choices).filter(choice => choice !== undefined && choice !== '').length

const idText = (id?: number) => id ? String(id) : ''

export function leadQuery(businessSource: Origin | '', keyword: string, { place, months, ...choices }: Choices): LeadQuery {
  return {
    businessSource,
    keyword,
    typeName: choices.typeName ?? '',
    tradeName: choices.tradeName ?? '',
    applicationArea: choices.applicationArea ?? '',
    countryName: choices.countryName ?? '',
    companyType: choices.companyType ?? '',
    startTime: months ? monthLessTime(new Date(), months) : '',
    endTime: months ? fromYesterday() : '',
    provinceId: idText(place?.provinceId),
    cityId: idText(place?.cityId),
    areaId: idText(place?.areaId),
  }
}

export const usualMaterials = ['塑胶原料', '改性新材料', '再生塑料', '塑料助剂']
const companyTypes = ['制品加工企业', '改性新材料生产企业', '再生塑料生产企业', '其他'].map((label, at) => ({ label, value: at + 1 }))
const periods = [{ label: '近一个月', value: 1 }, { label: '近三个月', value: 3 }, { label: '近六个月', value: 6 }]
const long = { above: 8, empty: '暂无选项' }

type Group = Facet<Choices> & { on?: readonly (Origin | '')[] }
/** The groups of the filter panel, which depend on where the leads are from. */
export function leadGroups(businessSource: Origin | '', offered: LeadOptions): Facet<Choices>[] {
  const { china, vietnam, abroad } = origins
  const groups: Group[] = [
    { title: '国家（地区）', field: 'countryName', options: textsOf(namedOf<{ name: string }>(offered.countryNames).map(({ name }) => name)), ...long, on: [abroad] },
    { title: '材料类别', field: 'typeName', options: textsOf(offered.materialTypeNames), ...long },
    { title: '品名', field: 'tradeName', options: textsOf(offered.tradeNames), search: '搜索品名', ...long },
    { title: '终端产品/制品', field: 'applicationArea', options: textsOf(offered.applicationAreas), search: '搜索终端产品/制品', ...long, on: ['', china, vietnam] },
    { title: '企业类型', field: 'companyType', options: companyTypes, wide: true, on: ['', china, vietnam] },
    { title: '所在地', own: 'place', on: [china, vietnam] },
    { title: '发布时间', field: 'months', options: periods },
  ]
  return groups.filter(({ on }) => !on || on.includes(businessSource))
}
