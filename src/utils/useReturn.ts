import { onShow } from '@dcloudio/uni-app'

/** Waits until the page is shown again, so that an action that leaves it can't be set off twice. */
export function useReturn() {
  let back = () => {}
  onShow(() => back())
  return () => new Promise<void>((done) => {
    back = done
  })
}
