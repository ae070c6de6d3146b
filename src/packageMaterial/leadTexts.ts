import { joined } from '@/utils/joined'
import { type Lead, origins } from './api/leads'

/** The unit of the monthly demand: additives are sold by the kilogram. */
export const demandUnit = ({ type }: Pick<Lead, 'type'>) => Number(type) === 3 ? '千克' : '吨'

export const materialText = (lead: Lead) => joined(lead.typeName, lead.tradeName, lead.manufacturerName, lead.modelName, lead.materialBehavior)

export const placeText = (lead: Lead) => Number(lead.businessSource) === origins.china
  ? joined(lead.provinceName, lead.cityName, lead.address)
  : `国家（地区）：${joined(lead.countryName, lead.provinceName, lead.cityName)}`

export const productTypeText = ({ productType }: Pick<Lead, 'productType'>) => Number(productType) === 0 ? '塑料制品' : '改性新材料'

/** The title under which a lead is shared. `vietnamPhone`: the number of the office there. */
export function shareTitle(lead: Lead, vietnamPhone: string) {
  const appeals = {
    [origins.china]: `国内采购需求送达，有货的老板联系${lead.phone ?? ''}`,
    [origins.vietnam]: `越南采购需求送达，有货的老板联系${vietnamPhone}`,
    [origins.abroad]: '该企业有过进口记录，可作为潜在客户进一步对接。',
  }
  return joined(lead.tradeName, lead.manufacturerName, lead.modelName) + (appeals[lead.businessSource] ?? appeals[origins.abroad])
}
