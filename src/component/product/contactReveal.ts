import { aesFormBody } from '@/core/aesHelper'
import { Failure } from '@/core/failure'
import { gateway } from '@/core/request'
import type { ProductDetail } from './productKinds'

/**
 * Asks for the phone number of an offer's contact person; fails if the member may not see it.
 * `type` is the kind of product, 5 for idle stock; `clientSide` is the server's number for the place in the app that asks.
 */
export async function contactReveal({ id, linkmanId, userId }: Pick<ProductDetail, 'id' | 'linkmanId' | 'userId'>, type: number, clientSide: number) {
  const query = { clientSide, priceId: id, linkmanId, type, userId }
  const contact = await gateway.post<{ phoneNumber?: string } | null>('/user/leaguer/m/getMemberContactInformation', aesFormBody.data(query))
  if (!contact?.phoneNumber) throw new Failure('暂无联系电话')
  return contact.phoneNumber
}
