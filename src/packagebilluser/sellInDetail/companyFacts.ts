import { type Fact, saidOr } from '@/component/product/facts'
import type { DomesticOrder, Machine, VietnamOrder } from '../api/leadOrders'
import { isOneOf } from '../orderStatus'

/** The entry of a company in China in the business register. */
export const registrationFacts = (order: DomesticOrder): Fact[] => [
  ...saidOr('企业名称', order.company),
  ...saidOr('统一社会信用代码', order.unifySocialCreditCodes),
  ...saidOr('法定代表人', order.legalPerson),
  ...saidOr('登记状态', order.registrationStatus),
  ...saidOr('注册资本', order.registeredCapital),
  ...saidOr('成立日期', order.establishmentTime),
  ...saidOr('营业期限', order.businessTerm),
  ...saidOr('所属行业', order.industryInvolved),
  ...saidOr('联系电话', order.phone),
  ...saidOr('注册地址', order.registeredAddress),
  ...saidOr('经营范围', order.businessScope),
]

/** A buying company in Vietnam, or in another country, which is then named. */
export const buyerFacts = ({ businessSource, materialCompanyVO: company }: VietnamOrder): Fact[] => [
  ...saidOr('企业名称', company?.companyName),
  ...saidOr('企业类型', company?.companyTypeName),
  ...saidOr('所在地区', isOneOf(businessSource, 2) ? company?.countryName : `越南 ${company?.provinceName ?? ''}`),
  ...saidOr('详细地址', company?.address),
  ...saidOr('联系电话', company?.phoneNum),
]

export const machineFacts = (machine: Machine): Fact[] => [
  ...saidOr('设备类型', [machine.typeOneName, machine.typeTwoName].filter(Boolean).join('-')),
  ...saidOr('设备型号', machine.modelName),
  ...saidOr('设备品牌', machine.brand),
  ...saidOr('设备数量(台)', machine.quantityStr),
]

export const cooperationFacts = (wishes: NonNullable<VietnamOrder['materialCooperationVO']>): Fact[] => [
  ...saidOr('是否需要推荐供应商', wishes.recommendSupplier),
  ...saidOr('工厂土地面积（㎡）', wishes.factoryArea),
  ...saidOr('厂房面积（㎡）', wishes.landArea),
]
