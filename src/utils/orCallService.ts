import { Failure, TakenElsewhere } from '@/core/failure'
import { settings } from '@/core/settings'
import { callNumber } from '@/platform/phone'
import { confirm } from './dialog'

export const callService = () => callNumber(settings.serviceLine)

/** Tells what only the customer service can settle, and offers its line; true when the person calls. */
export async function offerService(text: string) {
  const calls = text !== '' && await confirm('提示', text, { ok: '联系客服' })
  if (calls) callService()
  return calls
}

const serviceCodes = [4001, 4002]
/** Whether a refusal is one that only the customer service can settle. */
export const needsService = (code: unknown) => serviceCodes.includes(Number(code))

/** Where the server refuses `work` until the customer service has helped, the person is offered its line. */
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
