import { computed, ref, watch } from 'vue'
import { Failure } from '@/core/failure'
import { loadOnShow } from '@/core/page'
import { alert, confirm } from '@/utils/dialog'
import { silent, useLoad } from '@/utils/useLoad'
import { changedElsewhere } from '../form/storedFields'
import { type Form, useForm } from '../form/useForm'
import { getPorts, getPriceExchange, getQuoteLists, getStationQuote, saveStationQuote } from './api'
import { checks } from './quoteFields'
import { blankQuote, firstChoices, following, formOf, quoteOf, type StationForm } from './stationQuote'
import { type Station, type StationKind, stationKinds, yuanHint } from './stations'

const stations = {
  international: { title: undefined, question: '发盘信息确认', view: '国际站报价发布页' },
  vietnam: { title: '越南港口到岸价发布', question: '发布信息确认', view: '越南站报价发布页' },
}
const kindOf = (type?: string) => (type && type in stationKinds ? Number(type) : 0) as StationKind

/** The form with which a supplier publishes or changes a quote on a station. `QuoteForm` draws it. */
export function useQuoteForm(station: Station) {
  const { title, question, view } = stations[station]
  const words = (button: string, busy: string) => ({
    title,
    button,
    busy,
    get question(): [string, string] {
      return [question, `请确认要发布${stationKinds[fields.kind].fullName}？`]
    },
  })

  const form: Form<StationForm> = useForm<StationForm>({
    blank: () => blankQuote(station),
    words: { add: words('发布', '正在发布...'), edit: words('保存', '正在保存...') },
    view: { name: view, title: '岚禾通网' },
    edits: ({ howDo }) => howDo === '1',
    async prepare(fields, { type }) {
      const kind = kindOf(type)
      Object.assign(fields, blankQuote(station, kind), firstChoices(await getQuoteLists(kind)))
    },
    async read({ id = '' }, fields) {
      const quote = await getStationQuote(station, fields.kind, id)
      // The international station gives only the port's id: its list has the name.
      const ports = quote.portId && !quote.portName ? await getPorts(station).catch(() => []) : []
      const portName = quote.portName ?? ports.find(port => String(port.id) === String(quote.portId))?.portName
      agreed.value = true
      return { ...formOf({ ...quote, portName }, fields), id }
    },
    checks: checks[station],
    async save(fields) {
      const stored = await saveStationQuote(station, fields.kind, quoteOf(station, fields))
      if (!stored) throw new Failure(fields.id ? '保存失败' : '发布失败')
    },
    changed: changedElsewhere,
    async next(_, edits) {
      if (edits) await confirm('保存成功', '您的信息已经保存成功！')
      else if (await confirm('发布成功', '您的信息已经发布成功,是否需要继续发布！')) return following(station, form.fields)
    },
    tell: text => alert('提示', text, '知道了'),
  })
  const { fields } = form

  // A change of the producer clears the model. A change of the trade name clears neither.
  watch(() => fields.zz_name, (name, before) => {
    if (name && before) Object.assign(fields, { xh_id: '-1', xh_name: '' })
  })

  const rate = useLoad(getPriceExchange, silent)
  loadOnShow(rate.load)
  const inYuan = computed(() => yuanHint(fields.priceInput, rate.data?.priceAmerica))

  const agreed = ref(station === 'international')
  /** True: asks for the consent, because the supplier publishes without having agreed. */
  const asksConsent = ref(false)
  function publish() {
    if (!form.check()) return
    if (agreed.value) form.submit()
    else asksConsent.value = true
  }
  function agree() {
    agreed.value = true
    form.submit()
  }
  return { station, form, inYuan, agreed, asksConsent, publish, agree }
}
