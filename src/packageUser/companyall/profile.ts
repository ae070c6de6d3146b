import { placeFields, placeOf, usualPlace } from '@/component/form/deliveryPlace'
import type { Section } from '@/component/form/fields'
import { regionRow } from '@/component/form/regionRow'
import { type Fact, saidOr } from '@/component/product/facts'
import { joined } from '@/utils/joined'
import type { BaseInfo, BusinessInfo } from '../api/company'

const shown = ['companyName', 'companyAbbreviation', 'companyTypeOne', 'companyTypeOnTwo', 'companyProfile'] as const
const edited = ['addr', 'numberOfEmployees', 'officeAarea', 'ifLease', 'productionLine', 'officialWebsite', 'companySignature'] as const
type Known = Pick<BaseInfo, typeof shown[number] | typeof edited[number]>
type Place = ReturnType<typeof placeFields>
type Profile = Known & Place

const taken = <K extends keyof BaseInfo>(from: BaseInfo, keys: readonly K[]) => Object.fromEntries(keys.map(key => [key, from[key] ?? ''])) as Pick<BaseInfo, K>

export const blankProfile = (): Profile => ({
  ...taken({}, [...shown, ...edited]),
  ...usualPlace(),
})
export const profileOf = (company?: BaseInfo | null): Partial<Profile> =>
  company ? { ...taken(company, [...shown, ...edited]), ...placeFields(company as ReturnType<typeof placeOf>) } : {}
/** The whole record with what the member has changed. */
export const recordOf = (profile: Profile, company?: BaseInfo | null): BaseInfo => ({ ...company, ...taken(profile, edited), ...placeOf(profile) })

export const profileSections: Section<Profile>[] = [{
  title: '基础信息',
  fields: [
    { of: 'fact', key: 'companyName', label: '企业名称', text: ({ companyName }) => companyName ?? '', hint: '输入企业名称' },
    { of: 'fact', key: 'companyAbbreviation', label: '企业缩写', text: ({ companyAbbreviation }) => companyAbbreviation ?? '', hint: '输入企业缩写' },
    { of: 'fact', key: 'companyTypeOne', label: '企业类型', text: ({ companyTypeOne, companyTypeOnTwo }) => joined(companyTypeOne, companyTypeOnTwo), hint: '选择企业类型' },
    { ...regionRow<Profile>('企业所在地'), star: false },
    { of: 'note', key: 'addr', label: '企业详细地址', max: 140 },
    { of: 'text', type: 'number', key: 'numberOfEmployees', label: '员工人数', max: 40, hint: '待完善', unit: '人' },
    { of: 'text', type: 'digit', key: 'officeAarea', label: '办公或厂房面积(平方米)', max: 40, hint: '待完善', unit: '㎡' },
    { of: 'pick', key: 'ifLease', label: '办公或厂房拥有方式', options: ['自有', '租赁'] },
    { of: 'text', type: 'number', key: 'productionLine', label: '生产线', max: 40, hint: '待完善', unit: '条' },
    { of: 'text', key: 'officialWebsite', label: '企业网址', max: 140 },
    { of: 'text', key: 'companySignature', label: '企业签名', max: 140, hint: '输入企业签名' },
    { of: 'own', key: 'companyProfile', label: '企业简介', when: ({ companyProfile }) => Boolean(companyProfile) },
  ],
}]

const capitalUnits: Record<string, string> = { 0: '万元', 1: '万美元' }
const capital = ({ registeredCapital, registeredCapitalUnit }: BusinessInfo) =>
  registeredCapital ? `${registeredCapital}${capitalUnits[Number(registeredCapitalUnit ?? 0)] ?? '万港币'}` : ''
const term = ({ managementStartTime, managementEndtime }: BusinessInfo) => managementStartTime && `${managementStartTime}至${managementEndtime ?? ''}`

export const businessFacts = (info: BusinessInfo): Fact[] => [
  ...saidOr('法人代表', info.legalPerson, '', '待完善'),
  ...saidOr('工商登记号', info.registrationNumber, '', '待完善'),
  ...saidOr('注册资金', capital(info), '', '待完善'),
  ...saidOr('成立日期', info.establishmentTime),
  ...saidOr('经营状态', info.managementStatus),
  ...saidOr('所属行业', info.industryInvolved),
  ...saidOr('经营期限', term(info)),
  ...saidOr('注册地址', info.registeredAddress),
  ...saidOr('经营范围', info.businessScope),
]
