import { onReachBottom, onShow } from '@dcloudio/uni-app'
import { nextTick, onScopeDispose, watch } from 'vue'
import { endDistance } from '@/platform/registry'
import { useIsShown } from './useIsShown'

/** After it has told of the page's end, the framework hears no scrolling for 350 ms. */
const deafness = 400

interface Place { scrollTop: number, height: number, scrollHeight: number }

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

  function look(again = false) {
    clearTimeout(later)
    const mine = ++newest
    uni.createSelectorQuery().selectViewport().fields({ size: true, scrollOffset: true }, (place) => {
      // The phone answers late: rows may have come since.
      if (mine !== newest || !isShown()) return
      const { scrollTop, height, scrollHeight } = place as Place
      if (scrollTop + height + endDistance(getCurrentPages().at(-1)!.route!) >= scrollHeight) more()
      else if (again) later = setTimeout(look, deafness)
    }).exec()
  }
}
