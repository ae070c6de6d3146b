import { type Lead, origins } from '../api/leads'
import { demandUnit, materialText } from '../leadTexts'

/** The title of a lead, which doesn't name its company. */
export function leadTitle({ businessSource, countryName, provinceName, cityName, companyTypeName }: Lead) {
  const origin = Number(businessSource)
  const place = origin === origins.china ? ['中国', provinceName, cityName] : [(origin === origins.abroad && countryName) || '越南', provinceName]
  return [...place, '某', companyTypeName, origin === origins.abroad ? '采购商进口材料' : '采购线索'].join('')
}

export function leadFacts(lead: Lead) {
  const inChina = Number(lead.businessSource) === origins.china
  return [
    { label: '所用材料', text: materialText(lead) },
    ...lead.productName ? [{ label: '终端产品', text: lead.productName }] : [],
    inChina
      ? { label: '代表客户', text: lead.representClient ?? '' }
      : { label: '月需求量', text: `${Number(lead.monthDemand) ? lead.monthDemand : '--'}${demandUnit(lead)}` },
  ]
}
