import { usualPacking } from '../../src/component/product/quoteForm/packing'
import type { Place } from '../../src/packageUser/providerchadd/api'
import { gateway, matching, paged, servlet } from '../core'
import { grades } from '../materials'
import { isApproved } from '../members'
import { warehousesIn } from '../warehouses'

const { packings } = usualPacking()
gateway.get('/member/packingSpecification/getList', ({ me }) => me && [...packings, '1250KG/吨袋'])
servlet(220, () => [...packings, '1250KG/吨袋'])

/** The bank account counts as verified when the company is approved. */
gateway.get('/user/leaguer/getChinaPriceMemberHead', ({ me }) => ({ homeTradeBankVerify: isApproved(me) ? 2 : 1 }))

gateway.post('/core/warehouseInfo/getWarehouseList', ({ body }) => warehousesIn(Number(body.cityId)))
/** The places in a warehouse. Their ids begin with that of the warehouse. */
gateway.get('/core/warehouseDetail/getByFid/:id', (asked): Place[] => {
  const warehouse = Number(asked.param('id'))
  return ['A区1号库', 'B区3号库', '露天堆场'].slice(warehouse % 10).map((name, at) => ({ id: warehouse * 10 + at, name }))
})

gateway.post('/search/model/m/list', ({ body }) => {
  const made = grades.filter(({ manufacturerId }) => !body.manufacturerId || manufacturerId === body.manufacturerId)
  return paged(matching(made, body.keyword, 'tradeName', 'manufacturerName', 'modelName').map(({ basePrice: _, ...grade }) => grade), body)
})
