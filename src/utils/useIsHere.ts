import { onScopeDispose } from 'vue'

/** Tells whether the person is still on the page, for what comes after a wait. */
export function useIsHere() {
  let isHere = true
  onScopeDispose(() => (isHere = false))
  return () => isHere
}
