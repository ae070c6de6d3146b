import { randomUUID } from 'node:crypto'
import type { BaseInfo, BusinessInfo, Company, Manager } from '../../src/packageUser/api/company'
import { gateway, Refusal } from '../core'
import { cityOf, type Member } from '../members'
import { codePicture, pictureOf } from '../pictures'
import { cityNamed, regionById } from '../regions'
import { isCertified } from './qualification'
import { registration } from './visits'

/** What is known of a company that has told nothing itself. */
function knownOf(member: Member): BaseInfo {
  const { company } = member
  const city = cityNamed(cityOf(member)) ?? cityNamed('东莞')
  const province = regionById(city.parentId)!
  const area = city.children[0]
  const details: BaseInfo = company
    ? {
        companyAbbreviation: company.replace(/^.{2}市?/, '').slice(0, 2),
        companyTypeOne: '贸易企业',
        companyTypeOneId: 12,
        companyTypeOnTwo: '原料贸易商',
        companyTypeOnTwoId: 1200,
        addr: '塑料城3栋108号',
        numberOfEmployees: 46,
        officeAarea: '1200',
        ifLease: 1,
        companySignature: '现货直发，当日下单当日提货',
        companyProfile: `<p>${company}专注塑料原料与改性材料的供应，为家电、汽车和日用品工厂提供稳定的货源。</p>`,
        businessLicense: pictureOf('营业执照'),
      }
    : {}
  return {
    ...details,
    provinceName: province.name,
    provinceId: String(province.id),
    cityName: city.name,
    cityId: String(city.id),
    areaName: area?.name ?? '',
    areaId: String(area?.id ?? ''),
  }
}

const told = new Map<Member, BaseInfo>()

const registered = (member: Member): BusinessInfo => ({
  ...registration({ userId: member.id, supplierName: member.company, city: cityOf(member), linkman: member.name, linkmanId: 0, phoneNumber: member.phone }),
  registrationNumber: `4419${member.id}00${member.id}`,
  registeredCapital: member.id % 9 * 100 + 100,
  registeredCapitalUnit: 0,
  managementStartTime: '2012-05-08',
  managementEndtime: '2042-05-07',
})

gateway.get('/member/merchant/m/getCompanyInfo', ({ me }): Company => ({
  baseInfo: { ...knownOf(me), ...told.get(me), companyName: me.company, status: Number(me.status) },
  businessInfo: me.company ? registered(me) : null,
}))
gateway.put('/member/merchant/m/updateBaseInfo', ({ me, body }) => {
  const { companyName, status: _, id: __, ...record } = body
  // An approved company keeps its name.
  if (me.status !== '1') me.company = companyName
  told.set(me, { ...told.get(me), ...record })
  return true
})

type OwnWords = Omit<Manager, 'linkman' | 'phoneNumber' | 'email' | 'certification' | 'wechat'>
const blankCard: OwnWords = { telephone: '', qq: '', department: '', position: '', signature: '', personalProfile: '', sex: null }
const cards = new Map<Member, OwnWords>()

gateway.get('/member/merchant/m/getEcManagerInfo', ({ me }): Manager => ({
  ...cards.get(me) ?? blankCard,
  linkman: me.name,
  phoneNumber: me.phone,
  email: me.email,
  certification: Number(isCertified(me)),
  wechat: Number(Boolean(me.unionid)),
}))
gateway.post('/member/merchant/m/updateEcManagerInfo', ({ me, body }) => {
  const { telephone, qq, department, position, signature, personalProfile, sex } = body as Manager
  cards.set(me, { telephone, qq, department, position, signature, personalProfile, sex })
  return true
})

gateway.put('/member/leaguer/m/deblockingWeChat', ({ me }) => {
  me.unionid = undefined
  return true
})
/** Nobody scans here: a code counts as scanned once it has been asked for three times. */
const scans = new Map<string, { member: Member, asked: number }>()
gateway.get('/user/wechat/m/getQrCode', ({ me }) => {
  const token = randomUUID()
  scans.set(token, { member: me, asked: 0 })
  return { qrcodeUrl: codePicture(me.id), token }
})
gateway.get('/user/wechat/m/bindWeChat/:token', (asked) => {
  const scan = scans.get(asked.param('token'))
  if (scan?.member !== asked.me) throw new Refusal(500, '二维码已失效，请重新获取')
  if (++scan.asked < 3) return false
  scans.delete(asked.param('token'))
  asked.me.unionid = `wx-${asked.me.id}`
  return true
})
