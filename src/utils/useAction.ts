import { ref } from 'vue'
import { TakenElsewhere } from '@/core/failure'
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

let shown = 0

/** Shows the loading mark while `work` is on its way. What follows it happens only while the person is still there. */
export function withLoading<T>(work: Promise<T>, title = '加载中...') {
  uni.showLoading({ title, mask: true })
  shown++
  return whileHere(work.finally(() => --shown === 0 && uni.hideLoading()))
}
