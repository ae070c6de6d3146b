import { aesFormBody } from '@/core/aesHelper'
import { newLogin } from '@/core/endpointBases'
import { refused, requestNew } from '@/core/request'
import type { ProductDetail } from './productKinds'

/**
 * The phone number of an offer's contact person; empty where the member may not see it.
 * `type` is the kind of product, 5 for idle stock; `clientSide` says which page asks.
 */
export async function contactReveal({ id, linkmanId, userId }: Pick<ProductDetail, 'id' | 'linkmanId' | 'userId'>, type: number, clientSide: number) {
  const query = { clientSide, priceId: id, linkmanId, type, userId }
  const contact = await requestNew<{ phoneNumber?: string } | null>(`${newLogin}/user/leaguer/m/getMemberContactInformation`, aesFormBody.data(query), 'POST')
  return refused(contact) ? '' : contact?.phoneNumber ?? ''
}
