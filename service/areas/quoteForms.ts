import { usualPacking } from '../../src/component/product/quoteForm/packing'
import type { Place, Warehouse } from '../../src/packageUser/providerchadd/api'
import { gateway, matching, paged, servlet } from '../core'
import { grades } from '../materials'
import { isApproved } from '../members'
import { regionById } from '../regions'

const { packings } = usualPacking()
gateway.get('/member/packingSpecification/getList', ({ me }) => me && [...packings, '1250KG/吨袋'])
servlet(220, () => [...packings, '1250KG/吨袋'])

/** The company's bank account is verified with the company. */
gateway.get('/user/leaguer/getChinaPriceMemberHead', ({ me }) => ({ homeTradeBankVerify: isApproved(me) ? 2 : 1 }))

/** A city's warehouses and the places in them are numbered after the city. */
gateway.post('/core/warehouseInfo/getWarehouseList', ({ body }): Warehouse[] => {
  const cityId = Number(body.cityId)
  const city = regionById(cityId)?.name
  const names = city ? [['禾通仓储', '禾通'], ['岚运物流园', '岚运'], ['盛达保税仓', '']] as const : []
  return names.map(([name, shortName], at) => ({ id: cityId * 10 + at, name: `${city}${name}`, shortName }))
})
gateway.get('/core/warehouseDetail/getByFid/:id', (asked): Place[] => {
  const warehouse = Number(asked.param('id'))
  return ['A区1号库', 'B区3号库', '露天堆场'].slice(warehouse % 10).map((name, at) => ({ id: warehouse * 10 + at, name }))
})

gateway.post('/search/model/m/list', ({ body }) => {
  const made = grades.filter(({ manufacturerId }) => !body.manufacturerId || manufacturerId === body.manufacturerId)
  return paged(matching(made, body.keyword, 'tradeName', 'manufacturerName', 'modelName').map(({ basePrice: _, ...grade }) => grade), body)
})
