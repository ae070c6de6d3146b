import { goBack } from '@/core/route'
import { useIsHere } from './useIsHere'

/** Gives a function that goes back after `wait` ms, time to read a message; not if the person has already left the page. */
export function useGoBackSoon() {
  const isHere = useIsHere()
  return (wait: number) => setTimeout(() => isHere() && goBack(), wait)
}
