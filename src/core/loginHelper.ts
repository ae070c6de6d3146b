import { isIos } from '@/platform/device'
import { decoded, splitAddress } from '@/platform/query'
import { isRegistered, isTab } from '@/platform/registry'
import * as oneClick from './oneClick'
import { fieldsOf } from './page'
import { pageBelow, type PageVm, showAgain } from './route'
import { applyLoginResult, isLoggedIn, offerLoginBy } from './session'

export { canLaunchAuth, hasSimCard, init, quit, start } from './oneClick'
export { applyLoginResult, requireLogin } from './session'

type Navigation = 'navigateTo' | 'redirectTo' | 'reLaunch' | 'switchTab'

/** What to do once the member has logged in. */
interface ResumeAction { resume?: () => void, type: Navigation, url: string, opts?: Record<string, unknown>, at: number }

interface LoginOptions extends oneClick.OneClickOptions {
  resume?: () => void
  url?: string
  type?: Navigation
  opts?: Record<string, unknown> & { url?: string }
  pending?: Partial<ResumeAction>
}

const loginPage = 'packageUser/loginPage/index'
const loginPages = [loginPage, 'pages/login/login', 'pages/logintype/logintype']
export const isLoginPage = (route: string) => loginPages.includes(route.split('?')[0]!.replace(/^\//, ''))
const lifetime = 600_000

let installed = false
let passing = false
let openedAt = 0
let pending: ResumeAction | undefined

const topPage = () => getCurrentPages().at(-1)
const loginPageOnTop = () => Boolean(topPage()?.route?.includes(loginPage))

interface Target { url: string, fail?: () => void }

/** Not `uni[type]`: the web build contains only functions that the source calls by name. */
const navigations: Record<Navigation, (options: Target) => unknown> = {
  navigateTo: options => uni.navigateTo(options),
  redirectTo: options => uni.redirectTo(options),
  reLaunch: options => uni.reLaunch(options),
  switchTab: options => uni.switchTab(options),
}

/** Opens a page without asking `intercept`. */
function pass(type: Navigation, options: Target) {
  const { url } = options
  passing = true
  if (isTab(url)) uni.switchTab({ url: url.split('?')[0]!, fail: () => {} })
  else navigations[type]({ fail: () => {}, ...options })
  passing = false
}

/** From now on every navigation to a login page offers one-click login first, where the phone has it. */
export function install() {
  if (installed) return
  installed = true
  for (const type of ['navigateTo', 'redirectTo', 'reLaunch'] as const) uni.addInterceptor(type, { invoke: intercept })
  if (!isIos() || uni.getStorageSync('has_read_privacy')) setTimeout(prepare)
  else uni.$once('privacyAgreed', prepare)
}
const prepare = () => oneClick.init().catch(() => {})

/** Runs before every navigation; false stops it. */
export function intercept({ url = '' }: { url?: string }) {
  if (passing || !url || loginPageOnTop()) return
  const [route = '', query = ''] = splitAddress(url)
  if (!isLoginPage(route) || /unionid=|loginway=/.test(query)) return
  const redirect = query.match(/(?:^|&)redirect=([^&]*)/)?.[1]
  if (redirect) setPendingAction({ url: decoded(redirect) })
  if (!oneClick.canLaunchAuth()) return
  goLogin()
  return false
}

/** Offers a login. After it, `action` runs if it is a function, or opens if it is a route. */
export function goLogin(action: (() => void) | string | LoginOptions = {}) {
  const options: LoginOptions = typeof action === 'function' ? { resume: action } : typeof action === 'string' ? { url: action } : action
  setPendingAction(options)
  if (loginPageOnTop()) return
  if (!oneClick.canLaunchAuth()) return openLoginPage()
  oneClick.start({
    silent: options.silent !== false,
    onShown: options.onShown,
    onSuccess(result) {
      if (applyLoginResult(result)) {
        uni.showToast({ title: '登录成功', icon: 'none' })
        noticeLogin()
        resumePendingAction()
      }
      options.onSuccess?.(result)
    },
    onNeedBind() {
      openLoginPage('?loginway=oneclick')
      options.onNeedBind?.()
    },
    onFail(text) {
      if (!isLoggedIn()) openLoginPage()
      options.onFail?.(text)
    },
    onCancel() {
      clearPendingAction()
      options.onCancel?.()
    },
    onSwitchLogin() {
      openLoginPage()
      options.onSwitchLogin?.()
    },
  })
}
offerLoginBy(() => goLogin())

/** Opens the login page, once for several requests that fail together. */
export function openLoginPage(query = '') {
  if (Date.now() - openedAt < 1000) return
  openedAt = Date.now()
  pass('navigateTo', { url: `/${loginPage}${query}` })
}

/** Call after a login: tells the app of it and reloads the page on top. */
export function noticeLogin() {
  uni.$emit('loginSuccess')
  const marked = topPage()
  markForReload()
  setTimeout(() => showAgain((topPage() ?? marked)?.$vm), 100)
}

function markForReload(vm = topPage()?.$vm as PageVm | undefined) {
  const fields = fieldsOf(vm)
  vm?.setData({ reload: true, isLogin: true, ...(fields && 'loading' in fields && { loading: true }) })
}

/** Sets what the next login resumes: a function or a route. If neither is given, the earlier one stays. */
export function setPendingAction(action?: (() => void) | LoginOptions) {
  const asked = typeof action === 'function' ? { resume: action } : action
  if (!asked) return
  const taken: Partial<ResumeAction> = !asked.resume && asked.pending ? asked.pending : asked
  const route = taken.url || (taken.opts?.url as string | undefined) || ''
  const asRoot = absolute(route)
  const url = isRegistered(asRoot) && !isLoginPage(asRoot) ? asRoot : ''
  if (taken.resume || url) pending = { resume: taken.resume, type: taken.type ?? 'navigateTo', url, opts: taken.opts, at: Date.now() }
}

/** A route from the folder of the page on top, written from the root. */
function absolute(route: string) {
  const top = topPage()?.route
  if (!route || route.startsWith('/') || !top) return route
  const folders = top.split('/').filter(Boolean).slice(0, -1)
  const [path = '', query] = splitAddress(route)
  for (const part of path.split('/')) {
    if (part === '..') folders.pop()
    else if (part && part !== '.') folders.push(part)
  }
  return `/${folders.join('/')}${query === undefined ? '' : `?${query}`}`
}

export function clearPendingAction() {
  pending = undefined
}

/** Carries out the pending action; false if there is none or it is older than ten minutes. */
export function resumePendingAction() {
  const action = pending
  pending = undefined
  if (!action || Date.now() - action.at > lifetime || !(action.resume || action.url)) return false
  uni.$emit('loginSuccess')
  if (!loginPageOnTop()) run(action)
  else if (!action.resume) setTimeout(() => pass(action.type === 'navigateTo' ? 'redirectTo' : action.type, { ...action.opts, url: action.url }), 200)
  else if (getCurrentPages().length > 1) {
    // The page below reloads as soon as it is shown.
    markForReload(pageBelow())
    uni.navigateBack({ complete: () => run(action) })
  }
  else run(action)
  return true
}

/** Runs the action when the page on top has loaded, or after two seconds. */
function run(action: ResumeAction) {
  let waits = 25
  const attempt = () => {
    if (fieldsOf(topPage()?.$vm)?.loading === true && waits-- > 0) return setTimeout(attempt, 80)
    if (!action.resume) return pass(action.type, { ...action.opts, url: action.url })
    try {
      action.resume()
    }
    catch { /* Errors in it are the page's own affair: the login has succeeded. */ }
  }
  setTimeout(attempt, 200)
}

/** Runs `action` now for a member, else after his login. */
export const afterLogin = (action: () => void) => isLoggedIn() ? action() : goLogin(action)
