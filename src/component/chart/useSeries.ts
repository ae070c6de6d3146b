import { onUnload } from '@dcloudio/uni-app'
import { shallowReactive } from 'vue'
import { errorText, showInfo } from '@/utils/dialog'

export interface Series<T> {
  data?: T
  loading: boolean
  /** Another choice has been made: `data` stands only until its answer comes. */
  outdated: boolean
  /** A first answer has come, whatever it was. */
  booted: boolean
  /** A visitor: login prompts stand in place of the data. */
  loginData: boolean
  /** A member without the membership that the data needs. */
  locked: boolean
  /** Why the last request failed, also when the person was taken to a login or a captcha and has declined. */
  error: string
  fetch: (force?: boolean) => Promise<void>
  /** Fetches ahead, unseen, what another choice would show. */
  warm: (change: object) => Promise<void>
  /** Puts the page into the guest state for another request's sake. */
  askLogin: () => void
  openPermission: () => void
  /** Loads everything anew: after a login (give it to `usePage`), a granted trial or a failure. */
  onPermReload: () => void
}

/** Asks for what several choices need and gives it to all of them, until the page loads anew. */
export type Once = <R>(key: string, ask: () => Promise<R>) => Promise<R>

interface Options<T, C extends object> {
  /**
   * What the person has chosen on the page: the window and whatever else the data depends on.
   * A function where several parts show it: a part that fails leaves it, and shows the failure.
   */
  choice?: C | (() => C)
  send: (choice: C, once: Once) => Promise<T>
  /** For a page that loads more than this: how it does so. */
  load?: (force: boolean) => unknown
  /** Answers kept for a way back without a request. */
  keep?: number
  guestCodes?: number[]
  gateCodes?: number[]
  /** Offers the membership that the data needs; `code` and `asked` are the refusal's. */
  openPermission?: (code: number, asked: C) => void
  /** `shown` is what stays in sight all the same. */
  tell?: (failure: unknown, shown?: T) => void
}

/** Equal windows have the same data, however they were chosen. */
const keyOf = (choice: object) => JSON.stringify({ ...choice, range: 0 })

/**
 * Data that the server may withhold. Only what was chosen last is ever shown; when its request
 * fails, the page's choice returns to what is still shown.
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
  /** What is on its way isn't asked for twice. */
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

  /** What was answered, or still will be, counts only for the rights with which it was asked. */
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

  /** The newest answer to a choice is kept, whatever the person looks at by then. */
  function ask(asked: C, key: string) {
    const joined = running.get(key)
    if (joined) return joined
    const answer = send(asked, once)
    running.set(key, answer)
    /** True for the newest request of its kind, which is over then. */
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

/** How a page tells that its figures didn't come. */
export function tellFailure(error: unknown) {
  showInfo(errorText(error, '加载失败'))
}
