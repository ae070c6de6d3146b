import { ref } from 'vue'
import { TakenElsewhere } from '@/core/failure'
import { startWaiting } from '@/core/loadingMark'
import { errorText, showInfo } from './dialog'
import { whileHere } from './useIsHere'

/**
 * Something a person sets off: a second tap while it runs does nothing, and a failure is told.
 * `instead` is the text for a failure that has none of its own. When a login or a captcha has come
 * in between, `resume` takes it up again; without such an interruption it does nothing.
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

/** Shows the loading mark while `work` is on its way and its page on top. What follows it happens only while the person is still there. */
export const withLoading = <T>(work: Promise<T>, title = '加载中...') => whileHere(work.finally(startWaiting(title)))
