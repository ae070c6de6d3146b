import { computed, reactive, ref, toRef } from 'vue'
import { orNone } from '@/core/failure'
import { loadOnShow } from '@/core/page'
import { openPage } from '@/core/route'
import { worded } from '@/core/worded'
import { confirm, showInfo } from '@/utils/dialog'
import { recordsOf } from '@/utils/records'
import { useLoad } from '@/utils/useLoad'
import { getDefaultInvoices, getInvoice, type InvoiceInfo } from './invoiceBook'

/** Where an invoice's details come from: the member's book, or a picture of them. */
export const invoiceSources = ['编辑开票信息', '上传开票资料'] as const

/** What differs between goods and memberships. `declined`: an order's value for "no invoice"; `book`: the `type` of the page with the details. */
const uses = {
  goods: { question: '开具发票', label: '选择票据', none: '新增开票信息', declined: 2, book: 2, shown: ({ title }: InvoiceInfo) => title },
  membership: {
    question: '是否需要发票',
    label: '票据信息',
    none: '选择开票信息',
    declined: 0,
    book: 1,
    shown: ({ type, title }: InvoiceInfo) => worded`${Number(type) === 1 ? '增值税发票' : '普通发票'} (${title})`,
    missing: ['请选择开票信息', '请上传开票信息'],
  },
} as const

/** The fields that other pages write: the chosen details and the uploaded picture. Put them into the order page's `usePage`. */
export const invoiceFields = () => ({ kpId: '' as number | string, fileUrl: '' })

/**
 * Lets a buyer choose whether he wants an invoice, and with which details. It starts with his default ones, which load
 * whenever the page is shown. `InvoiceChoice` draws it.
 */
export function useInvoiceChoice(page: ReturnType<typeof invoiceFields>, use: keyof typeof uses) {
  const { shown, declined, book, ...words } = uses[use]
  const wanted = ref(true)
  const source = ref(0)
  /** The details from the book; null if there are none, undefined until they have loaded. */
  const found = useLoad(async () => (page.kpId ? await orNone(getInvoice(page.kpId)) : recordsOf<InvoiceInfo>(await getDefaultInvoices())[0]) ?? null, showInfo)
  loadOnShow(found.load)

  const isThere = () => Boolean(source.value === 0 ? found.data : page.fileUrl)

  function open() {
    if (source.value === 0) openPage('packagebilluser/addBill/addBill', { type: book })
    else openPage('packageUser/picupload/picupload', { flag: 6 })
  }

  return reactive({
    words,
    wanted,
    /** A position in `invoiceSources`. */
    source,
    /** The details from the book, if there are any. */
    invoice: computed(() => found.data ?? undefined),
    /** The picture, if there is one. */
    fileUrl: toRef(page, 'fileUrl'),
    /** The order's value for whether an invoice is wanted. */
    needInvoice: computed(() => wanted.value ? 1 : declined),
    text: computed(() => !isThere() ? '' : source.value === 0 ? shown(found.data!) : '已上传开票资料'),
    /** Shows while `text` is empty. */
    placeholder: computed(() => source.value === 0 && found.data === undefined ? '请选择' : words.none),
    choose(at: number) {
      source.value = at
      open()
    },
    /** True when the order has all that its invoice needs; else says what is missing. */
    async check() {
      if (!wanted.value) return true
      if (source.value === 0) await found.settled()
      if (isThere()) return true
      if ('missing' in words) showInfo(words.missing[source.value]!)
      else if (await confirm('提示', '您还没有填写发票信息；如需发票，请先填写发信息。', { ok: '填写' })) open()
      return false
    },
  })
}
export type InvoiceChoice = ReturnType<typeof useInvoiceChoice>
