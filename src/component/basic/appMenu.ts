import { fileHost } from '@/core/endpointBases'
import { isLeaving } from '@/core/route'
import { showInfo } from '@/utils/dialog'

/** An entry of a menu that comes from the server: a function of the app, or a group of them. */
export interface MenuNode {
  id?: number | string | null
  /** 2: a function; any other is only a group. */
  type?: number | string | null
  name?: string | null
  pic?: string | null
  pageUrl?: string | null
  url?: string | null
  children?: (MenuNode | null)[] | null
}

/** The address of a menu entry's picture, which the server gives as an address or as a stored key; empty for none. */
export function menuPicUrl(pic?: string | null) {
  const given = (pic ?? '').trim()
  if (!given || given === 'null') return ''
  return /^(https?:|data:|\/)/i.test(given) ? given : fileHost + given
}

/** Opens what a menu entry leads to: a page of the app, or one of its tabs. */
export function openMenuPath(path?: string | null) {
  const given = (path ?? '').trim()
  if (!given) return showInfo('功能即将开放')
  if (/^https?:/i.test(given)) return showInfo('暂不支持打开该链接')
  const url = given.replace(/^\/?/, '/')
  if (isLeaving(url)) return
  uni.navigateTo({
    url,
    fail: () => uni.switchTab({ url: url.split('?')[0]!, fail: () => showInfo('页面打开失败') }),
  })
}
