import type { PageVm } from '@/core/route'
import { showInfo } from './dialog'

// All general helpers, for whoever wants them under one name. A page takes each from its own file and so loads no more than it uses.
export { buryPoint, statistics } from '@/core/usage'
export { callNumber as phoneCall } from '@/platform/phone'
export { getCardData } from './cardData'
export { formatTime, fromYesterday as getnowDate, getDate, getNowDate, getTimeDifference, monthLessTime } from './dates'
export { format } from './numberFormat'
export { getPinyinFirstLetter, groupByFirstLetter } from './pinyin'
export { showInfo }

export function copyInfo(text: string) {
  uni.setClipboardData({ data: text, showToast: false, success: () => uni.showToast({ title: '复制成功！' }) })
}

/** Puts a list page back to its start. */
export function isInit(page: PageVm) {
  page.setData({ pageNum: 1, orderList: [], searchLoading: true, searchLoadingComplete: false, showNoData: false })
}
