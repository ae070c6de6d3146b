import { vi } from 'vitest'

type Answer = (...given: any[]) => unknown
interface FakePage { route: string, $vm?: object }

/**
 * Puts a small `uni` in place of the framework's. Storage and events work; any other call is
 * recorded and answered by `answers`, where a test says how:
 * `answers.request = ({ success }) => success({ data: { code: 200 } })`
 */
export function installFakeUni() {
  const storage = new Map<string, string>()
  const listeners: { event: string, run: Answer, once?: boolean }[] = []
  const calls: { name: string, given: any[] }[] = []
  const pages: FakePage[] = []

  const drop = (event: string, run?: Answer) => {
    for (const found of listeners.filter(x => x.event === event && (!run || x.run === run))) listeners.splice(listeners.indexOf(found), 1)
  }
  const answers: Record<string, Answer> = {
    getDeviceInfo: () => ({ platform: 'ios' }),
    getStorageSync: key => JSON.parse(storage.get(key) ?? '""'),
    setStorageSync: (key, value) => void storage.set(key, JSON.stringify(value) ?? '""'),
    removeStorageSync: key => void storage.delete(key),
    clearStorageSync: () => storage.clear(),
    getStorageInfoSync: () => ({ keys: [...storage.keys()] }),
    $on: (event, run) => void listeners.push({ event, run }),
    $once: (event, run) => void listeners.push({ event, run, once: true }),
    $off: drop,
    $emit(event, ...payload) {
      for (const { run, once } of listeners.filter(x => x.event === event)) {
        if (once) drop(event, run)
        run(...payload)
      }
    },
  }

  vi.stubGlobal('uni', new Proxy({} as Record<string, Answer>, {
    get: (own, name: string) => own[name] ??= (...given) => {
      calls.push({ name, given })
      return answers[name]?.(...given)
    },
  }))
  vi.stubGlobal('getCurrentPages', () => pages)
  vi.stubGlobal('sessionStorage', { getItem: () => null, setItem() {}, removeItem() {} })
  /** The page registry, as far as a test needs one: `{ path, meta: { isTabBar } }`. */
  const routes: { path: string, meta: object }[] = []
  vi.stubGlobal('__uniRoutes', routes)

  return {
    answers,
    /** The page stack, the page on top last. */
    pages,
    routes,
    /** What each call of `name` was given first. */
    calls: (name: string) => calls.filter(call => call.name === name).map(call => call.given[0]),
    toasts: () => calls.filter(call => call.name === 'showToast').map(call => call.given[0].title as string),
  }
}
