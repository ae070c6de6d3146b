import { nextTick } from 'vue'
import { goBackInBrowser, hasPageBefore } from '@/platform/browserMoves'
import { queryValue } from '@/platform/query'
import { isRegistered, isTab } from '@/platform/registry'
import { keepParams, keptParams } from '@/platform/tabStore'
import { userId } from './session'

export type Query = Record<string, string | number | boolean | null | undefined>
export interface PageVm { setData: (fields: Record<string, unknown>, done?: () => void) => void }

/** The address of a page; every value arrives there as it is written here. */
export function address(route: string, query: Query = {}) {
  const given = Object.entries(query).filter(([, value]) => value != null)
  const text = given.map(([name, value]) => `${name}=${queryValue(value!)}`).join('&')
  return `/${route.replace(/^\//, '')}${text && `?${text}`}`
}

const fail = () => {}

/** False for a page that this version of the app doesn't have; the person is told so. */
function isThere(route: string) {
  if (isRegistered(route)) return true
  uni.showToast({ title: '功能即将开放', icon: 'none' })
  return false
}

let left = { page: undefined as object | undefined, at: 0 }

/** True where the page on top is being left already: two quick taps must not open two pages, nor go back two. */
export function isLeaving() {
  const page = getCurrentPages().at(-1)
  if (page && page === left.page && Date.now() - left.at < 500) return true
  left = { page, at: Date.now() }
  return false
}

/** Fields for a page that a browser still has to build, since it has loaded the app anew above it. */
let handed: Record<string, unknown> | undefined

/** A page that is shown again may be left again at once. */
export function arrive() {
  left.page = undefined
  const fields = handed
  handed = undefined
  // The page takes them as it always does: when it stands and is shown.
  if (fields) {
    nextTick(() => {
      writeBelow(fields, 0)
      showAgain(pageBelow(0))
    })
  }
}

/** True while a page opens that gets `params`. */
let isSending = false

/** Opens a page on top, or switches to it when it is a tab. `params` reach it as a message, once it is open. */
export function openPage(route: string, query: Query = {}, params?: object) {
  if (!isThere(route) || isLeaving()) return
  isSending = Boolean(params)
  if (params) keepParams(route, userId(), params)
  if (isTab(route)) uni.switchTab({ url: address(route), fail })
  else uni.navigateTo({ url: address(route, query), fail, success: opened => params && opened.eventChannel.emit('params', params) })
}

interface OpenedPage { getOpenerEventChannel?: () => { once: (name: string, take: (params: any) => void) => void } | undefined }

/**
 * Takes what `openPage` has sent to this page beside its query. A browser that has loaded the page anew has kept it.
 * False where nothing can come, as in another tab.
 */
export function onParams<T extends object>(page: object, take: (params: T) => void) {
  if (isSending) {
    (page as OpenedPage).getOpenerEventChannel?.()?.once('params', take)
    isSending = false
    return true
  }
  const kept = keptParams(userId()) as T | undefined
  if (kept) take(kept)
  return Boolean(kept)
}

export function replacePage(route: string, query: Query = {}) {
  if (isThere(route)) uni.redirectTo({ url: address(route, query), fail })
}

/** The page `depth` levels below the one on top. */
export const pageBelow = (depth = 1) => getCurrentPages().at(-1 - depth)?.$vm as PageVm | undefined

/** Writes fields into the page `depth` levels below. */
export function writeBelow(fields: Record<string, unknown>, depth = 1) {
  pageBelow(depth)?.setData(fields)
}

/** Runs what a page does when it is shown. */
export const showAgain = (page?: object) => (page as { $?: { onShow?: (() => void)[] | null } } | undefined)?.$?.onShow?.forEach(run => run())

/** Something has changed what a page shows: it loads anew, when it is shown or at once. */
export function loadAnew(page?: PageVm) {
  page?.setData({ reload: true })
  if (page && page === getCurrentPages().at(-1)?.$vm) showAgain(page)
}

/** Calls what the page below offers by `defineExpose`; a page that doesn't offer it is left alone. */
export function callBelow(name: string, ...given: unknown[]) {
  const { exposed } = (pageBelow() as { $?: { exposed?: Record<string, (...given: unknown[]) => unknown> | null } } | undefined)?.$ ?? {}
  exposed?.[name]?.(...given)
}

/** Goes back; where nothing lies below, home. A browser that has loaded the app anew still knows the page before. */
export function goBack(delta = 1) {
  if (!isLeaving()) leave(delta)
}

function leave(delta: number) {
  if (getCurrentPages().length > 1) uni.navigateBack({ delta })
  // The browser doesn't say which pages lie further below: one of them may be the form of an order that is placed.
  else if (delta > 1 || !goBackInBrowser()) uni.switchTab({ url: '/pages/index/index' })
}

/** Writes fields into the page `depth` levels below and goes back to it. */
export function handBack(fields: Record<string, unknown>, depth = 1) {
  if (isLeaving()) return
  if (depth === 1 && !pageBelow() && hasPageBefore()) handed = fields
  else writeBelow(fields, depth)
  leave(depth)
}
