import type { FoundCompany, SupplyFlag } from './api'

const names: [SupplyFlag, string][] = [
  ['rawMaterial', '原料'],
  ['modified', '改性新材料'],
  ['rebirth', '再生塑料'],
  ['adjuvant', '塑料助剂'],
  ['masterbatch', '色母粒'],
  ['dull', '呆滞塑料'],
  ['vietnam', '越南站'],
  ['international', '国际站'],
]

/** The names of the kinds of goods that a company supplies. */
export const suppliesOf = (company: FoundCompany) => names.filter(([flag]) => company[flag]).map(([, name]) => name)
