import { http } from '@/core/http'

/** A province, city or county with what lies in it. */
export interface RegionNode { id: number, name: string, children?: RegionNode[] }

export const getRegionTree = () => http.get<RegionNode[] | null>('/core/address/getAddress')
