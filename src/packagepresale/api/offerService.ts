import { settings } from '@/core/settings'
import { callNumber } from '@/platform/phone'
import { confirm } from '@/utils/dialog'

export const callService = () => callNumber(settings.serviceLine)

/** Tells why something was refused, and offers the customer-service line; true when the person calls. */
export async function offerService(text: string) {
  const calls = text !== '' && await confirm('提示', text, { ok: '联系客服' })
  if (calls) callService()
  return calls
}
