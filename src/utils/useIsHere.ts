import { onScopeDispose } from 'vue'
import { isTab } from '@/platform/registry'

/** Tells whether the person is still on the page, for what comes after a wait. */
export function useIsHere() {
  let isHere = true
  onScopeDispose(() => (isHere = false))
  return () => isHere
}

/**
 * What comes of `work`, for who has waited for it. Once its page has closed, nothing comes any more: what was to
 * follow neither talks into the page that he has gone to nor leads him off it. The work itself is done all the same.
 */
export async function whileHere<T>(work: T | Promise<T>): Promise<T> {
  const page = getCurrentPages().at(-1)
  try {
    return await work
  }
  finally {
    const isHere = !page || isTab(page.route!) || getCurrentPages().includes(page)
    // This promise never ends.
    if (!isHere) await new Promise(() => {})
  }
}
