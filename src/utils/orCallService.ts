import { Failure, TakenElsewhere } from '@/core/failure'
import { settings } from '@/core/settings'
import { callNumber } from '@/platform/phone'
import { confirm } from './dialog'

/** Refusals that only the customer service can settle. */
const serviceCodes = [4001, 4002]

/** Where the server refuses `work` until the customer service has helped, the person is offered its line. */
export async function orCallService<T>(work: Promise<T>): Promise<T> {
  try {
    return await work
  }
  catch (error) {
    if (!(error instanceof Failure) || !serviceCodes.includes(error.code ?? 0)) throw error
    if (await confirm('提示', error.message, { ok: '联系客服' })) callNumber(settings.serviceLine)
    throw new TakenElsewhere(error.code)
  }
}
