import { onPageScroll } from '@dcloudio/uni-app'
import { onBeforeUnmount, ref } from 'vue'

/** What floats would lie over what is read: it comes with a scroll upwards, and goes with a rest. It stays at the page's top. */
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
