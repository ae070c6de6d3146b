import { onLoad } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { changedElsewhere } from '@/component/form/storedFields'
import type { RowForm } from '@/component/list/rowForm'
import { useMessage } from '@/component/list/useMessage'
import { useOwnerListings } from '@/component/list/useOwnerListings'
import { fetchMemberInfo } from '@/component/member/memberInfo'
import { typedFigures } from '@/component/product/figureEdits'
import { Failure } from '@/core/failure'
import { keepOnPhone } from '@/core/keepOnPhone'
import { loadOnShow, type PageOptions, usePage } from '@/core/page'
import { openPage } from '@/core/route'
import { serverSetting } from '@/core/serverSetting'
import { showInfo } from '@/utils/dialog'
import type { Task } from '@/utils/useTask'
import { changeQuotes, deleteQuotes, getListedQuotes, type ListedQuote, type QuoteFilter, withdrawQuotes } from './api'
import { allKinds, editOf, kindsFor, orElse, type QuoteFigure, quoteOffices, titleOf } from './quoteOffices'
import { type Station, type StationKind, stationKinds, validityChoices } from './stations'

/** A supplier's own quotes on a station. `QuoteList` draws them. */
export function useQuoteList(station: Station, view?: PageOptions['view']) {
  const office = quoteOffices[station]
  const message = useMessage(3000)
  const tell = station === 'vietnam' ? message.tell : showInfo
  const quotes = useOwnerListings({
    menus: () => office.menus,
    fetch: (filter: QuoteFilter, page) => getListedQuotes(station, filter, page),
    size: office.fullPage,
    tell,
  })
  const { list } = quotes
  usePage({}, { reload: list.reload, view })
  onLoad(list.reload)

  const kinds = ref(allKinds)
  const days = ref(validityChoices(false))
  loadOnShow(() => {
    fetchMemberInfo().then(member => (kinds.value = kindsFor(station, member ?? {})), () => {})
    serverSetting('app_activity').then((activity) => {
      days.value = validityChoices(activity)
      // The quote forms read it there, to offer the same validities.
      keepOnPhone('is_verify', activity)
    }, () => {})
  })

  const openForm = (type: ListedQuote['priceType'], id?: ListedQuote['id']) =>
    openPage(office.form, { type, id, howDo: id ? 1 : 0, ...station === 'vietnam' && { kind: 1 } })
  async function publish() {
    const { tapIndex } = await uni.showActionSheet({ itemList: kinds.value.map(kind => stationKinds[kind].name) }).catch(() => ({ tapIndex: -1 }))
    const kind: StationKind | undefined = kinds.value[tapIndex]
    if (kind !== undefined) openForm(kind)
  }

  const editing = ref<RowForm>()
  function edit(quote: ListedQuote, figure: QuoteFigure) {
    if (quotes.selection.managing) return
    const { changes, ...form } = editOf(station, figure, quote)
    editing.value = {
      ...form,
      title: titleOf(station, quote),
      fields: typedFigures(quote, office.containers),
      save: typed => change(quote, changes(typed) as Partial<ListedQuote>, '已更新', '修改失败'),
    }
  }
  const change = (quote: ListedQuote, changes: Partial<ListedQuote>, done: string, failed: string) => quotes.act({
    async send() {
      // Each kind of material has its own ids.
      const now = (await quotes.current([quote])).find(({ priceType }) => priceType === quote.priceType)
      if (!now) throw new Failure(changedElsewhere)
      return changeQuotes(station, [{ ...now, ...changes }])
    },
    done: orElse(done),
    failed,
    next() {
      editing.value = undefined
      list.reload()
    },
  })
  function setDays(quote: ListedQuote, periodOfValidity: number) {
    if (periodOfValidity !== Number(quote.periodOfValidity)) change(quote, { periodOfValidity }, '有效期已更新', '更新失败')
  }
  const setAllDays = (periodOfValidity: number) => quotes.act({
    ask: office.renewal?.(periodOfValidity),
    send: async () => changeQuotes(station, (await quotes.current(list.orderList)).map(quote => ({ ...quote, periodOfValidity }))),
    done: orElse('更新成功'),
    failed: '更新失败',
    next: list.reload,
  })

  const batch = (action: string, send: typeof withdrawQuotes, own?: Partial<Task<unknown>>) => quotes.batch(office.nothingChosen(action), rows => ({
    ask: office.question(action, rows.length),
    send: () => send(station, rows),
    done: `${action}成功！`,
    failed: `${action}失败`,
    ...own,
  }))
  const withdraw = () => batch('撤盘', withdrawQuotes, office.withdrawal)
  const remove = () => batch('删除', deleteQuotes, office.deletion)

  /** True when the list can contain raw materials: only they have a validity. */
  const hasMaterials = computed(() => ['', '0'].includes(String(quotes.choices().priceType)))
  return reactive({
    station,
    office,
    quotes,
    message,
    tell,
    kinds,
    days,
    editing,
    hasMaterials,
    publish,
    openForm,
    edit,
    setDays,
    setAllDays,
    withdraw,
    remove,
  })
}
export type QuoteList = ReturnType<typeof useQuoteList>
