import { type Fact, saidOr, tagged } from '@/component/product/facts'
import type { BusinessInfo } from './api'
import { listed } from './products'

const money = ['万元', '万美元', '万港元']
const capital = ({ registeredCapital, registeredCapitalUnit }: BusinessInfo) =>
  registeredCapital ? `${registeredCapital}${money[registeredCapitalUnit ?? 0] ?? money[0]}` : ''
const term = ({ managementStartTime, managementEndtime }: BusinessInfo) => managementStartTime && `${managementStartTime}至${managementEndtime || '今'}`

/** The lines from a company's entry in the business register. */
export const businessFacts = (info: BusinessInfo): Fact[] => [
  ...saidOr('企业名称', info.companyName),
  ...saidOr('法定代表人', info.legalPerson),
  ...saidOr('统一社会信用代码', info.unifySocialCreditCodes),
  ...saidOr('成立日期', info.establishmentTime),
  ...saidOr('经营状态', info.managementStatus),
  ...saidOr('注册资本', capital(info)),
  ...saidOr('工商注册号', info.registrationNumber),
  ...saidOr('注册地址', info.registeredAddress),
  ...saidOr('所属行业', info.industryInvolved),
  ...saidOr('经营期限', term(info)),
  ...tagged('经营范围', listed(info.businessScopes)),
]
