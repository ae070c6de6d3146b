// @unocss-include: class names stand here.
import type { Check } from '@/component/form/fields'
import { firstError } from '@/utils/checkHelpers'
import type { HandedIn, MemberAuthsInfo } from '../api/qualification'

/** A picture as the form shows it. */
interface FormPicture { url: string, status: 'done' }

/** The fields of the form; a draft may have any of them. */
export interface Qualification {
  memberIdentity: 0 | 1
  idCardFront: string
  idCardReverse: string
  name: string
  idCard: string
  /** The validity as it is shown. */
  validDate: string
  startIdCardExpireDate: string
  endIdCardExpireDate: string
  isPermanent: boolean
  legalStatus: number
  legalPhone: string
  storefrontAuthUrl: FormPicture[]
  storefrontAuthOssUrl: string
  promiseFiles: FormPicture[]
  promiseOssUrl: string
  letterFiles: FormPicture[]
  letterOssUrl: string
}

/** The end date of a card without end. */
export const permanent = '长期'

/** For each upload, named like its folder: the pictures shown, and the address of the stored one. */
export const uploads = {
  storefront: { shown: 'storefrontAuthUrl', stored: 'storefrontAuthOssUrl' },
  promise: { shown: 'promiseFiles', stored: 'promiseOssUrl' },
  letter: { shown: 'letterFiles', stored: 'letterOssUrl' },
} as const
export type Upload = keyof typeof uploads

export const pictures = (url = ''): FormPicture[] => url ? [{ url, status: 'done' }] : []

export const validity = (startIdCardExpireDate: string, endIdCardExpireDate: string) => ({
  startIdCardExpireDate,
  endIdCardExpireDate,
  validDate: startIdCardExpireDate ? `${startIdCardExpireDate} ~ ${endIdCardExpireDate || '请选择'}` : endIdCardExpireDate === permanent ? permanent : '',
})

export function qualificationOf(record: MemberAuthsInfo): Qualification {
  const start = record.startIdCardExpireDate || ''
  const end = record.endIdCardExpireDate || ''
  return {
    memberIdentity: record.memberIdentity || 0,
    idCardFront: record.idCardFront || '',
    idCardReverse: record.idCardReverse || '',
    name: record.name || '',
    idCard: record.idCard || '',
    ...validity(start, end),
    ...!(start && end) && { validDate: '' },
    isPermanent: end === permanent,
    legalStatus: record.certification || 0,
    legalPhone: record.phoneNum || '',
    storefrontAuthUrl: pictures(record.storefrontAuthUrl),
    storefrontAuthOssUrl: record.storefrontAuthUrl || '',
    promiseFiles: pictures(record.packageAuthUrl),
    promiseOssUrl: record.packageAuthUrl || '',
    letterFiles: pictures(record.companyAuthorizationLetterUrl),
    letterOssUrl: record.companyAuthorizationLetterUrl || '',
  }
}

/** The state of a section's review. */
export interface Section { status: number, tag: string, look: string, line: string, locked: boolean }

const authSectionStatus = [
  { tag: '未认证', look: 'text-#5b6878', line: '', locked: false },
  { tag: '审核中', look: 'is-waiting', line: '资料已提交，预计1-3个工作日完成审核', locked: true },
  { tag: '已认证', look: 'is-passed', line: '该资料已通过审核，暂不支持直接修改。', locked: true },
  { tag: '未通过', look: 'is-refused', line: '审核未通过，请重新提交', locked: false },
]

function sectionOf(code = 0, reason = ''): Section {
  const status = authSectionStatus[code] ? Number(code) : 0
  const known = authSectionStatus[status]!
  return { status, ...known, line: (status === 3 && reason) || known.line }
}

export const sectionsOf = (record: MemberAuthsInfo) => ({
  linkman: sectionOf(record.linkmanAuthStatus, record.linkmanAuthFailReason),
  storefront: sectionOf(record.storefrontAuthStatus, record.storefrontAuthFailReason),
  package: sectionOf(record.packageAuthStatus, record.packageAuthReason),
})
type Sections = ReturnType<typeof sectionsOf>

/** Tells which button the foot of the form has. */
export function nextStep(sections: Sections): 'open' | 'submit' | 'wait' {
  const codes = Object.values(sections).map(({ status }) => status)
  if (codes.every(code => code === 2)) return 'open'
  return codes.some(code => code === 0 || code === 3) ? 'submit' : 'wait'
}

/** The checks that the form and the check of the legal person have in common. Both sides of the card stand in one row. */
const cardChecks = (form: Qualification, noNumber: string): Check<Qualification>[] => [
  [!form.idCardFront, '请上传身份证头像面', 'idCardFront'],
  [!form.idCardReverse, '请上传身份证国徽面', 'idCardFront'],
  [!form.name, '请输入姓名', 'name'],
  [!form.idCard, noNumber, 'idCard'],
]

export const legalFault = (form: Qualification, code: string) => firstError([
  [!form.legalPhone, '请输入手机号码'],
  [!code, '请输入验证码'],
  ...cardChecks(form, '请输入身份证号'),
])

export function checks(form: Qualification, { linkman, storefront, package: promise }: Sections): Check<Qualification>[] {
  const managerChecks: Check<Qualification>[] = [
    ...cardChecks(form, '请输入身份证号码'),
    [!form.validDate || !form.endIdCardExpireDate, '请选择有效期', 'validDate'],
    [form.memberIdentity === 1 && form.legalStatus !== 1, '请先完成法人验证', 'legalStatus'],
    [form.memberIdentity === 0 && !form.letterOssUrl, '请上传电商经理企业授权书', 'letterOssUrl'],
  ]
  return [
    ...linkman.locked ? [] : managerChecks,
    [!storefront.locked && !form.storefrontAuthOssUrl, '请上传企业铺面/门头照片', 'storefrontAuthOssUrl'],
    [!promise.locked && !form.promiseOssUrl, '请上传原厂原包承诺书', 'promiseOssUrl'],
  ]
}

/** A draft as the form takes it back: a picture whose upload never finished is lost. */
export function restored(draft: Partial<Qualification>) {
  for (const { shown, stored } of Object.values(uploads)) if (shown in draft) draft[shown] = pictures(draft[stored])
  return draft
}

/** The record to submit. Locked sections are sent as they were loaded, since a restored draft may be older than their approval. */
export function handedIn(form: Qualification, loaded: Qualification, { linkman, storefront, package: promise }: Sections): HandedIn {
  const manager = linkman.locked ? loaded : form
  return {
    memberIdentity: manager.memberIdentity,
    idCardFront: manager.idCardFront,
    idCardReverse: manager.idCardReverse,
    name: manager.name,
    idCard: manager.idCard,
    startIdCardExpireDate: manager.startIdCardExpireDate,
    endIdCardExpireDate: manager.endIdCardExpireDate,
    companyAuthorizationLetterUrl: manager.letterOssUrl,
    storefrontAuthUrl: (storefront.locked ? loaded : form).storefrontAuthOssUrl,
    packageAuthUrl: (promise.locked ? loaded : form).promiseOssUrl,
  }
}
