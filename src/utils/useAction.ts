import { ref } from 'vue'
import { TakenElsewhere } from '@/core/failure'
import { startWaiting } from '@/core/loadingMark'
import { loadAnew, pageBelow } from '@/core/route'
import { errorText, showInfo } from './dialog'
import { whileHere } from './useIsHere'

/**
 * Makes an action for a button: a second tap while it runs does nothing, and `tell` shows its failures.
 * `instead` is the text for a failure that has none of its own. `resume` repeats the action if a login
 * or a captcha has interrupted it; otherwise it does nothing.
 */
export function useAction<A extends unknown[]>(run: (...args: A) => Promise<unknown>, tell: (text: string) => void = showInfo, instead = '') {
  const running = ref(false)
  let interrupted: A | undefined
  async function act(...args: A) {
    if (running.value) return
    running.value = true
    interrupted = undefined
    try {
      await whileHere(run(...args))
    }
    catch (error) {
      if (error instanceof TakenElsewhere) interrupted = args
      tell(errorText(error, instead))
    }
    finally {
      running.value = false
    }
  }
  const resume = () => interrupted && act(...interrupted)
  return Object.assign(act, { running, resume })
}

/** Shows the loading mark while waiting for `work`. Like `whileHere`: if the person leaves the page, nothing after the `await` runs. */
export const withLoading = <T>(work: Promise<T>, title = '加载中...') => whileHere(work.finally(startWaiting(title)))

/**
 * Waits for `work`. If it fails, the page loads anew: the record may have been changed on another phone. Put it around each request
 * that changes something. `useForm` and `useTask` do so themselves. A list that sends more of a record than was changed first asks for
 * `current` (`useOwnerListings`); a page with one record of the list below calls `reloadBelow`.
 */
export async function orLoadAnew<T>(work: Promise<T>): Promise<T> {
  const page = pageBelow(0)
  try {
    return await work
  }
  catch (error) {
    if (!(error instanceof TakenElsewhere)) loadAnew(page)
    throw error
  }
}
