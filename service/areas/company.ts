/*
 * Shows a member his company's details, its register entry and his own contact card, and lets him
 * edit the details and the card or bind WeChat. Edited details go to tell and come back through
 * companyOfMember and toldOf, while cards and pending scans live in maps here. The register entry
 * combines the result of registration with the member's certification. Binding needs getQrCode
 * first, because its token identifies the scan.
 */
import { randomUUID } from 'node:crypto'
import type { BaseInfo, Company, Manager } from '../../src/packageUser/api/company'
import { companyOfMember, type Company as Shown, tell, toldOf, typeFields } from '../companies'
import { gateway, Refusal } from '../core'
import { isApproved, type Member, memberById } from '../members'
import { codePicture, pictureOf } from '../pictures'
import { isCertified } from './qualification'
import { registration } from './visits'

/** The company's details: those that the member has entered, otherwise invented ones. */
function baseInfoOf(member: Member): BaseInfo {
  const company = companyOfMember(member)
  const { provinceId, provinceName, cityId, cityName, areaId, areaName, abbreviation, street, profile } = company
  const details: BaseInfo = member.company
    ? {
        provinceId,
        provinceName,
        cityId,
        cityName,
        areaId,
        areaName,
        ...typeFields(company),
        companyAbbreviation: abbreviation,
        addr: street,
        numberOfEmployees: 46,
        officeAarea: '1200',
        ifLease: 1,
        companySignature: '现货直发，当日下单当日提货',
        companyProfile: profile,
        businessLicense: pictureOf('营业执照'),
      }
    : {}
  // The fields of toldOf win over the defaults above. Name and status come last, so they always
  // reflect the member himself.
  return { ...details, ...toldOf(member), companyName: member.company, status: Number(isApproved(member)) }
}

/** The company's entry in the business register. For a certified member it agrees with his licence. */
export function registered({ id, name, cityName, address, linkman, phoneNumber }: Shown) {
  const known = registration({ userId: id, supplierName: name, city: cityName, linkman, linkmanId: 0, phoneNumber })
  const { legalRepresentative, unifySocialCreditCodes, startTime, endTime } = memberById(id)?.certification ?? {}
  // Uses || and not ??, because an empty start time must also fall back to the register's date.
  const establishmentTime = startTime || known.establishmentTime
  // The figures follow from the id and stay the same between calls. For id 102 the remainder by 9
  // is 3, so the capital is 400; the possible values run from 100 to 900.
  return {
    ...known,
    legalPerson: legalRepresentative || known.legalPerson,
    unifySocialCreditCodes: unifySocialCreditCodes || known.unifySocialCreditCodes,
    establishmentTime,
    registeredAddress: address,
    registrationNumber: `4419${id}00${id}`,
    registeredCapital: id % 9 * 100 + 100,
    registeredCapitalUnit: 0,
    managementStartTime: establishmentTime,
    managementEndtime: endTime || null,
  }
}

gateway.get('/member/merchant/m/getCompanyInfo', ({ me }): Company => {
  const businessInfo = me.company ? registered(companyOfMember(me)) : null
  // A missing end date is null in registered and becomes the text for an unlimited term only in
  // this answer.
  return { baseInfo: baseInfoOf(me), businessInfo: businessInfo && { ...businessInfo, managementEndtime: businessInfo.managementEndtime ?? '长期' } }
})
gateway.put('/member/merchant/m/updateBaseInfo', ({ me, body }) => {
  // Name, status and id are taken out so that they don't reach tell with the other details.
  const { companyName, status: _, id: __, ...record } = body
  // An approved company keeps its name.
  if (!isApproved(me)) me.company = companyName
  tell(me, record)
  return true
})

type OwnWords = Omit<Manager, 'linkman' | 'phoneNumber' | 'email' | 'certification' | 'wechat'>
const blankCard: OwnWords = { telephone: '', qq: '', department: '', position: '', signature: '', personalProfile: '', sex: null }
/**
 * Keyed by the member object itself, so lookups need the same object and not a copy. A member
 * without an entry gets blankCard.
 */
const cards = new Map<Member, OwnWords>()
/** The contact details of a member, for his company's shop. */
export function contactOf(id: number) {
  const member = memberById(id)
  return member && { telephone: cards.get(member)?.telephone ?? '', email: member.email }
}

gateway.get('/member/merchant/m/getEcManagerInfo', ({ me }): Manager => ({
  ...cards.get(me) ?? blankCard,
  linkman: me.name,
  phoneNumber: me.phone,
  email: me.email,
  certification: Number(isCertified(me)),
  wechat: Number(Boolean(me.unionid)),
}))
gateway.post('/member/merchant/m/updateEcManagerInfo', ({ me, body }) => {
  // Name, phone number and email are left out, since getEcManagerInfo reads them from the member.
  const { telephone, qq, department, position, signature, personalProfile, sex } = body as Manager
  cards.set(me, { telephone, qq, department, position, signature, personalProfile, sex })
  return true
})

gateway.put('/member/leaguer/m/deblockingWeChat', ({ me }) => {
  me.unionid = undefined
  return true
})
/** Nobody can scan a code here: it counts as scanned when the app asks for the third time. */
const scans = new Map<string, { member: Member, asked: number }>()
gateway.get('/user/wechat/m/getQrCode', ({ me }) => {
  const token = randomUUID()
  scans.set(token, { member: me, asked: 0 })
  return { qrcodeUrl: codePicture(me.id), token }
})
gateway.get('/user/wechat/m/bindWeChat/:token', (asked) => {
  const scan = scans.get(asked.param('token'))
  // An unknown token, one already used and one issued to another member all end here.
  if (scan?.member !== asked.me) throw new Refusal(500, '二维码已失效，请重新获取')
  // The count goes up before the comparison: the first two requests answer false, the third goes
  // on to bind.
  if (++scan.asked < 3) return false
  // Each token binds once; asking again with it is refused.
  scans.delete(asked.param('token'))
  asked.me.unionid = `wx-${asked.me.id}`
  return true
})
