import { onShow } from '@dcloudio/uni-app'

/** Gives a function that waits until the page is shown again. An action that opens a page awaits it, and so can't start twice. */
export function useReturn() {
  let back = () => {}
  onShow(() => back())
  return () => new Promise<void>((done) => {
    back = done
  })
}
