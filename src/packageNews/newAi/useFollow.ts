import { onReady, onResize } from '@dcloudio/uni-app'
import { nextTick, ref, watch, type WatchSource } from 'vue'

/** Keeps a `scroll-view`, the element `selector`, at its end while it grows, unless its reader is further up. `grows` changes with what it holds. */
export function useFollow(selector: string, grows: WatchSource[]) {
  const scrollTop = ref(0)
  let atEnd = true
  let isTouched = false
  let height = 0
  const measure = () => uni.createSelectorQuery().select(selector).boundingClientRect(place => (height = (place as UniApp.NodeInfo)?.height ?? 0)).exec()
  onReady(measure)
  onResize(measure)

  /** Any place beyond the end is the end; a new one each time, or nothing would move. */
  const toEnd = () => (scrollTop.value = scrollTop.value === 1e7 ? 1e7 + 1 : 1e7)
  watch(grows, () => atEnd && !isTouched && nextTick(toEnd), { flush: 'post' })

  return {
    scrollTop,
    /** Takes the reader to the end from wherever he is. */
    goToEnd: () => (atEnd = true),
    /** For the `scroll-view`. */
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
