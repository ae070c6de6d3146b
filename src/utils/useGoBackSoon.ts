import { goBack } from '@/core/route'
import { useIsHere } from './useIsHere'

/** Goes back once the person has read what was told, unless he has left by himself. */
export function useGoBackSoon() {
  const isHere = useIsHere()
  return (wait: number) => setTimeout(() => isHere() && goBack(), wait)
}
