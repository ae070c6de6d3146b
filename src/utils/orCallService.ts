import { Failure, TakenElsewhere } from '@/core/failure'
import { settings } from '@/core/settings'
import { callNumber } from '@/platform/phone'
import { confirm } from './dialog'

export const callService = () => callNumber(settings.serviceLine)

/** Shows a text about something that only the customer service can settle, and offers to call it; true when the person calls. */
export async function offerService(text: string) {
  const calls = text !== '' && await confirm('提示', text, { ok: '联系客服' })
  if (calls) callService()
  return calls
}

const serviceCodes = [4001, 4002]
/** True for the code of a refusal that only the customer service can settle. */
export const needsService = (code: unknown) => serviceCodes.includes(Number(code))

/** Waits for `work`. If the server refuses it with such a code, this offers to call the customer service. */
export async function orCallService<T>(work: Promise<T>): Promise<T> {
  try {
    return await work
  }
  catch (error) {
    if (!(error instanceof Failure) || !needsService(error.code)) throw error
    await offerService(error.message)
    throw new TakenElsewhere(error.code)
  }
}
