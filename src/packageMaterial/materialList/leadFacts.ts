import { type Fact, said } from '@/component/product/facts'
import { joined } from '@/utils/joined'
import { format } from '@/utils/numberFormat'
import { type Lead, origins } from '../api/leads'
import { demandUnit, materialText, productTypeText } from '../leadTexts'

/** The lines on the card of a lead. */
export function leadFacts(lead: Lead): Fact[] {
  const origin = Number(lead.businessSource)
  const monthDemands = format(lead.monthDemand)
  if (origin === origins.abroad) {
    return [...said('采购材料', materialText(lead)), ...said('月需求量', monthDemands, `${demandUnit(lead)}/月`)]
  }
  const seller = Number(lead.partTimeSales) === 1 ? '（兼职销售服务：提供）' : ''
  const contact = origin === origins.china && Number(lead.accompanyVisit) !== 0
    ? [...said('联系人', lead.linkman, seller), ...said('手机号码', lead.phone)]
    : []
  return [
    ...said('企业类型', lead.companyTypeName),
    ...said('所用材料', materialText(lead)),
    ...origin === origins.vietnam ? said('月需求量', monthDemands || '--', demandUnit(lead)) : [],
    ...said('终端产品', joined(productTypeText(lead), lead.productName)),
    ...said('代表客户', lead.representClient),
    ...contact,
  ]
}

export const leadTags = (lead: Lead) => Number(lead.businessSource) === origins.abroad
  ? []
  : [lead.materialCooperationVO ? '寻找合作伙伴' : '', Number(lead.onSiteVisit) === 1 ? '实地探访' : ''].filter(Boolean)
