import { computed, reactive } from 'vue'
import { useSeries } from '@/component/chart/useSeries'
import { silent } from '@/utils/useLoad'
import { type CustomsChoice, getCustomsNames, type Named } from '../api/customs'

type Choice = CustomsChoice & { range: number }

const isGone = (names: readonly Named[], chosen: number) => chosen !== 0 && !names.some(({ id }) => id === chosen)

/** The varieties and countries to choose from. If new ones can't be loaded, the earlier ones stay. */
export function useNames(choice: Choice, choose: (change: Partial<CustomsChoice>) => void) {
  const asked = reactive({ ...choice })
  const names = useSeries({ choice: asked, send: getCustomsNames, guestCodes: [], gateCodes: [], tell: silent })
  const varieties = computed(() => names.data?.varieties ?? [])
  const partners = computed(() => names.data?.partners ?? [])

  async function load(force: boolean) {
    Object.assign(asked, choice)
    await names.fetch(force)
    if (names.loading || names.error) return
    // A choice that has no figures in this period becomes "all".
    if (isGone(varieties.value, choice.tradeNameId)) choose({ tradeNameId: 0 })
    else if (isGone(partners.value, choice.tradingPartnerCode)) choose({ tradingPartnerCode: 0 })
  }
  return { varieties, partners, load }
}
