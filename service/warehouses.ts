import type { Warehouse } from '../src/packageUser/providerchadd/api'
import { regionById } from './regions'

const names = [['禾通仓储', '禾通'], ['岚运物流园', '岚运'], ['盛达保税仓', '']] as const

/** The warehouses of a city. Their ids begin with that of the city. */
export function warehousesIn(cityId: number): Warehouse[] {
  const city = regionById(cityId)?.name
  return city ? names.map(([name, shortName], at) => ({ id: cityId * 10 + at, name: `${city}${name}`, shortName })) : []
}
export const warehouseOf = (id: number) => warehousesIn(Math.floor(id / 10)).find(warehouse => warehouse.id === id)
