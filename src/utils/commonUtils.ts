import type { PageVm } from '@/core/route'
import { thousands } from '@/core/thousands'
import { showInfo } from './dialog'

// All general helpers, for whoever wants them under one name. A page takes each from its own file and so loads no more than it uses.
export { buryPoint, statistics } from '@/core/usage'
export { callNumber as phoneCall } from '@/platform/phone'
export { getCardData } from './cardData'
export { formatTime, getDate, getNowDate, getnowDate, getTimeDifference, monthLessTime } from './dates'
export { getPinyinFirstLetter, groupByFirstLetter } from './pinyin'
export { showInfo }

/** A number as it was sent, with a comma between groups of three digits; no text for nothing and 0. `fmtInt` rounds, `fmtNum` keeps two decimals. */
export function format(value?: number | string | null) {
  if (!value || Number.isNaN(Number(value))) return ''
  const [whole = '', ...decimals] = String(value).split('.')
  return [thousands(whole), ...decimals].join('.')
}

export function copyInfo(text: string) {
  uni.setClipboardData({ data: text, showToast: false, success: () => uni.showToast({ title: '复制成功！' }) })
}

/** Puts a list page back to its start. */
export function isInit(page: PageVm) {
  page.setData({ pageNum: 1, orderList: [], searchLoading: true, searchLoadingComplete: false, showNoData: false })
}
