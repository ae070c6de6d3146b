import { onPullDownRefresh, onShow } from '@dcloudio/uni-app'
import { formatTime } from './dates'

/** A page may stand open overnight: this runs when it is shown, or pulled down, on another day. `before` is the last day on which it was. */
export function onNewDay(moveOn: (before: Date) => void) {
  let last = new Date()
  function look() {
    const before = last
    last = new Date()
    if (formatTime(before) !== formatTime(last)) moveOn(before)
  }
  onShow(look)
  onPullDownRefresh(look)
}
