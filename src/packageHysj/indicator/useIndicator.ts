import { onLoad, onPullDownRefresh } from '@dcloudio/uni-app'
import { reactive, ref } from 'vue'
import { movedOn, type Period, periodOf, type PeriodSet, periodSets } from '@/component/chart/periods'
import { type Once, type Series, useSeries } from '@/component/chart/useSeries'
import type PermissionPopup from '@/component/member/permissionPopup/permissionPopup.vue'
import { usePage } from '@/core/page'
import { onNewDay } from '@/utils/onNewDay'

interface Options<T, C extends object> {
  periods?: PeriodSet
  /** The window shown first. */
  range?: number
  /** What else the figures depend on. */
  chosen?: C
  /** What the page's address says of it. */
  fromQuery?: (query: Record<string, string>) => Partial<C>
  send: (choice: Period & C, once: Once) => Promise<T>
  guestCodes?: number[]
  /** The codes that ask for a membership, and what `show` of the popup is given to offer it. */
  gateCodes?: number[]
  card?: 3 | 4 | ((code: number, asked: Period & C) => [card: 3 | 4, withHistory: boolean])
  /** How many answers are kept for a way back without a request. */
  keep?: number
  /** How a failure is told; a toast where nothing is said. */
  tell?: (failure: unknown, shown?: T) => void
  /** Other parts of the page that load with it. */
  beside?: { fetch: (force: boolean) => unknown }[]
}

/** A page of figures over a period: its choice, its data, and what asks for a login or a membership. */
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
  // The figures of yesterday aren't the newest any more. A visitor who has been asked to log in isn't asked again.
  onNewDay((before) => {
    Object.assign(choice, movedOn(choice, periods, before))
    if (!series.loginData) loadAll()
  })

  function loadAll(force = true) {
    for (const part of beside) part.fetch(force)
    return series.fetch(force)
  }

  /** Another window, product or the like. */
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
