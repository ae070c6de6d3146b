import { onPullDownRefresh } from '@dcloudio/uni-app'
import { getCurrentScope, onScopeDispose, reactive } from 'vue'
import { userId } from '@/core/session'
import { errorText, showInfo } from './dialog'

export interface Loaded<T> {
  data?: T
  loading: boolean
  /** True after a load that failed, until one succeeds. */
  failed: boolean
  error: string
  load: () => Promise<void>
}

/**
 * One thing that a page shows. The newest load wins; a failed one is told and keeps what was there.
 * `instead` is the text for a failure that has none of its own.
 */
export function useLoad<T>(fetch: () => Promise<T>, tell: (text: string) => void = showInfo, instead = '') {
  let newest = 0
  let owner = ''
  const shown = reactive({ loading: false, failed: false, error: '', load }) as Loaded<T>
  // What comes after the person has left changes nothing and tells nothing.
  if (getCurrentScope()) onScopeDispose(() => newest++)
  return shown

  async function load() {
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
      tell(shown.error)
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
