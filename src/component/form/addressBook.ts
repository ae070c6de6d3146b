import { newBaseUrl } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { answer, type ApiReply, gateway, memberForm, type PageReply, send } from '@/core/request'
import { sessionId, userId } from '@/core/session'
import { fromWhere } from '@/platform/device'

/** An address to which a buyer has goods delivered. */
export interface ConsigneeAddress {
  id: number
  linkman: string
  phone: string
  provinceId: number | string
  provinceName: string
  cityId: number | string
  cityName: string
  /** Empty in a city without districts. */
  areaId: number | string
  areaName: string
  addrDetail: string
  ifDefault: 0 | 1
}

const root = '/portal/consigneeAddress'

/** Gives the first 20 addresses of the member's book, or only his default one with `ifDefault`. */
export const getAddresses = (which: { ifDefault?: 1 } = {}) =>
  gateway.post<PageReply<ConsigneeAddress>>(`${root}/getList`, { currentPage: 1, size: 20, userId: userId(), ...which }, memberForm())

export const getAddress = (id: number | string) => gateway.get<ConsigneeAddress>(pathTo`${root}/${id}`)

export const deleteAddress = (id: number) => gateway.delete(pathTo`${root}/${id}`, {}, memberForm())

/** Saves an address; without an `id` as a new one. */
export async function saveAddress(address: Omit<ConsigneeAddress, 'id'>, id: string) {
  const [path, method] = id ? ['updateById', 'PUT'] as const : ['add', 'POST'] as const
  const headers = { Authorization: sessionId(), fromwhere: fromWhere() }
  const reply = await send(newBaseUrl + pathTo`${root}/${path}`, { ...address, id }, method, headers) as ApiReply
  if (Number(answer('requestNew', reply)) !== 1) throw new Failure(reply.msg)
}
