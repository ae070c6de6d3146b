import { onReachBottom, onShow } from '@dcloudio/uni-app'
import { nextTick, onScopeDispose, watch } from 'vue'
import { endDistance } from '@/platform/registry'
import { measurePage } from './measurePage'
import { useIsShown } from './useIsShown'

/** After it has told of the page's end, the framework hears no scrolling for 350 ms. */
const deafness = 400

/**
 * Asks for more rows while the page stands at its end: when it is scrolled there, and when the rows that came
 * leave it there. `rows` changes with them.
 */
export function onPageEnd(more: () => unknown, rows: () => unknown) {
  const isShown = useIsShown()
  let later: ReturnType<typeof setTimeout> | undefined
  let newest = 0
  onReachBottom(() => {
    // Were this request to fail, the later look would send it once more.
    clearTimeout(later)
    more()
  })
  // Rows may have come while another page was on the screen.
  onShow(() => look())
  // The phone hands on what it has drawn at the end of a tick: measured before, the new rows would be missing.
  watch(rows, () => nextTick(() => look(true)))
  onScopeDispose(() => {
    newest++
    clearTimeout(later)
  })

  async function look(again = false) {
    clearTimeout(later)
    const mine = ++newest
    const [{ scrollTop, height, scrollHeight }] = await measurePage()
    // The phone answers late: rows may have come since.
    if (mine !== newest || !isShown()) return
    if (scrollTop + height + endDistance(getCurrentPages().at(-1)!.route!) >= scrollHeight) more()
    else if (again) later = setTimeout(look, deafness)
  }
}
