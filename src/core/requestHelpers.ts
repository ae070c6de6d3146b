/** Older twins of the clients in `request`: they open another captcha page, and fail with a text when a login has lapsed. */
import { baseUrl, newLogin } from './endpointBases'
import { answer, type ApiReply, byPath, commonHeaders, type Headers, type Method, type Refused, send, type ServletReply } from './request'

export { baseUrl as url }

function headersWithoutFingerprint(): Headers {
  const { fingerprint: _, ...headers } = commonHeaders()
  return headers
}

export async function requestNew<T>(url: string, data: object = {}, method: Method = 'GET', header: Headers | '' = '') {
  return answer('helpersNew', await send(url, data, method, header || commonHeaders()) as ApiReply, data) as T | Refused
}

/** Only for operations that depend on these differences; otherwise use `gateway` of `request`. */
export const olderGateway = byPath('helpersNew')

export async function requestData<T>(path: string, data: object = {}, method: Method = 'GET', header: Headers | '' = '') {
  const anonymous = { ...headersWithoutFingerprint(), 'Authorization': '', 'content-type': 'application/json' }
  return answer('helpersData', await send(newLogin + path, data, method, header || anonymous) as ApiReply, data) as T
}

export async function requestGet<T>(url: string, data: object = {}) {
  return await send(url, data, 'GET', headersWithoutFingerprint()) as ServletReply<T>
}

/** The records whose fields equal every field of `filters`. */
export function filterProducts<T extends Record<string, unknown>>(list: T[], filters: Partial<T>) {
  return list.filter(record => Object.entries(filters).every(([field, value]) => record[field] === value))
}
