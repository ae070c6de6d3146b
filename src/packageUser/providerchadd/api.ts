import { gateway } from '@/core/request'

/** A place in a warehouse. */
export interface Place { id: number, name: string }
export interface Warehouse extends Place { shortName?: string | null }

export const getPackings = () => gateway.get<string[] | null>('/member/packingSpecification/getList')
export const getWarehouses = (cityId: number | string) => gateway.post<Warehouse[] | null>('/core/warehouseInfo/getWarehouseList', { cityId })
export const getPlaces = (warehouse: number) => gateway.get<Place[] | null>(`/core/warehouseDetail/getByFid/${warehouse}`)
