import { aesFormBody } from '@/core/aesHelper'
import { baseUrl } from '@/core/endpointBases'
import { dataOf, requestGet } from '@/core/request'
import { recordsOf } from '@/utils/records'

export interface DirectoryCompany {
  user_id: number | string
  com_name: string
  com_type?: string | null
  place?: string | null
  year?: number | string | null
  maintaince?: string | null
}
export interface City { addr_city: string, city_id: number | string }
export interface Kind { kind2_name: string, kind2: number | string }
export interface Wanted { searchtext: string, city_id: string, company_type: string }
interface Reply { list?: DirectoryCompany[], city_list?: City[], kind2_list?: Kind[] }

/** A page of the directory. The first one also has the total and the options of the filters. */
export async function getDirectory({ searchtext, city_id, company_type }: Wanted, page: number, limit: number) {
  const sign = aesFormBody.sign(timestamp => ({ searchtext, city_id, company_type, limit, page, timestamp }))
  const reply = await requestGet<Reply | null>(baseUrl, { type: 952, ...sign }) as { num?: number | string }
  const { list, city_list, kind2_list } = dataOf<Reply | null>(reply) ?? {}
  const records = recordsOf<DirectoryCompany>(list)
  return page > 1 ? { records } : { records, num: reply.num, cities: recordsOf<City>(city_list), kinds: recordsOf<Kind>(kind2_list) }
}
