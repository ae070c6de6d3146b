import { type Fact, said, saidOr } from '@/component/product/facts'
import { joined } from '@/utils/joined'
import { format } from '@/utils/numberFormat'
import { textsOf } from '@/utils/records'
import { type BuyerCompany, type Cooperation, type LeadDetail, type Machine, origins, type Registration, registrationFields, type VisitPictures } from '../api/leads'
import { demandUnit, productTypeText } from '../leadTexts'

export interface Block { title: string, badge?: string, parts: { title?: string, facts: Fact[] }[] }

/** A line with a label and a value; none when the value is missing or 0. */
const known = (label: string, value?: string | number | null, unit = '') => Number(value) === 0 ? [] : said(label, value, unit)

const registrationLabels: Record<keyof Registration, string> = {
  unifySocialCreditCodes: '统一社会信用代码',
  legalPerson: '法定代表人',
  registeredCapital: '注册资本',
  establishmentTime: '成立日期',
  businessTerm: '营业期限',
  industryInvolved: '所属行业',
  registeredAddress: '注册地址',
  businessScope: '经营范围',
}

function regionOf({ provinceName, cityName, countryName, address }: BuyerCompany, lead: LeadDetail['materialInfoVO']) {
  return provinceName ? joined(provinceName, cityName || lead.cityName) : countryName ? joined(countryName, address) : ''
}

/** The blocks on a buyer in China or Vietnam. */
function buyerBlocks({ materialInfoVO: lead, materialCompanyVO, accompanyVisit }: LeadDetail, source: number): Block[] {
  const company = materialCompanyVO ?? {}
  const namesGrade = Number(lead.type) === 0
  const inChina = source === origins.china
  const registration = source === origins.vietnam ? [] : registrationFields.flatMap(field => known(registrationLabels[field], company[field]))
  const seller = Number(lead.partTimeSales) === 1 ? '(兼职销售服务：提供)' : ''
  return [
    {
      title: '所用材料',
      parts: [{
        facts: [
          ...known('材料大类', lead.typeName),
          ...known('品名', lead.tradeName),
          ...namesGrade ? [...known('制造商', lead.manufacturerName), ...known('型号', lead.modelName), ...known('材料特性', lead.materialBehavior)] : [],
          ...inChina ? [] : known('月需求量', lead.monthDemand, demandUnit(lead)),
        ],
      }, {
        title: '终端产品',
        facts: [
          ...said('产品类型', lead.productType == null || lead.productType === '' ? '' : productTypeText(lead)),
          ...known(inChina ? '典型应用' : '主营产品', lead.productName),
          ...known('代表客户', lead.representClient),
          ...known('发布时间', lead.time),
        ],
      }],
    },
    {
      title: '企业信息',
      badge: Number(accompanyVisit) === 1 && !inChina ? '实地探访' : undefined,
      parts: [
        { facts: [...known('企业名称', company.companyName), ...known('企业类型', company.companyTypeName), ...known('所在地区', regionOf(company, lead)), ...known('联系电话', company.phoneNum)] },
        ...registration.length ? [{ title: '工商信息', facts: registration }] : [],
      ],
    },
    ...Number(accompanyVisit) !== 0 && source !== origins.vietnam
      ? [{ title: '联系人', parts: [{ facts: [...known('姓名', lead.linkman, seller), ...known('手机号', lead.phone)] }] }]
      : [],
  ]
}

/** The blocks on a company that is known by what it has imported. */
function importerBlocks({ materialInfoVO: lead, materialCompanyVO }: LeadDetail): Block[] {
  const company = materialCompanyVO ?? {}
  return [
    {
      title: '采购材料信息',
      parts: [{
        facts: [
          ...known('材料类别', lead.typeName),
          { label: '采购材料', text: joined(lead.tradeName, lead.manufacturerName, lead.modelName) },
          ...known('月需求量', format(lead.monthDemand), `${demandUnit(lead)}/月`),
          { label: '发布时间', text: lead.createTime ?? '' },
        ],
      }],
    },
    {
      title: '采购商信息',
      parts: [{
        facts: [
          ...saidOr('采购商', company.companyName),
          ...saidOr('国家（地区）', company.countryName),
          ...saidOr('详细地址', company.address),
          ...saidOr('WhatsApp', company.whatsApp),
          ...saidOr('联系电话', company.phoneNum),
          ...saidOr('Email', company.email),
        ],
      }],
    },
  ]
}

export const leadBlocks = (detail: LeadDetail, source: number) => (source === origins.abroad ? importerBlocks(detail) : buyerBlocks(detail, source))
  .filter(({ badge, parts }) => badge || parts.some(({ facts }) => facts.length))

export const machineFacts = ({ typeOneName, typeTwoName, modelName, brand, quantityStr }: Machine): Fact[] => [
  ...known('设备类型', [typeOneName, typeTwoName].filter(Boolean).join('-')),
  ...known('设备型号', modelName),
  ...known('设备品牌', brand),
  ...known('设备数量(台)', quantityStr),
]

export const cooperationFacts = ({ cooperationIntention, recommendSupplier, factoryArea, landArea }: Cooperation, explain: () => void): Fact[] => [
  ...known('中越企业合作意向', cooperationIntention).map(fact => ({ ...fact, explain })),
  ...known('是否需要推荐供应商', recommendSupplier),
  ...known('工厂土地面积（㎡）', factoryArea),
  ...known('厂房面积（㎡）', landArea),
]

const visitLabels: Record<keyof VisitPictures, string> = { companyPics: '企业图片', finishedProductPics: '成品图片', businessGroupPhotos: '合影/场照', otherPics: '其他' }
export const visitPictures = (visit: VisitPictures) => (Object.keys(visitLabels) as (keyof VisitPictures)[])
  .map(kind => ({ label: visitLabels[kind], pictures: textsOf(visit[kind]) }))
  .filter(({ pictures }) => pictures.length)
