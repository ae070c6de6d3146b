import { baseUrl } from '@/core/endpointBases'
import { requestGet } from '@/core/request'

export async function getPackings() {
  const { success, data } = await requestGet<string[] | null>(baseUrl, { type: 220 })
  return success === '1' ? data : null
}
