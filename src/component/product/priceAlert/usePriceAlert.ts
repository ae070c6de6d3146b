import { computed, reactive, ref } from 'vue'
import { showInfo } from '@/utils/dialog'
import { useLoad } from '@/utils/useLoad'
import { checkPrice, type QuotedPrice } from './api'

const gradeOf = ({ tradeNameId, manufacturerId, modelId, cityId, ifFupai }: QuotedPrice) => [tradeNameId, manufacturerId, modelId, cityId, ifFupai].join()

const hasGrade = ({ tradeNameId, manufacturerId, modelId }: QuotedPrice) => [tradeNameId, manufacturerId, modelId].every(id => Number(id) > 0)

/** Asks the service what it thinks of a quoted price. `PriceAlert` shows the advice and takes the member's answer. */
export function usePriceAlert() {
  const asked = ref<QuotedPrice>()
  const answer = useLoad(() => checkPrice(asked.value!), showInfo)
  /** How far the price strays; empty where it doesn't. */
  const tip = computed(() => asked.value && Number(answer.data?.status) ? answer.data!.priceDiffDesc : '')
  return reactive({ answer, tip, adviceOpen: false, feedbackOpen: false, check, forget })

  /** The newest check counts. What was said of another grade is gone at once. */
  function check(quote: QuotedPrice) {
    if (!hasGrade(quote)) return forget()
    if (!asked.value || gradeOf(asked.value) !== gradeOf(quote)) forget()
    asked.value = { ...quote }
    return answer.load()
  }

  /** What is still to come of the last check counts no more. */
  function forget() {
    asked.value = answer.data = undefined
  }
}
export type PriceAlert = ReturnType<typeof usePriceAlert>
