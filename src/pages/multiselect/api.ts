import { gateway } from '@/core/request'
import { recordsOf } from '@/utils/records'

interface Label { name: string }
interface LabelSet {
  path: string
  /** True: the server sends the set as a page of a list. */
  paged?: boolean
  /** The form's field for the chosen names. */
  field: string
  /** Offered before all others. */
  first?: string
}

/** The sets of labels that describe goods, by type code. */
export const labelSets: Record<string, LabelSet> = {
  1000: { path: '/member/phTxLabel/getTxLabel', paged: true, field: 'cltx' },
  924: { path: '/member/phYtLabel/getYtLabel', paged: true, field: 'cply' },
  smlzt: { path: '/core/tradeProduct/selectProductAll', field: 'zt', first: '无载体' },
  sysl: { path: '/member/masterbatch/getMasterbatchApplicablePlastic', field: 'sysl' },
  color: { path: '/member/xhColor/getList', field: 'color' },
}

export async function getLabels({ path, paged }: LabelSet, type?: string) {
  const reply = paged ? await gateway.post(path, { currentPage: 1, size: 100 }) : await gateway.get(path, { type })
  return recordsOf<Label>(reply).filter(({ name }) => name).map(({ name }) => ({ name: String(name) }))
}
