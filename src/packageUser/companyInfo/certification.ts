import type { Check } from '@/component/form/fields'
import type { CompanyCertification, LicenceReading, StoredCertification } from '../api/certification'

/** The fields of the form; a draft may have any of them. */
export interface Certification extends CompanyCertification {
  /** 1: the licence's picture, 2: its details, 3: submitted. */
  step: number
  /** The region as one text. */
  location: string
}

const company: CompanyCertification = {
  addr: '',
  areaId: '',
  areaName: '',
  businessLicense: '',
  cityId: '',
  cityName: '',
  companyAbbreviation: '',
  companyName: '',
  companyTypeOnTwo: '',
  companyTypeOnTwoId: 0,
  companyTypeOne: '',
  companyTypeOneId: 0,
  legalRepresentative: '',
  provinceId: '',
  provinceName: '',
  unifySocialCreditCodes: '',
  startTime: '',
  endTime: '',
}
export const blank = (): Certification => ({ step: 1, location: '', ...company })

const known = (record: object, fields: object) => Object.fromEntries(Object.entries(record).filter(([name, value]) => name in fields && value != null))

export function certificationOf(record: StoredCertification): Certification {
  const form = { ...blank(), ...known(record, company) }
  return { ...form, location: form.provinceName && form.provinceName + form.cityName + form.areaName }
}

export const handedIn = (form: Certification) => known(form, company) as unknown as CompanyCertification

export const typeText = ({ companyTypeOne, companyTypeOnTwo }: Certification) => [companyTypeOne, companyTypeOnTwo].filter(Boolean).join('/')

/** The required fields with their labels, in the order of the form. */
export const labels = {
  companyName: '企业名称',
  companyAbbreviation: '企业缩写',
  legalRepresentative: '法定代表人',
  unifySocialCreditCodes: '统一社会信用代码',
  companyTypeOne: '企业类型',
  addr: '详细地址',
  provinceName: '企业所在地',
}
export type Asked = keyof typeof labels
export const checks = (form: Certification) => Object.entries(labels).map(([key, label]): Check<Certification> => [!form[key as Asked], `请填写${label}`, key as Asked])

/** YYYYMMDD as YYYY-MM-DD; empty for what is no day, like the end of a licence without end. */
export function dateOf(digits: unknown) {
  const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)$/.exec(String(digits ?? '')) ?? []
  const isDay = new Date(Date.UTC(Number(year), Number(month) - 1, Number(day))).getUTCDate() === Number(day) && Number(month) >= 1 && Number(month) <= 12
  return isDay ? `${year}-${month}-${day}` : ''
}

/**
 * The fields that a picture of a licence fills; undefined when it couldn't be read.
 * The rest is emptied, since it belongs to the licence before.
 */
export function companyOn(reading?: LicenceReading | null): Partial<Certification> | undefined {
  if (!reading || !Object.values(reading).some(Boolean)) return
  return {
    companyName: reading.name || '',
    legalRepresentative: reading.person || '',
    unifySocialCreditCodes: reading.reg_num || '',
    addr: reading.address || '',
    startTime: dateOf(reading.establish_date),
    endTime: dateOf(reading.valid_period),
    companyAbbreviation: '',
    companyTypeOne: '',
    companyTypeOneId: 0,
    companyTypeOnTwo: '',
    companyTypeOnTwoId: 0,
  }
}

/** The fields of a draft that the form can take back. */
export const restored = (draft: Partial<Certification>): Partial<Certification> => known(draft, blank())
/** True when a draft has any details. The number of the step alone isn't worth a question. */
export const isWorth = (draft: Partial<Certification>) => [...Object.keys(labels) as Asked[], 'businessLicense' as const].some(name => draft[name])
