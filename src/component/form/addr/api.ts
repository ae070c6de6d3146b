import { http } from '@/core/http'

export const regionFields = ['provinceName', 'provinceId', 'cityName', 'cityId', 'areaName', 'areaId'] as const
export type Region = Record<typeof regionFields[number], string>

export const getCompanyInfo = () => http.get<{ baseInfo?: Partial<Region> | null } | null>('/member/merchant/m/getCompanyInfo')
