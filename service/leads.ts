import type { BuyerCompany, Lead, LeadDetail, Machine, Origin } from '../src/packageMaterial/api/leads'
import { Refusal } from './core'
import { datasheets } from './datasheets'
import { daysAgo } from './materials'
import type { Member } from './members'
import { orderCompanyView } from './orders'
import { pictureOf } from './pictures'
import { cityNamed, regionById, vietnam } from './regions'

/** A lead with all its data. `leadFor` gives what a member may see of it. */
export interface StoredLead {
  id: number
  origin: Origin
  company: Buyer
  contact: { linkman: string, phone: string, sells: boolean, isOpen: boolean }
  /** 0 raw, 1 modified, 2 recycled, 3 additives */
  kind: number
  material: Pick<Lead, 'typeName' | 'tradeName' | 'manufacturerName' | 'modelName' | 'materialBehavior'>
  monthDemand: number
  day: string
  region: { provinceId: number, cityId: number, areaId: number }
}

interface Buyer extends Required<Pick<BuyerCompany, 'companyName' | 'phoneNum' | 'address'>> {
  companyName: string
  provinceName: string
  cityName: string
  countryName: string
  /** Position in `companyTypes`, from 1. */
  companyType: number
  product: string
  client: string
  whatsApp: string
  email: string
  wasVisited: boolean
  seeksPartner: boolean
}

export const materialKinds = ['塑胶原料', '改性新材料', '再生塑料', '塑料助剂']
const companyTypes = ['制品加工企业', '改性新材料生产企业', '再生塑料生产企业', '其他']
const behaviours = ['高流动 注塑级', '阻燃V0', '', '耐候 抗紫外线', '食品接触 透明']
const additives = [['抗氧剂', '岚化助剂', 'AO-1010'], ['光稳定剂', '北屿精化', 'UV-770'], ['阻燃剂', '禾盛助剂', 'FR-245']] as const

function materialOf(kind: number, seed: number): StoredLead['material'] {
  const additive = additives[seed % additives.length]!
  if (kind === 3) return { typeName: materialKinds[3], tradeName: additive[0], manufacturerName: additive[1], modelName: additive[2], materialBehavior: '' }
  const { tradeName, manufacturerName, modelName, materialBehavior } = datasheets[seed * 17 % datasheets.length]!
  return kind === 0
    ? { typeName: materialKinds[kind], tradeName, manufacturerName, modelName, materialBehavior }
    : { typeName: materialKinds[kind], tradeName, manufacturerName: '', modelName: '', materialBehavior: behaviours[seed % behaviours.length] }
}

const contacts = ['梁文博', '罗可欣', '田雨', '沈嘉禾', '杜一凡', '姚静']
const phoneOf = (seed: number) => `137${String(20000000 + seed * 7727).slice(-8)}`

/** City, county, company, its type, what it makes, and for whom. */
const chinese: [string, string, string, number, string, string][] = [
  ['东莞', '', '东莞市晨禾电器塑胶制品有限公司', 1, '小家电外壳', '某知名小家电品牌'],
  ['苏州', '昆山', '昆山岚钧汽车零部件有限公司', 1, '汽车内饰件', '多家整车厂'],
  ['宁波', '余姚', '余姚市汇禾工程塑料有限公司', 2, '增强尼龙', ''],
  ['佛山', '顺德', '佛山市顺德区宏穗日用品有限公司', 1, '收纳箱', '连锁商超'],
  ['青岛', '城阳', '青岛澜泽再生资源有限公司', 3, '再生PP颗粒', ''],
  ['厦门', '同安', '厦门屿禾卫浴科技有限公司', 1, '卫浴配件', '出口欧洲的卫浴品牌'],
  ['台州', '黄岩', '台州市黄岩塬丰模塑有限公司', 1, '周转箱', ''],
  ['惠州', '博罗', '惠州市通禾电子科技有限公司', 1, '连接器', '某手机品牌'],
  ['合肥', '肥西', '合肥岚新高分子材料有限公司', 2, '阻燃ABS', '白色家电厂'],
  ['成都', '郫都', '成都禾川医疗器械有限公司', 1, '输液器组件', ''],
  ['天津', '武清', '天津禾润管业有限公司', 1, '给水管材', '市政工程公司'],
  ['临沂', '兰山', '临沂众穗塑编有限公司', 4, '编织袋', ''],
]
const vietnamese: [string, string, number, string, string][] = [
  ['平阳省', '平阳明禾塑胶责任有限公司', 1, '家电外壳', '日资家电厂'],
  ['同奈省', '同奈岚安包装股份公司', 1, '食品包装膜', '饮料企业'],
  ['胡志明市', '胡志明市新穗精密注塑公司', 1, '电动工具手柄', ''],
  ['海防市', '海防通澜汽车部件公司', 1, '汽车内饰件', '本地整车厂'],
  ['北宁省', '北宁禾光电子塑件公司', 1, '手机配件', '韩资电子厂'],
  ['河内市', '河内润岚改性材料公司', 2, '增强PA', ''],
]
const abroad: [string, string, string][] = [
  ['印度', 'Lanhe Sagar Polymers', '12 Harbour Road, Mumbai'],
  ['泰国', 'Suan Rice Plastic Works', '88 Bang Na Road, Samut Prakan'],
  ['土耳其', 'Anadolu Tohum Plastik', 'Sanayi Caddesi 21, Bursa'],
  ['巴西', 'Campo Verde Embalagens', 'Rua das Sementes 140, Campinas'],
  ['印度尼西亚', 'Padi Baru Kemasan', 'Jalan Pelabuhan 7, Surabaya'],
]

const empty = { client: '', whatsApp: '', email: '', cityName: '', seeksPartner: false, wasVisited: false }
const china = chinese.map(([cityName, county, companyName, companyType, product, client], n) => {
  const city = cityNamed(cityName)
  const area = city.children.find(({ name }) => name.startsWith(county))
  const provinceName = regionById(city.parentId)?.name ?? ''
  const company: Buyer = { ...empty, companyName, companyType, product, client, provinceName, cityName: city.name, countryName: '中国', address: `${county && area ? area.name : ''}工业园${n + 2}路${n * 7 + 6}号`, phoneNum: `0${510 + n}-8${600000 + n * 7001}`, seeksPartner: n % 4 === 1, wasVisited: n % 3 === 0 }
  return { company, region: { provinceId: city.parentId, cityId: city.id, areaId: county && area ? area.id : 0 } }
})
const inVietnam = vietnamese.map(([provinceName, companyName, companyType, product, client], n) => ({
  company: { ...empty, companyName, companyType, product, client, provinceName, countryName: '越南', address: `${provinceName}第${n + 1}工业区 ${n * 4 + 3} 号路`, phoneNum: `+84 28 3900 ${1200 + n * 37}`, seeksPartner: n % 2 === 0, wasVisited: n % 3 !== 2 } satisfies Buyer,
  region: { provinceId: vietnam.find(({ name }) => name === provinceName)?.id ?? 0, cityId: 0, areaId: 0 },
}))
const importers = abroad.map(([countryName, companyName, address], n) => ({
  company: { ...empty, companyName, companyType: 4, product: '', provinceName: '', countryName, address, phoneNum: `+${60 + n} 555 01${20 + n}`, whatsApp: n === 1 ? '' : `+${60 + n} 555 01${20 + n}`, email: `purchase@${companyName.split(' ')[0]!.toLowerCase()}.example` } satisfies Buyer,
  region: { provinceId: 0, cityId: 0, areaId: 0 },
}))

const leadsOf = (origin: Origin, first: number, buyers: Pick<StoredLead, 'company' | 'region'>[], count: number) => Array.from({ length: count }, (_, n): StoredLead => {
  const kind = [0, 0, 1, 0, 3, 2][n % 6]!
  return {
    ...buyers[n % buyers.length]!,
    id: first + n,
    origin,
    contact: { linkman: contacts[n % contacts.length]!, phone: phoneOf(first + n), sells: n % 3 === 1, isOpen: n % 5 === 4 },
    kind,
    material: materialOf(kind, first + n * 3),
    monthDemand: n % 7 === 3 ? 0 : kind === 3 ? 500 + n * 250 : n % 5 === 2 ? 12500 : 15 + n * 7.5,
    day: daysAgo(n * 5 + origin),
  }
})

export const leads = [...leadsOf(0, 1101, china, 34), ...leadsOf(1, 2101, inVietnam, 15), ...leadsOf(2, 3101, importers, 13)]
  .sort((a, b) => b.day.localeCompare(a.day))

export function findLead(id: unknown) {
  const lead = leads.find(lead => lead.id === Number(id))
  if (!lead) throw new Refusal(500, '该采购线索不存在或已下架')
  return lead
}

/** What a member can pay for: to see the company, or a joint visit, which also shows the contact. */
type Service = 'company' | 'visit'
const bought = new Set<string>()
const keyOf = (member: Member, lead: StoredLead, service: Service) => `${member.id}/${lead.id}/${service}`
export const hasBought = (member: Member | undefined, lead: StoredLead, service: Service) => Boolean(member && bought.has(keyOf(member, lead, service)))
export function grant(member: Member, lead: StoredLead, service: Service) {
  bought.add(keyOf(member, lead, 'company'))
  if (service === 'visit') bought.add(keyOf(member, lead, 'visit'))
  else orderCompanyView(member, toOrder(member, lead))
}
/** The part of a member's order that is about the lead. */
export const toOrder = (member: Member, lead: StoredLead) => ({
  leadId: lead.id,
  lead: () => leadDetailFor(member, lead),
  businessSource: lead.origin,
  reveal: () => grant(member, lead, 'visit'),
})

/** Hides a company's name except its beginning. */
const masked = (name: string) => /公司$/.test(name) ? `${name.slice(0, 2)}****公司` : `${name.split(' ')[0]} ****`

const cooperationOf = ({ id, origin, company }: StoredLead) => company.seeksPartner
  ? { cooperationIntention: id % 2 ? '委托加工' : '股权投资', recommendSupplier: '是', ...(origin === 1 && { factoryArea: 12000 + id % 7 * 800, landArea: 8600 }) }
  : null

/** What this member, or a visitor, may see of a lead. */
export function leadFor(member: Member | undefined, lead: StoredLead): Lead {
  const { id, origin, company, contact, kind, material } = lead
  const seesCompany = hasBought(member, lead, 'company')
  const isVisited = hasBought(member, lead, 'visit')
  const seesContact = contact.isOpen || isVisited
  return {
    id,
    businessSource: origin,
    companyName: seesCompany ? company.companyName : masked(company.companyName),
    companyTypeName: origin === 2 ? '' : companyTypes[company.companyType - 1],
    provinceName: company.provinceName,
    cityName: company.cityName,
    address: origin === 0 && seesCompany ? company.address : '',
    countryName: company.countryName,
    time: lead.day,
    type: kind,
    ...material,
    monthDemand: origin === 0 ? 0 : lead.monthDemand,
    productType: company.companyType === 1 ? 0 : 1,
    productName: company.product,
    representClient: company.client,
    materialCooperationVO: cooperationOf(lead),
    onSiteVisit: company.wasVisited ? 1 : 0,
    accompanyVisit: origin !== 0 ? 0 : seesContact ? 2 : id % 4 === 0 ? 0 : 1,
    linkman: origin !== 0 ? '' : seesContact ? contact.linkman : `${contact.linkman[0]}先生/女士`,
    phone: origin === 0 && seesContact ? contact.phone : '',
    partTimeSales: contact.sells ? 1 : 0,
    checkCompany: seesCompany ? 0 : 1,
  }
}

const registrationOf = ({ id, contact, company }: StoredLead) => ({
  unifySocialCreditCodes: `91${440000 + id}MA5${String(id * 7919).padStart(8, '0').slice(-8)}`,
  legalPerson: contact.linkman,
  registeredCapital: `${(id % 9 + 1) * 200}万元人民币`,
  establishmentTime: `20${String(10 + id % 12).padStart(2, '0')}-0${id % 9 + 1}-18`,
  businessTerm: '长期',
  industryInvolved: '橡胶和塑料制品业',
  registeredAddress: `${company.provinceName}${company.cityName}${company.address}`,
  businessScope: `生产、销售：${company.product}、塑料制品；货物进出口。`,
})

const machinesOf = ({ id, company }: StoredLead): Machine[] => company.companyType === 1 && id % 4
  ? [
      { typeOneName: '注塑机', typeTwoName: '卧式', modelName: 'LH-260', brand: '岚海机械', quantityStr: String(6 + id % 9), pics: [pictureOf('卧式注塑机')] },
      { typeOneName: '辅机', typeTwoName: '干燥机', modelName: '', brand: '', quantityStr: '4', pics: [] },
    ]
  : []

export function leadDetailFor(member: Member | undefined, lead: StoredLead): LeadDetail {
  const { origin, company } = lead
  const shown = leadFor(member, lead)
  const isPaid = hasBought(member, lead, 'company')
  return {
    materialInfoVO: { ...shown, createTime: lead.day },
    materialCompanyVO: {
      companyName: shown.companyName,
      companyTypeName: shown.companyTypeName,
      provinceName: company.provinceName,
      cityName: company.cityName,
      countryName: company.countryName,
      ...(isPaid && origin !== 0 && { address: company.address, phoneNum: company.phoneNum, whatsApp: company.whatsApp, email: company.email }),
      ...(isPaid && origin === 0 && { phoneNum: company.phoneNum, ...registrationOf(lead) }),
    },
    accompanyVisit: origin === 0 ? shown.accompanyVisit : shown.onSiteVisit,
    materialMachineVOList: origin === 1 ? machinesOf(lead) : [],
    materialCooperationVO: cooperationOf(lead),
    materialCompanyVisitVO: origin === 1 && company.wasVisited
      ? { companyPics: [pictureOf('厂房外景'), pictureOf('注塑车间')], finishedProductPics: [pictureOf(company.product)], businessGroupPhotos: [pictureOf('会谈合影')], otherPics: [] }
      : null,
  }
}
