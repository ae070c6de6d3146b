import { ref } from 'vue'
import { TakenElsewhere } from '@/core/failure'
import { startWaiting } from '@/core/loadingMark'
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
