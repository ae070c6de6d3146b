/*
 * Takes a member through the certification of his company, from reading the licence picture to the
 * result of a timed review. The state is kept in member.certification: businessLicenseStatus
 * counts as 0 until something is handed in, becomes 1 on submission, and decide later turns it
 * into 2 or 3. Details can be handed in at 0 and again after a failure at 3. A passed review also
 * sets member.company and hands the details to tell.
 */
import { createHash } from 'node:crypto'
import type { CertificationReview, CompanyCertification, LicenceReading, OtherAccount, StoredCertification } from '../../src/packageUser/api/certification'
import { companies, companyById, tell, typeFields } from '../companies'
import { gateway, Refusal } from '../core'
import { companyTypes, namesOf } from '../labels'
import { isApproved, type Member } from '../members'
import { pictureOf } from '../pictures'
import { isReadable, storedFile } from '../storage'
import { registered } from './company'
import { notify } from './notices'

/** How long the reviewers take. */
const reviewTime = 10_000

/** Invents the company on the licence from the picture and the member. */
gateway.post('/user/auth/merchant06/ocr', ({ me, body: { url } }): LicenceReading | null => {
  if (!storedFile(url)) throw new Refusal(500, '图片不存在，请重新上传')
  if (!isReadable(url)) return null
  // The digest depends only on the member's id and the size of the file, so reading the same
  // picture again gives the same company.
  const digits = createHash('md5').update(`${me.id}${storedFile(url)!.byteLength}`).digest()
  // Picks a character by the remainder of one digest byte: a byte of 10 with four characters gives
  // index 2.
  const one = (of: string, at: number) => of[digits[at]! % of.length]!
  return {
    name: `东莞市${one('禾岚青穗', 0)}${one('栀野澜屿', 1)}${one('舟棠朔汀', 2)}塑料有限公司`,
    person: `${one('周林沈吴陆', 3)}${one('禾岚青穗川', 4)}`,
    reg_num: `99440099MA${digits.toString('hex').slice(0, 8).toUpperCase()}`,
    address: `樟木头镇塑料城${digits[5]! % 9 + 1}栋${digits[6]! + 101}号`,
    establish_date: `20${10 + digits[7]! % 10}0518`,
    valid_period: digits[8]! % 2 ? '长期' : '20480517',
  }
})

/**
 * Builds the certification of an approved member from his company's data, for fields that
 * member.certification doesn't hold. Other members get an empty object.
 */
function handedInLongAgo(member: Member): StoredCertification {
  const company = isApproved(member) && companyById(member.id)
  if (!company) return {}
  const { name, abbreviation, street, provinceId, provinceName, cityId, cityName, areaId, areaName } = company
  const { legalPerson, unifySocialCreditCodes, establishmentTime } = registered(company)
  return {
    provinceId,
    provinceName,
    cityId,
    cityName,
    areaId,
    areaName,
    addr: street,
    businessLicense: pictureOf('营业执照'),
    companyName: name,
    companyAbbreviation: abbreviation,
    ...typeFields(company),
    legalRepresentative: String(legalPerson),
    unifySocialCreditCodes: String(unifySocialCreditCodes),
    startTime: String(establishmentTime),
    endTime: '',
  }
}
const reviewOf = ({ certification: { businessLicenseStatus = 0, businessLicenseForFailure } }: Member): CertificationReview => ({ businessLicenseStatus, businessLicenseForFailure })

const wxUrl = '/packageUser/companyStatus/index'
/** Ends the review: a company is certified if the picture of its licence can be read. */
function decide(member: Member, company: CompanyCertification) {
  if (!isReadable(company.businessLicense)) {
    const businessLicenseForFailure = '营业执照照片不清晰，请重新拍摄后上传'
    Object.assign(member.certification, { businessLicenseStatus: 3, businessLicenseForFailure })
    return notify(member, { title: '企业认证未通过', contentIntro: businessLicenseForFailure, wxUrl })
  }
  member.company = company.companyName
  member.certification.businessLicenseStatus = 2
  tell(member, company)
  notify(member, { title: '企业认证已通过', contentIntro: `${company.companyName}已通过认证，可以发布供应信息了。`, wxUrl })
}

// Later spreads win: what the member handed in replaces the values derived from his company, and
// reviewOf supplies status 0 where none is stored.
gateway.get('/member/merchant/getCompanyCertification', ({ me }) => ({ ...handedInLongAgo(me), ...me.certification, ...reviewOf(me) }))
gateway.get('/member/merchant/getMemberAuthsStatus', ({ me }) => reviewOf(me))
gateway.get('/member/merchant/getOtherCompanyCertification', (asked): OtherAccount | null => {
  const other = companies().find(({ id, name }) => name === asked.query('companyName').trim() && id !== asked.me.id)
  // Hides the middle of the number: 13800000002 becomes 138****0002.
  return other ? { phoneNumber: other.phoneNumber.replace(/^(\d{3})\d{4}/, '$1****'), name: other.linkman } : null
})
gateway.post('/member/merchant/editCompanyCertification', ({ me, body }) => {
  if ([1, 2].includes(reviewOf(me).businessLicenseStatus!)) throw new Refusal(500, '认证信息不可修改')
  const company: CompanyCertification = body
  if (!company.companyName || !company.unifySocialCreditCodes) throw new Refusal(500, '企业资料不完整')
  // Replacing the whole object drops the reason of an earlier failure. The status stands after the
  // spread so that a value in the body can't override it, and setting it before the timer starts
  // keeps a second submission out during the review.
  me.certification = { ...company, businessLicenseStatus: 1 }
  // With unref, a waiting review doesn't keep the process alive.
  setTimeout(decide, reviewTime, me, company).unref()
})

gateway.get('/member/merchantType/getCompanyType/:parent', (asked) => {
  const parent = Number(asked.param('parent'))
  // Parent 0 or a parent that isn't a number gives the top level; an unknown number gives an empty
  // list.
  return parent ? companyTypes.find(({ id }) => id === parent)?.children ?? [] : namesOf(companyTypes)
})
