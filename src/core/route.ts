import { nextTick } from 'vue'
import { goBackInBrowser, hasPageBefore } from '@/platform/browserMoves'
import { queryValue, splitAddress } from '@/platform/query'
import { isRegistered, isTab } from '@/platform/registry'
import { keepParams, keptParams } from '@/platform/tabStore'
import { userId } from './session'

export type Query = Record<string, string | number | boolean | null | undefined>
export interface PageVm { setData: (fields: Record<string, unknown>, done?: () => void) => void }

/** Builds the address of a page. It encodes the values; the page reads them as they are given here. */
export function address(route: string, query: Query = {}) {
  const given = Object.entries(query).filter(([, value]) => value != null)
  const text = given.map(([name, value]) => `${name}=${queryValue(value!)}`).join('&')
  return `/${route.replace(/^\//, '')}${text && `?${text}`}`
}

const fail = () => {}

/** False, after a message, when this version of the app doesn't have the page. */
function isThere(route: string) {
  if (isRegistered(route)) return true
  uni.showToast({ title: '功能即将开放', icon: 'none' })
  return false
}

let left = { page: undefined as object | undefined, to: '', at: 0 }

/**
 * Call before leaving a page, with the address that opens, if any. True if it was called for the same page just before: two quick taps
 * must not open two pages, nor go back twice. A slow phone still shows the old page a while after the new one is there: a tap there
 * must not open the same address again.
 */
export function isLeaving(to = '') {
  const page = getCurrentPages().at(-1)
  const since = Date.now() - left.at
  const isOpen = to !== '' && to === left.to && splitAddress(to)[0] === `/${page?.route}`
  if (page && (page === left.page ? since < 500 : isOpen && since < 1500)) return true
  left = { page, to, at: Date.now() }
  return false
}

/** Fields from `handBack` for a page that the browser must build first: it has reloaded the app on the page above. */
let handed: Record<string, unknown> | undefined

/** Called whenever a page is shown: the page may be left again at once, and receives the fields that wait in `handed`. */
export function arrive() {
  left.page = undefined
  const fields = handed
  handed = undefined
  // Pages react to such fields in `onShow`: it runs once more when the page is built and the fields are in it.
  if (fields) {
    nextTick(() => {
      writeBelow(fields, 0)
      showAgain(pageBelow(0))
    })
  }
}

/** True while a page with `params` is opening. */
let isSending = false

/** Opens a page, or switches to it when it is a tab. The page receives `params` through `onParams`. */
export function openPage(route: string, query: Query = {}, params?: object) {
  if (!isThere(route) || isLeaving(address(route, query))) return
  isSending = Boolean(params)
  if (params) keepParams(route, userId(), params)
  if (isTab(route)) uni.switchTab({ url: address(route), fail })
  else uni.navigateTo({ url: address(route, query), fail, success: opened => params && opened.eventChannel.emit('params', params) })
}

interface OpenedPage { getOpenerEventChannel?: () => { once: (name: string, take: (params: any) => void) => void } | undefined }

/**
 * Gives `take` the `params` that `openPage` has sent to this page, or the kept copy after a reload in the browser.
 * False when there are none, for instance when the address was opened in another browser tab.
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

/** Runs the `onShow` hooks of a page. */
export const showAgain = (page?: object) => (page as { $?: { onShow?: (() => void)[] | null } } | undefined)?.$?.onShow?.forEach(run => run())

/** Reloads a page because its data has changed: at once if it is on top, otherwise when it is shown again. */
export function loadAnew(page?: PageVm) {
  page?.setData({ reload: true })
  if (page && page === getCurrentPages().at(-1)?.$vm) showAgain(page)
}

/** Calls a function that the page below exposes (`defineExpose`); does nothing when the page doesn't. */
export function callBelow(name: string, ...given: unknown[]) {
  const { exposed } = (pageBelow() as { $?: { exposed?: Record<string, (...given: unknown[]) => unknown> | null } } | undefined)?.$ ?? {}
  exposed?.[name]?.(...given)
}

/** Goes back, or to the home page if there is no page below. After a reload the browser's own history still has the page before. */
export function goBack(delta = 1) {
  if (!isLeaving()) leave(delta)
}

function leave(delta: number) {
  if (getCurrentPages().length > 1) uni.navigateBack({ delta })
  // Only one step: the browser doesn't tell which pages come before that one. It might be the form of an order already placed.
  else if (delta > 1 || !goBackInBrowser()) uni.switchTab({ url: '/pages/index/index' })
}

/** Writes fields into the page `depth` levels below and goes back to it. */
export function handBack(fields: Record<string, unknown>, depth = 1) {
  if (isLeaving()) return
  if (depth === 1 && !pageBelow() && hasPageBefore()) handed = fields
  else writeBelow(fields, depth)
  leave(depth)
}
