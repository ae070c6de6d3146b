import { onHide, onShow } from '@dcloudio/uni-app'

/** Gives a function that is true while this page is the one on the screen. Ask it after `measurePage`, which measures that one. */
export function useIsShown() {
  let isShown = true
  onShow(() => (isShown = true))
  onHide(() => (isShown = false))
  return () => isShown
}
