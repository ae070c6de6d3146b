import { onLoad, onPullDownRefresh } from '@dcloudio/uni-app'
import { reactive, ref } from 'vue'
import { movedOn, type Period, periodOf, type PeriodSet, periodSets } from '@/component/chart/periods'
import { type Once, type Series, useSeries } from '@/component/chart/useSeries'
import type PermissionPopup from '@/component/member/permissionPopup/permissionPopup.vue'
import { usePage } from '@/core/page'
import { onNewDay } from '@/utils/onNewDay'

interface Options<T, C extends object> {
  periods?: PeriodSet
  /** The index of the period shown first. */
  range?: number
  /** More choices on which the figures depend. */
  chosen?: C
  /** Reads the choice from the page's address. */
  fromQuery?: (query: Record<string, string>) => Partial<C>
  send: (choice: Period & C, once: Once) => Promise<T>
  guestCodes?: number[]
  /** The reply codes that ask for a membership. `card` gives the arguments of the popup's `show`, which offers it. */
  gateCodes?: number[]
  card?: 3 | 4 | ((code: number, asked: Period & C) => [card: 3 | 4, withHistory: boolean])
  /** How many replies are kept, so that going back to an earlier choice needs no request. */
  keep?: number
  /** Shows a failure; without it a toast does. */
  tell?: (failure: unknown, shown?: T) => void
  /** Other parts of the page that load with it. */
  beside?: { fetch: (force: boolean) => unknown }[]
}

/** The state of a page with figures over a period: the choice, the data, and the offer of a login or a membership. */
export function useIndicator<T, C extends object = object>({
  periods = periodSets.daily,
  range = 0,
  chosen = {} as C,
  fromQuery = () => ({}),
  send,
  guestCodes,
  gateCodes = [],
  card = 4,
  keep,
  tell,
  beside = [],
}: Options<T, C>) {
  const choice = reactive({ range, ...periodOf(range, periods), ...chosen }) as Period & C
  const popup = ref<InstanceType<typeof PermissionPopup>>()
  function openPermission(code: number, asked: Period & C) {
    const [wanted, withHistory] = typeof card === 'function' ? card(code, asked) : [card]
    popup.value?.show(wanted, withHistory)
  }
  const series: Series<T> = useSeries<T, Period & C>({ choice, send, load: loadAll, keep, guestCodes, gateCodes, openPermission, tell })
  usePage({}, { reload: series.onPermReload })
  onPullDownRefresh(() => loadAll())
  // A new day moves the period on and reloads the page, but not for a visitor who was already asked to log in.
  onNewDay((before) => {
    Object.assign(choice, movedOn(choice, periods, before))
    if (!series.loginData) loadAll()
  })

  function loadAll(force = true) {
    for (const part of beside) part.fetch(force)
    return series.fetch(force)
  }

  /** Chooses another period, product or the like, and loads its figures. */
  function choose(change: Partial<Period & C>) {
    Object.assign(choice, change)
    return series.fetch()
  }

  onLoad((query) => {
    Object.assign(choice, fromQuery((query ?? {}) as Record<string, string>))
    loadAll(false)
  })
  return { choice, choose, series, popup }
}
