import { type Lead, origins } from './api/leads'

type Part = string | number | null | undefined
export const joined = (...parts: Part[]) => parts.filter(part => part != null && part !== '').join(' ')

/** Additives are asked for by the kilogram. */
export const demandUnit = ({ type }: Pick<Lead, 'type'>) => Number(type) === 3 ? '千克' : '吨'

export const materialText = (lead: Lead) => joined(lead.typeName, lead.tradeName, lead.manufacturerName, lead.modelName, lead.materialBehavior)

export const placeText = (lead: Lead) => Number(lead.businessSource) === origins.china
  ? joined(lead.provinceName, lead.cityName, lead.address)
  : `国家（地区）：${joined(lead.countryName, lead.provinceName, lead.cityName)}`

export const productTypeText = ({ productType }: Pick<Lead, 'productType'>) => Number(productType) === 0 ? '塑料制品' : '改性新材料'
