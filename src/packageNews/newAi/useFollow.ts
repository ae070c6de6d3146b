import { onReady, onResize } from '@dcloudio/uni-app'
import { nextTick, ref, watch, type WatchSource } from 'vue'

/**
 * Keeps the `scroll-view` at `selector` scrolled to its end while it grows, unless the person has scrolled up. `grows`: the sources of its
 * content.
 */
export function useFollow(selector: string, grows: WatchSource[]) {
  const scrollTop = ref(0)
  let atEnd = true
  let isTouched = false
  let height = 0
  const measure = () => uni.createSelectorQuery().select(selector).boundingClientRect(place => (height = (place as UniApp.NodeInfo)?.height ?? 0)).exec()
  onReady(measure)
  onResize(measure)

  /** Scrolls to the end: any position beyond it does that. It must differ from the last one, or nothing would move. */
  const toEnd = () => (scrollTop.value = scrollTop.value === 1e7 ? 1e7 + 1 : 1e7)
  watch(grows, () => atEnd && !isTouched && nextTick(toEnd), { flush: 'post' })

  return {
    scrollTop,
    /** Follows the end again, wherever the person has scrolled to. */
    goToEnd: () => (atEnd = true),
    /** Event handlers for the `scroll-view`. */
    listeners: {
      scroll({ detail }: { detail: { scrollTop: number, scrollHeight: number, deltaY: number } }) {
        const isNear = detail.scrollHeight - detail.scrollTop - height < 60
        atEnd = isNear || (atEnd && detail.deltaY <= 0)
      },
      touchstart: () => (isTouched = true),
      touchend: () => (isTouched = false),
      touchcancel: () => (isTouched = false),
    },
  }
}
