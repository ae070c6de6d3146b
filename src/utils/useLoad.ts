import { onPullDownRefresh } from '@dcloudio/uni-app'
import { getCurrentScope, onScopeDispose, reactive, watch } from 'vue'
import { Failure, isTurnedDown, TakenElsewhere } from '@/core/failure'
import { pageBelow, writeBelow } from '@/core/route'
import { userId } from '@/core/session'
import { errorText, showInfo } from './dialog'
import { withLoading } from './useAction'

export interface Loaded<T> {
  data?: T
  loading: boolean
  /** True after a load that failed, until one succeeds. */
  failed: boolean
  error: string
  /** True when the server itself refused that load: what the page shows may exist no more. */
  refused?: boolean
  load: () => Promise<void>
  /** Waits until loading has ended and gives the data. Tries once more after a failure; throws if that fails, too. */
  settled: () => Promise<T | undefined>
}

/** True when there is data to show, and not just an empty list. */
export const isThere = <T>(data?: T): data is NonNullable<T> => data != null && !(Array.isArray(data) && data.length === 0)

/** Give this as `tell` when a failure needs no message, for instance because the page itself shows it. */
export const silent = () => {}

/** What couldn't be loaded for lack of a connection: its page, and the function that tries again. */
const lost = new Map<object, { page?: object, load: () => unknown }>()

/** Call this when a load has ended. Once one works again that had lost the connection, the others of its page try again, too: the person has to ask only once. */
export function loadEnded(of: object, load: () => unknown, failure?: unknown) {
  const page = pageBelow(0)
  const wasLost = lost.delete(of)
  if (failure) {
    if (!isTurnedDown(failure) && !(failure instanceof TakenElsewhere)) lost.set(of, { page, load })
  }
  else if (wasLost) {
    const others = [...lost].filter(([, other]) => other.page === page)
    for (const [other] of others) lost.delete(other)
    for (const [, { load }] of others) load()
  }
}
export const forgetLoad = (of: object) => lost.delete(of)

/**
 * Loads something that a page shows; call `load` to begin. If loads overlap, the newest wins; a failed one keeps the old data.
 * `tell` shows every failure; without it a toast tells of those that leave old data on the page.
 * `instead` is the text for a failure that has none of its own.
 */
export function useLoad<T>(fetch: () => Promise<T>, tell?: (text: string) => void, instead = '') {
  let newest = 0
  let owner = ''
  let arriving: Promise<void> | undefined
  const shown = reactive({ loading: false, failed: false, error: '', load, settled }) as Loaded<T>
  // A reply that comes after the page has closed is ignored.
  if (getCurrentScope()) onScopeDispose(() => {
    newest++
    forgetLoad(shown)
  })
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
    // A tab must not show one member's data to the next.
    if (owner && owner !== userId()) Object.assign(shown, { data: undefined, failed: false, error: '', refused: false })
    owner = userId()
    shown.loading = true
    try {
      const data = await fetch()
      if (mine !== newest) return
      Object.assign(shown, { data, failed: false, error: '', refused: false })
      loadEnded(shown, load)
    }
    catch (error) {
      if (mine !== newest) return
      Object.assign(shown, { failed: true, error: errorText(error, instead), refused: isTurnedDown(error) })
      loadEnded(shown, load, error)
      if (tell) tell(shown.error)
      else if (isThere(shown.data)) showInfo(shown.error)
    }
    finally {
      if (mine === newest) shown.loading = false
    }
  }
}

/** For a page that shows one record of the list below: if the record can't be loaded, the list loads anew, as it may be gone. */
export const reloadBelow = (record: Loaded<unknown>) => watch(() => record.failed, failed => failed && writeBelow({ reload: true }))

/** Calls `load` when the person pulls the page down, where `pages.json` allows it. */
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
