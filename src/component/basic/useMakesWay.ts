import { onPageScroll } from '@dcloudio/uni-app'
import { onBeforeUnmount, ref } from 'vue'

/** True while a floating button may show: at the page's top, and for a while after scrolling up. At other times it would cover the text. */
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
