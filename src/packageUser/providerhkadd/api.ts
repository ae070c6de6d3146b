import { baseUrl } from '@/core/endpointBases'
import { requestGet } from '@/core/request'
import { textsOf } from '@/utils/records'

export async function getPackings() {
  const { success, data } = await requestGet<unknown>(baseUrl, { type: 220 })
  return success === '1' ? textsOf(data) : []
}
