import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { recordsOf, textsOf } from '@/utils/records'

/** A place in a warehouse. */
export interface Place { id: number, name: string }
export interface Warehouse extends Place { shortName?: string | null }

export const getPackings = async () => textsOf(await gateway.get('/member/packingSpecification/getList'))
export const getWarehouses = async (cityId: number | string) => recordsOf<Warehouse>(await gateway.post('/core/warehouseInfo/getWarehouseList', { cityId }))
export const getPlaces = async (warehouse: number) => recordsOf<Place>(await gateway.get(pathTo`/core/warehouseDetail/getByFid/${warehouse}`))
