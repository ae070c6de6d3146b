import { onUnload } from '@dcloudio/uni-app'
import { shallowReactive } from 'vue'
import { errorText, showInfo } from '@/utils/dialog'

export interface Series<T> {
  data?: T
  loading: boolean
  /** True while `data` still belongs to an earlier choice, until that of the new one has loaded. */
  outdated: boolean
  /** True when the first request has ended, also by a failure. */
  booted: boolean
  /** True for a visitor: the page invites him to log in, in place of the data. */
  loginData: boolean
  /** True for a member without the membership that the data needs. */
  locked: boolean
  /** Why the last request failed, also when the person was taken to a login or a captcha and has declined. */
  error: string
  /** Loads the data of the page's present choice. `force`: without the answers that are kept. */
  fetch: (force?: boolean) => Promise<void>
  /** Loads the data of another choice in advance, without showing it. */
  warm: (change: object) => Promise<void>
  /** Sets `loginData`, because another request of the page was refused to a visitor. */
  askLogin: () => void
  openPermission: () => void
  /** Loads everything anew: after a login (give it to `usePage`), a granted trial or a failure. */
  onPermReload: () => void
}

/** Runs `ask` once for a `key`, and gives its result to all choices that need it, until the page reloads. */
export type Once = <R>(key: string, ask: () => Promise<R>) => Promise<R>

interface Options<T, C extends object> {
  /**
   * What the data depends on: the period and other choices. A record goes back to the choice that still shows when a request fails.
   * Give a function if several parts of the page share the choice: then it stays, and the part shows the failure.
   */
  choice?: C | (() => C)
  send: (choice: C, once: Once) => Promise<T>
  /** Loads the whole page, if it has more than this data. `onPermReload` calls it. */
  load?: (force: boolean) => unknown
  /** How many answers are kept, so that going back to an earlier choice needs no request. */
  keep?: number
  /** The reply codes that ask for a login. */
  guestCodes?: number[]
  /** The reply codes that ask for a membership. */
  gateCodes?: number[]
  /** Offers the membership that the data needs. It gets the code of the refusal and the refused choice. */
  openPermission?: (code: number, asked: C) => void
  /** Shows a failure; `shown` is the data that stays on the page. */
  tell?: (failure: unknown, shown?: T) => void
}

/** The key of a choice. `range` doesn't count: the same dates have the same data, however they were chosen. */
const keyOf = (choice: object) => JSON.stringify({ ...choice, range: 0 })

/**
 * Loads data that the server may refuse to visitors or members. Only the newest choice is shown; if its request
 * fails, the page's choice goes back to the one whose data still shows.
 */
export function useSeries<T, C extends object>({
  choice = {} as C,
  send,
  load,
  keep = 6,
  guestCodes = [8011],
  gateCodes = [8001],
  openPermission = () => {},
  tell = tellFailure,
}: Options<T, C>): Series<T> {
  const isShared = typeof choice === 'function'
  const chosen = () => ({ ...isShared ? choice() : choice }) as C
  const kept = new Map<string, T>()
  const parts = new Map<string, Promise<any>>()
  /** The running requests, so that none is sent twice. */
  const running = new Map<string, Promise<T>>()
  let refusal: [code: number, asked: C] = [0, chosen()]
  let newest = 0
  let shown: C | undefined
  const series = shallowReactive({
    data: undefined,
    loading: true,
    outdated: false,
    booted: false,
    loginData: false,
    locked: false,
    error: '',
    fetch,
    warm,
    askLogin,
    openPermission: () => openPermission(...refusal),
    onPermReload,
  }) as Series<T>
  onUnload(() => newest++)
  return series

  function settle(fields: Partial<Series<T>> = {}) {
    Object.assign(series, { loading: false, outdated: false, booted: true, locked: false, error: '', ...fields })
    uni.hideNavigationBarLoading()
    uni.stopPullDownRefresh()
  }

  function show(asked: C, data: T) {
    shown = asked
    settle({ data, loginData: false })
  }

  /** Drops all answers, also those still to come: they belong to the rights with which they were requested. */
  function forget() {
    kept.clear()
    running.clear()
    parts.clear()
  }

  function once<R>(key: string, ask: () => Promise<R>): Promise<R> {
    const part = parts.get(key) ?? ask()
    parts.set(key, part)
    part.catch(() => parts.get(key) === part && parts.delete(key))
    return part
  }

  function onPermReload() {
    forget()
    Object.assign(series, { loading: true, loginData: false, locked: false })
    if (load) load(true)
    else fetch(true)
  }

  function askLogin() {
    newest++
    forget()
    shown = undefined
    settle({ loginData: true, data: undefined })
  }

  /** Sends a request, or joins the same one that is running. Its answer is kept, also if the person has chosen something else by then. */
  function ask(asked: C, key: string) {
    const joined = running.get(key)
    if (joined) return joined
    const answer = send(asked, once)
    running.set(key, answer)
    /** Ends this request; false if a newer one has replaced it. */
    const ends = () => running.get(key) === answer && running.delete(key)
    answer.then(data => ends() && keepAnswer(key, data), ends)
    return answer
  }

  function keepAnswer(key: string, data: T) {
    kept.delete(key)
    kept.set(key, data)
    if (kept.size > keep) kept.delete(kept.keys().next().value!)
  }

  async function warm(change: object) {
    const other = { ...chosen(), ...change }
    const key = keyOf(other)
    if (!kept.has(key)) await ask(other, key).catch(() => {})
  }

  async function fetch(force = false) {
    const mine = ++newest
    const asked = chosen()
    const key = keyOf(asked)
    if (force) forget()
    const known = kept.get(key)
    if (known !== undefined) return show(asked, known)
    series.loading = true
    series.outdated = shown !== undefined && key !== keyOf(shown)
    uni.showNavigationBarLoading()
    try {
      const data = await ask(asked, key)
      if (mine === newest) show(asked, data)
    }
    catch (error) {
      if (mine !== newest) return
      const code = Number((error as { code?: unknown })?.code)
      if (guestCodes.includes(code)) return askLogin()
      if (!isShared) Object.assign(choice, shown)
      else if (series.outdated) shown = series.data = undefined
      const locked = gateCodes.includes(code)
      settle({ locked, error: errorText(error, '加载失败') || '加载失败' })
      if (!locked) return tell(error, series.data)
      refusal = [code, asked]
      series.openPermission()
    }
  }
}

/** Shows a toast when data couldn't be loaded. */
export function tellFailure(error: unknown) {
  showInfo(errorText(error, '加载失败'))
}
