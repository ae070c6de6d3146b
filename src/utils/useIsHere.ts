import { onScopeDispose } from 'vue'
import { isTab } from '@/platform/registry'

/** Gives a function that is true until the page closes. Ask it after a wait. */
export function useIsHere() {
  let isHere = true
  onScopeDispose(() => (isHere = false))
  return () => isHere
}

/**
 * Waits for `work`. If the person has left the page meanwhile, this promise never settles: nothing after the `await`
 * runs, not even a `finally`, so that it neither talks into the next page nor leads him off it. The work itself is done
 * all the same. `confirm`, `alert` and `withLoading` wait in this way, too.
 */
export async function whileHere<T>(work: T | Promise<T>): Promise<T> {
  const page = getCurrentPages().at(-1)
  try {
    return await work
  }
  finally {
    const isHere = !page || isTab(page.route!) || getCurrentPages().includes(page)
    if (!isHere) await new Promise(() => {})
  }
}
