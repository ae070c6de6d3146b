import { onScopeDispose } from 'vue'
import { goBack } from '@/core/route'

/** Goes back once the person has read what was told, unless he has left by himself. */
export function useGoBackSoon() {
  let timer: ReturnType<typeof setTimeout>
  onScopeDispose(() => clearTimeout(timer))
  return (wait: number) => {
    timer = setTimeout(goBack, wait)
  }
}
