import { onHide, onShow } from '@dcloudio/uni-app'

/** Tells whether the page is the one on the screen: what is measured is always that one. */
export function useIsShown() {
  let isShown = true
  onShow(() => (isShown = true))
  onHide(() => (isShown = false))
  return () => isShown
}
