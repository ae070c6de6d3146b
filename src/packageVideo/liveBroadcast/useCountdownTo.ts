import { onScopeDispose, ref, watch } from 'vue'
import { timeUntil } from '../broadcast/schedule'

const none = ['00', '00', '00']

/** The days, hours and minutes until `start`, as long as it lies ahead. */
export function useCountdownTo(start: () => string | undefined) {
  const left = ref(none)
  let timer: ReturnType<typeof setInterval>
  function tick() {
    const time = timeUntil(start() ?? '')
    left.value = time ?? none
    if (!time) clearInterval(timer)
  }
  watch(start, () => {
    clearInterval(timer)
    timer = setInterval(tick, 1000)
    tick()
  })
  onScopeDispose(() => clearInterval(timer))
  return left
}
