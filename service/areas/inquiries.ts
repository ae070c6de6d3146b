import type { Inquiry, InquiryDetail, InquiryOptions, InquiryQuestion } from '../../src/packageMaterial/api/inquiries'
import type { LeadDetail } from '../../src/packageMaterial/api/leads'
import type { Inquiry as Lead } from '../../src/pages/index/overseas/leads'
import { payWays } from '../../src/utils/payWays'
import { gateway, matching, paged, Refusal } from '../core'
import { daysAgo, grades, today } from '../materials'
import { has, type Member } from '../members'
import { orderContact, payLeadOrder } from '../orders'
import { payments } from '../payments'
import { pictureOf } from '../pictures'

const materials = ['塑胶原料', '改性新材料', '塑料助剂']
const tradeTerms = ['CIF', 'FOB', 'CFR', 'EXW']
const paymentNames = ['T/T', 'L/C', 'D/P', '其它']
const places = [['越南', '海防港'], ['越南', '胡志明港'], ['泰国', '林查班港'], ['马来西亚', '巴生港'], ['印度尼西亚', '雅加达丹戎不碌港']] as const
const uses = ['家电外壳', '食品包装膜', '汽车内饰件', '', '电动工具外壳和手柄', '管材']
const buyers = [['Minh Lam Plastics Co., Ltd', '明岚塑胶有限公司'], ['Siam Hoa Polymer Ltd', '暹禾高分子有限公司'], ['Selat Utama Sdn Bhd', '']] as const

const at = <T>(list: readonly T[], n: number) => list[n % list.length]!
/** The age in days of the n-th inquiry: the first ones are from this week. */
const ageOf = (n: number) => n < 9 ? n : n < 24 ? (n - 6) * 2 : n * 3 - 36

const inquiries = Array.from({ length: 52 }, (_, n) => {
  const { tradeName, modelName } = at(grades, 9 + n * 13)
  const [destinationCountry, destinationPort] = at(places, n)
  const [companyNameV, companyName] = at(buyers, n)
  return {
    id: 301 + n,
    source: n % 2,
    productName: `${tradeName} ${modelName}`,
    materialType: n % 7 === 3 ? 1 : n % 11 === 5 ? 2 : 0,
    destinationCountry,
    destinationPort,
    applicationArea: at(uses, n),
    freightType: n % 3 ? 1 : 0,
    quantity: n % 3 ? 1 + n % 9 : 20 + n * 8,
    cupboardSize: at([20, 10, 30], n),
    shippingMethodName: n % 5 ? '海运' : '陆运',
    terms: n % 3,
    payment: n % 4,
    age: ageOf(n),
    hit: n * 17 % 90,
    supplierQuantity: n * 5 % 12,
    purchaseFrequency: at(['每月', '每季度', ''], n),
    unitPrice: n % 4 === 3 ? 0 : n % 2 ? 1180 + n * 5 : 28_500_000 + n * 10_000,
    companyNameV,
    companyName,
    whatsApp: `+84 90 555 0${301 + n}`,
    email: `buyer${301 + n}@example.com`,
    telephone: `+84285550${301 + n}`,
  }
})
type Stored = typeof inquiries[number]

const row = (inquiry: Stored): Inquiry => ({
  ...inquiry,
  tradeTermsName: at(tradeTerms, inquiry.terms),
  paymentTermsName: at(paymentNames, inquiry.payment),
  updateTime: `${daysAgo(inquiry.age)} 09:30:00`,
  currentDate: `${today()} 09:30:00`,
})

/** The newest inquiries for the home page. */
export const newestInquiries = (): Lead[] => inquiries.slice(0, 7).map(({ terms, age, ...inquiry }) => ({ ...inquiry, deliveryTerms: at(tradeTerms, terms), time: daysAgo(age) }))

const root = '/portal/internation/inquiry'
const numbered = (names: readonly string[]) => names.map((name, at) => ({ id: at + 1, name }))

gateway.get(`${root}/m/getFilterParamsM`, (): InquiryOptions => ({
  materialTypes: numbered(materials),
  tradeTerms: numbered(tradeTerms),
  paymentTerms: numbered(paymentNames),
  destinationCountries: [...new Set(places.map(([country]) => country))],
}))

gateway.post(`${root}/m/getInquiryPricePageM`, ({ body }) => {
  const { keyword, materialType, tradeTerms, paymentTerms, destinationCountry, startTime, endTime }: InquiryQuestion = body
  const isWanted = (asked: unknown, position: number) => !asked || asked === position + 1
  const found = inquiries.filter(({ materialType: material, terms, payment, destinationCountry: country, age }) =>
    isWanted(materialType, material) && isWanted(tradeTerms, terms) && isWanted(paymentTerms, payment)
    && (!destinationCountry || country === destinationCountry)
    && (!startTime || daysAgo(age) >= startTime) && (!endTime || daysAgo(age) <= endTime))
  return paged(matching(found, keyword, 'productName', 'applicationArea').map(row), body)
})

function find(id: unknown) {
  const inquiry = inquiries.find(inquiry => inquiry.id === Number(id))
  if (!inquiry) throw new Refusal(500, '询盘不存在')
  return inquiry
}

/** An inquiry whose contact a member has unlocked; `freeIn` is the month if it was a free view. */
interface Unlocked { memberId: number, inquiryId: number, freeIn?: string }
const unlocked: Unlocked[] = []
const isOpen = (me: Member, inquiryId: number) => unlocked.some(one => one.memberId === me.id && one.inquiryId === inquiryId)

const month = () => daysAgo(0).slice(0, 7)
/** The free views that a member has left this month. Members of a station get two. */
const freeViews = (me: Member) => has(me, 'internation') || has(me, 'vietnam') ? Math.max(0, 2 - unlocked.filter(({ memberId, freeIn }) => memberId === me.id && freeIn === month()).length) : 0

const hidden = (text: string) => `${text.slice(0, 3)}****${text.slice(-2)}`

gateway.get(`${root}/m/getInquiryDetailM`, (asked): InquiryDetail => {
  const { me } = asked
  const { terms, payment, ...inquiry } = find(asked.query('id'))
  const { id, whatsApp, email, telephone } = inquiry
  const contact = isOpen(me, id) ? {} : { whatsApp: hidden(whatsApp), email: hidden(email), telephone: hidden(telephone), companyNameV: '', companyName: '' }
  return {
    ...inquiry,
    ...contact,
    productRequire: id % 2 ? '全新料，随货提供COA' : '',
    productDesc: id % 3 ? '熔指&nbsp;10±2&nbsp;g/10min，含水率&lt;0.05%' : '',
    inquiryAttachment: id % 3 ? [pictureOf('来样照片'), pictureOf('包装要求')] : [],
    termName: at(tradeTerms, terms),
    paymentTerms: (payment + 1) * 100,
    permission: isOpen(me, id) ? 1 : 0,
    free: freeViews(me),
  }
})

const price = 39.9
/** The part of a member's order that is about the inquiry. */
const toOrder = (me: Member, { id, age, materialType, productName, applicationArea, destinationCountry, destinationPort, companyName, companyNameV, telephone }: Stored) => ({
  leadId: id,
  businessSource: 2,
  reveal: () => {
    if (!isOpen(me, id)) unlocked.push({ memberId: me.id, inquiryId: id })
  },
  lead: (): LeadDetail => ({
    materialInfoVO: { id, businessSource: 2, type: 0, companyName: '', time: daysAgo(age), typeName: materials[materialType], tradeName: productName, productType: 0, productName: applicationArea, accompanyVisit: 0 },
    materialCompanyVO: { companyTypeName: '海外买家', countryName: destinationCountry, address: destinationPort, ...(isOpen(me, id) && { companyName: companyName || companyNameV, phoneNum: telephone }) },
  }),
})

gateway.get(`${root}/getPrice`, () => price)
gateway.post(`${root}/createOrder`, ({ me, body }) => {
  const inquiry = find(body.id)
  const inquiryId = inquiry.id
  if (isOpen(me, inquiryId)) return { free: true, orderNo: '' }
  if (freeViews(me)) {
    unlocked.push({ memberId: me.id, inquiryId, freeIn: month() })
    return { free: true, orderNo: '' }
  }
  return { free: false, orderNo: orderContact(me, toOrder(me, inquiry), price).orderNo }
})
payments(payWays.inquiryContact, (orderNo, { me }) => payLeadOrder(me, orderNo))

gateway.post(`${root}/m/pushInquiryInfo`, ({ me, body }) => {
  find(body.id)
  if (!(Number(body.price) > 0) || !body.deliveryDate) throw new Refusal(500, '请填写供应价格和预计交期')
  return me.id
})
