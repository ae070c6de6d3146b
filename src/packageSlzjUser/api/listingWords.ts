/** What both publishing forms offer. */
export const packings = ['10KG/包', '10KG/桶', '15KG/包', '20KG/包', '20KG/箱', '25KG/包', '25KG/桶', '50KG/桶', '200KG/桶'] as const
export const invoices = ['13%增值税发票', '其它商业票据（供应方确定）'] as const
export const statuses = ['有效', '无效'] as const

interface PlaceFields { s_id: string | number, s_name: string, city_id: string | number, city_name: string, area_id: string | number, area_name: string }
export const placeOf = ({ s_id, s_name, city_id, city_name, area_id, area_name }: PlaceFields) =>
  ({ provinceId: s_id, provinceName: s_name, cityId: city_id, cityName: city_name, areaId: area_id, areaName: area_name })
export const placeFields = ({ provinceId, provinceName, cityId, cityName, areaId, areaName }: ReturnType<typeof placeOf>): PlaceFields =>
  ({ s_id: provinceId, s_name: provinceName, city_id: cityId, city_name: cityName, area_id: areaId, area_name: areaName })

/** The texts of these names; empty where the record lacks one. */
export const textsOf = <K extends string>(names: readonly K[], from: Partial<Record<K, unknown>> = {}) =>
  Object.fromEntries(names.map(name => [name, from[name] ?? ''])) as Record<K, string>
