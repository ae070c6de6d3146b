import { onPullDownRefresh, onShow } from '@dcloudio/uni-app'
import { formatTime } from './dates'

/** Runs `moveOn` when the page is shown or pulled down on another day than last time (`before`): it may stay open overnight. */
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
