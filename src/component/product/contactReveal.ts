import { aesFormBody } from '@/core/aesHelper'
import { Failure } from '@/core/failure'
import { gateway } from '@/core/request'
import type { ProductDetail } from './productKinds'

/**
 * The phone number of an offer's contact person; fails where the member may not see it.
 * `type` is the kind of product, 5 for idle stock; `clientSide` says which page asks.
 */
export async function contactReveal({ id, linkmanId, userId }: Pick<ProductDetail, 'id' | 'linkmanId' | 'userId'>, type: number, clientSide: number) {
  const query = { clientSide, priceId: id, linkmanId, type, userId }
  const contact = await gateway.post<{ phoneNumber?: string } | null>('/user/leaguer/m/getMemberContactInformation', aesFormBody.data(query))
  if (!contact?.phoneNumber) throw new Failure('暂无联系电话')
  return contact.phoneNumber
}
