import type { PageVm } from '@/core/route'
import { showInfo } from './dialog'

// Collects the general helpers under one name. Pages should import each from its own file: they load less then.
export { buryPoint, statistics } from '@/core/usage'
export { callNumber as phoneCall } from '@/platform/phone'
export { getCardData } from './cardData'
// Mind the case: `getNowDate` gives today, `getnowDate` counts from yesterday.
export { formatTime, fromYesterday as getnowDate, getDate, getNowDate, getTimeDifference, monthLessTime } from './dates'
export { format } from './numberFormat'
export { getPinyinFirstLetter, groupByFirstLetter } from './pinyin'
export { showInfo }

export function copyInfo(text: string) {
  uni.setClipboardData({ data: text, showToast: false, success: () => uni.showToast({ title: '复制成功！' }) })
}

/** Resets the fields of a list page, so that it can load its first page. */
export function isInit(page: PageVm) {
  page.setData({ pageNum: 1, orderList: [], searchLoading: true, searchLoadingComplete: false, showNoData: false })
}
