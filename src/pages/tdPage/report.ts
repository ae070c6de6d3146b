import { type Fact, saidOr } from '@/component/product/facts'
import { type FactoryReport, getFactoryReport, getStoreReport, type Phones, type Registration, type StoreReport, type VisitFile, type VisitVideo } from './api'

/** A report as the page shows it, whoever was visited. */
export interface Report {
  company: string
  videos: VisitVideo[]
  pictures: VisitFile[]
  documents: VisitFile[]
  registration: Registration
  contact: Phones & { name?: string, address?: string }
  /** The company's memberships, each with its years. */
  standing: string[]
}

/** Suppliers of raw materials are visited at their store, producers of modified plastics at their factory. */
export const visits = {
  store: { word: '探店', field1: 137, read: async (uid: string) => storeReport(await getStoreReport(uid)) },
  factory: { word: '探厂', field1: 12, read: async (uid: string) => factoryReport(await getFactoryReport(uid)) },
}

const common = ({ companyClueVO, companyLiveAction, authCenterDataCompanyVOS }: StoreReport | FactoryReport) =>
  ({ registration: companyClueVO ?? {}, pictures: companyLiveAction ?? [], documents: authCenterDataCompanyVOS ?? [] })
const year = (is: number | undefined, years: number | undefined, what: string) => Number(is) === 1 && Number(years) ? [`第${years}年岚禾通网${what}`] : []

function storeReport(reply: StoreReport | null): Report | undefined {
  if (!reply) return
  const { companyName = '', linkMan, address, telephone, mobilePhone, ifRawMaterial, bjYear, ifAgent, agentYear } = reply.userVO ?? {}
  return {
    ...common(reply),
    company: companyName,
    videos: reply.tencentVideos ?? [],
    contact: { name: linkMan, address, telephone, mobilePhone },
    standing: [...year(ifRawMaterial, bjYear, '原料推荐供应商'), ...year(ifAgent, agentYear, '原料推荐代理商')],
  }
}

function factoryReport(reply: FactoryReport | null): Report | undefined {
  if (!reply) return
  const { nickName, address, tel, mTel } = reply.adminUserListMsgVO ?? {}
  const { ifQjd, qjdYear, ifModified, modifiedYear } = reply.leaguerLoginNamesVO ?? {}
  return {
    ...common(reply),
    company: String(reply.companyClueVO?.name ?? ''),
    videos: reply.tencentVideoVOS ?? [],
    contact: { name: nickName, address, telephone: tel, mobilePhone: mTel },
    standing: [...year(ifQjd, qjdYear, '改性旗舰版会员'), ...year(ifModified, modifiedYear, '改性标准会员')],
  }
}

export const statements = (word: string) => [
  '1）本报告认证视频相关内容由岚禾通网专业认证人员赴企业办公场所实地获取，可真实展示企业规模以及经营状态等。',
  `2）本报告仅由岚禾通网从${word}认证企业处获取的资料、视频、信息等内容进行企业相关状况的客观描述，并不代表岚禾通网对上述提及的所有内容信息和${word}认证企业状况的主观分析、法律评价、法律意见或任何行动建议。岚禾通网不对${word}认证企业或任何第三方根据本报告采取或不采取的行动负责。`,
]

export const registrationFacts = (of: Registration): Fact[] => [
  ...saidOr('企业名称', of.name),
  ...saidOr('法定代表人', of.legalPerson),
  ...saidOr('所属行业', of.industryInvolved),
  ...saidOr('营业期限', of.businessTerm),
  ...saidOr('统一社会信用代码', of.unifySocialCreditCodes),
  ...saidOr('纳税人识别号', of.taxpayerId),
  ...saidOr('工商注册号', of.registrationNumber),
  ...saidOr('组织机构代码', of.organizationCode),
  ...saidOr('经营类型', of.businessType),
  ...saidOr('存续类型', of.managementStatus),
  ...saidOr('成立日期', of.establishmentTime),
  ...saidOr('注册资本', of.registeredCapital),
  ...saidOr('核准日期', of.approvalTime),
  ...saidOr('参保人数', of.contributorsIn),
  ...saidOr('人员规模', ''),
  ...saidOr('注册地址', of.registeredAddress),
  ...saidOr('经营范围', of.businessScope),
]

export const isPdf = ({ pic }: VisitFile) => Boolean(pic?.includes('pdf'))
