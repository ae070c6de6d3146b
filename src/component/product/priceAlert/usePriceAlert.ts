import { computed, reactive, ref } from 'vue'
import { showInfo } from '@/utils/dialog'
import { useLoad } from '@/utils/useLoad'
import { checkPrice, type QuotedPrice } from './api'

const gradeOf = ({ tradeNameId, manufacturerId, modelId, cityId, ifFupai }: QuotedPrice) => [tradeNameId, manufacturerId, modelId, cityId, ifFupai].join()

const hasGrade = ({ tradeNameId, manufacturerId, modelId }: QuotedPrice) => [tradeNameId, manufacturerId, modelId].every(id => Number(id) > 0)

/** Lets the service compare a quoted price with its reference price. `PriceAlert` shows the advice and a form for feedback. */
export function usePriceAlert() {
  const asked = ref<QuotedPrice>()
  const answer = useLoad(() => checkPrice(asked.value!), showInfo)
  /** The text about the difference; empty if the price is in the usual range. */
  const tip = computed(() => asked.value && Number(answer.data?.status) ? answer.data!.priceDiffDesc : '')
  return reactive({ answer, tip, adviceOpen: false, feedbackOpen: false, check, forget })

  /** Checks the price of a quote. Only the newest check counts; the advice for another grade disappears at once. */
  function check(quote: QuotedPrice) {
    if (!hasGrade(quote)) return forget()
    if (!asked.value || gradeOf(asked.value) !== gradeOf(quote)) forget()
    asked.value = { ...quote }
    return answer.load()
  }

  /** Removes the advice, also that of a check which is still running. */
  function forget() {
    asked.value = answer.data = undefined
  }
}
export type PriceAlert = ReturnType<typeof usePriceAlert>
