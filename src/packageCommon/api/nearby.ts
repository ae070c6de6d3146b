import { aesFormBody } from '@/core/aesHelper'
import { baseUrl } from '@/core/endpointBases'
import { dataOf, send } from '@/core/request'
import { recordsOf } from '@/utils/records'

export interface NearbyCompany {
  id: number | string
  name: string
  addr?: string | null
  /** Kilometres. */
  distance?: number | string | null
  /** GCJ-02, like the phone's own position. */
  lat: number | string
  lng: number | string
}
export interface CompanyType { id: number | string, company_type: string, counter?: number }
interface Place { latitude: number, longitude: number }

const ask = async <T>(query: object) => recordsOf<T>(dataOf(await send(baseUrl, query, 'GET', {})))
/** Kilometres in which companies count as near. */
const range = 5

export const getCompanyTypes = () => ask<CompanyType>({ type: 951, ...aesFormBody.sign(timestamp => ({ timestamp })) })

/** The nearest companies, `max` at most. */
export const getNearest = ({ latitude: lat, longitude: lng }: Place, max: number) => ask<NearbyCompany>({ type: 164, range, lng, lat, max })

export const getNearby = ({ latitude: lat, longitude: lng }: Place) =>
  ask<NearbyCompany>({ type: 164, ...aesFormBody.sign(timestamp => ({ timestamp, type: 164, range, lng, lat })) })
