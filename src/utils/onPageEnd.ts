import { onReachBottom, onShow } from '@dcloudio/uni-app'
import { nextTick, onScopeDispose, watch } from 'vue'
import { endDistance } from '@/platform/registry'
import { measurePage } from './measurePage'
import { useIsShown } from './useIsShown'

/** For 350 ms after `onReachBottom` the framework doesn't look at scrolling. */
const deafness = 400

/**
 * Calls `more` whenever the page is at its end: when it is scrolled there, and when it is still there after new rows
 * have come. `rows` must give something that changes with the rows.
 */
export function onPageEnd(more: () => unknown, rows: () => unknown) {
  const isShown = useIsShown()
  let later: ReturnType<typeof setTimeout> | undefined
  let newest = 0
  onReachBottom(() => {
    // Otherwise a failed request would be repeated by the later look.
    clearTimeout(later)
    more()
  })
  // Rows may have come while another page was on the screen.
  onShow(() => look())
  // Measured after the tick: until then the phone hasn't drawn the new rows.
  watch(rows, () => nextTick(() => look(true)))
  onScopeDispose(() => {
    newest++
    clearTimeout(later)
  })

  async function look(again = false) {
    clearTimeout(later)
    const mine = ++newest
    const [{ scrollTop, height, scrollHeight }] = await measurePage()
    const route = getCurrentPages().at(-1)?.route
    // The phone answers late: rows may have come since. While all pages are being replaced, there is none.
    if (mine !== newest || !isShown() || !route) return
    if (scrollTop + height + endDistance(route) >= scrollHeight) more()
    else if (again) later = setTimeout(look, deafness)
  }
}
