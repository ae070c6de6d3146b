import { onPageScroll } from '@dcloudio/uni-app'
import { onBeforeUnmount, ref } from 'vue'

/** Whether a floating button shows: at the page's top, and for a while after a scroll upwards. Else it would cover what is read. */
export function useMakesWay() {
  const shown = ref(true)
  let place = 0
  let resting: ReturnType<typeof setTimeout> | undefined
  onPageScroll(({ scrollTop }) => {
    if (scrollTop === place) return
    const atTop = scrollTop < 20
    shown.value = atTop || scrollTop < place
    place = scrollTop
    clearTimeout(resting)
    resting = setTimeout(() => (shown.value = atTop), 2500)
  })
  onBeforeUnmount(() => clearTimeout(resting))
  return shown
}
