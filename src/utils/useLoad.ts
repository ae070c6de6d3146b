import { onPullDownRefresh } from '@dcloudio/uni-app'
import { getCurrentScope, onScopeDispose, reactive } from 'vue'
import { Failure, TakenElsewhere } from '@/core/failure'
import { userId } from '@/core/session'
import { errorText, showInfo } from './dialog'
import { withLoading } from './useAction'

export interface Loaded<T> {
  data?: T
  loading: boolean
  /** True after a load that failed, until one succeeds. */
  failed: boolean
  error: string
  load: () => Promise<void>
  /** What it holds once all that is on its way has come; what has failed is tried once more. */
  settled: () => Promise<T | undefined>
}

/** Whether there is something to show; else the page itself says what is wrong. */
export const isThere = <T>(data?: T): data is NonNullable<T> => data != null && !(Array.isArray(data) && data.length === 0)

/** For `tell`, where nobody misses what failed, or the page itself says so. */
export const silent = () => {}

/**
 * One thing that a page shows. The newest load wins; a failed one keeps what was there, and is told over it.
 * `tell` is told of every failure. `instead` is the text for a failure that has none of its own.
 */
export function useLoad<T>(fetch: () => Promise<T>, tell?: (text: string) => void, instead = '') {
  let newest = 0
  let owner = ''
  let arriving: Promise<void> | undefined
  const shown = reactive({ loading: false, failed: false, error: '', load, settled }) as Loaded<T>
  // What comes after the person has left changes nothing and tells nothing.
  if (getCurrentScope()) onScopeDispose(() => newest++)
  return shown

  function load() {
    return arriving = take()
  }

  async function settled() {
    if (shown.failed && !shown.loading) load()
    if (shown.loading) await withLoading(arriving!)
    if (shown.failed) throw shown.error && !isThere(shown.data) ? new Failure(shown.error) : new TakenElsewhere()
    return shown.data
  }

  async function take() {
    const mine = ++newest
    // What a tab has shown to one member isn't for the next.
    if (owner && owner !== userId()) Object.assign(shown, { data: undefined, failed: false, error: '' })
    owner = userId()
    shown.loading = true
    try {
      const data = await fetch()
      if (mine === newest) Object.assign(shown, { data, failed: false, error: '' })
    }
    catch (error) {
      if (mine !== newest) return
      Object.assign(shown, { failed: true, error: errorText(error, instead) })
      if (tell) tell(shown.error)
      else if (isThere(shown.data)) showInfo(shown.error)
    }
    finally {
      if (mine === newest) shown.loading = false
    }
  }
}

/** Pulling the page down loads anew. */
export function reloadOnPull(load: () => unknown) {
  onPullDownRefresh(async () => {
    try {
      await load()
    }
    finally {
      uni.stopPullDownRefresh()
    }
  })
}
