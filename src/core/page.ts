import { onLoad, onShow } from '@dcloudio/uni-app'
import { type App, type ComponentPublicInstance, getCurrentInstance, nextTick, reactive } from 'vue'
import { decodeQuery } from '@/platform/query'
import { isTab, windowTitle } from '@/platform/registry'
import { tellScroll } from '@/platform/scroll'
import { closeLayersFirst } from './layers'
import { markWaiting } from './loadingMark'
import { arrive } from './route'
import { sessionId, userId } from './session'
import { statistics } from './usage'

type Fields = Record<string, unknown>
const states = new WeakMap<object, Fields>()

interface PageView {
  name: string
  title?: string | ((query: Record<string, string | undefined>) => string)
  /** The page's address as usage records know it, where that isn't its route. */
  url?: string
}

export interface PageOptions {
  /** Reloads the page's data. Called when the page is shown after another page has set its `reload`, or after a login. */
  reload?: () => unknown
  /** The name under which usage records count the page view, by default the window title. False: the view isn't counted. */
  view?: PageView | false
}

/**
 * Every page calls this once. Put only fields here that other pages write (`writeBelow`); keep the rest in refs.
 * It counts the page view, reloads after a login, and closes the page when another member has logged in.
 */
export function usePage<T extends object>(initial: T, { reload, view }: PageOptions = {}): T & { reload?: boolean } {
  const page = reactive({ ...initial }) as T & { reload?: boolean }
  states.set(getCurrentInstance()!.proxy!, page as Fields)
  // Must be a new function for each page: the framework binds it to the first page that registers it.
  onShow(() => {
    arrive()
    tellScroll()
    markWaiting()
  })
  closeLayersFirst()
  followSession(page, reload)
  if (view !== false) {
    onLoad((query) => {
      const { route = '' } = getCurrentPages().at(-1) ?? {}
      const { name = windowTitle(route), title = name, url = route } = view ?? {}
      statistics(name, url, typeof title === 'string' ? title : title(query ?? {}))
    })
  }
  return page
}

/**
 * Reloads the page when it is shown in a new session, which may be allowed to see more or less.
 * If another member has logged in meanwhile, it closes the page by opening the tab 我的; tabs stay open.
 */
function followSession(page: { reload?: boolean }, reload?: () => unknown) {
  let owner = userId()
  let session = sessionId()
  onShow(() => {
    const onTab = isTab(getCurrentPages().at(-1)?.route ?? '')
    owner ||= userId()
    if (userId() && userId() !== owner && !onTab) return uni.switchTab({ url: '/pages/userCenter/index' })
    // After a logout only tabs reload: a page for members would ask for the login that the visitor has just declined.
    const isNewSession = session !== sessionId() && (sessionId() !== '' || onTab)
    if (!reload || !(page.reload || isNewSession)) return
    // Deleted, not set to false: forms send every field of their page.
    delete page.reload
    session = sessionId()
    reload()
  })
}

/** Calls `load` whenever the page is shown, but not when a visitor returns without having logged in: `load` would ask again. */
export function loadOnShow(load: () => unknown) {
  let hasAsked = false
  onShow(() => {
    if (sessionId() || !hasAsked) load()
    hasAsked = true
  })
}

/** The fields that a page has given to `usePage`. */
export const fieldsOf = (vm?: object | null) => (vm ? states.get(vm) : undefined)

/** Writes into a page's fields. A key may be a path like `list[2].name`; missing levels are created. */
export function write(state: Fields, changes: Fields) {
  for (const [path, value] of Object.entries(changes)) {
    const levels = path.replace(/\]/g, '').replace(/\[/g, '.').split('.')
    const last = levels.pop()!
    // All missing levels become lists if the last key is a number, otherwise objects.
    const missing = () => /^\d+$/.test(last) ? [] : {}
    let target = state as any
    for (const level of levels) target = target[level] ??= missing()
    target[last] = value
  }
}

/** The child component whose reference name is `id`, with or without "#". */
function childById(parent: ComponentPublicInstance, id: string) {
  const name = String(id).replace(/^#/, '')
  const found = parent.$refs[name] as any
  const child = Array.isArray(found) ? found[0] : found
  return child?.$vm ?? child ?? null
}

/** Gives every page and component `setData` and `zpSelectComponent`. */
export const pageWide = {
  install(app: App) {
    app.mixin({
      beforeCreate(this: ComponentPublicInstance) {
        decodeQuery(this.$.attrs.__pageQuery as Record<string, string> | undefined)
      },
      methods: {
        setData(this: ComponentPublicInstance, changes: Fields, done?: unknown) {
          const state = states.get(this)
          if (state) write(state, changes)
          if (typeof done === 'function') nextTick(() => done())
        },
        zpSelectComponent(this: ComponentPublicInstance, id: string) {
          return childById(this, id)
        },
      },
    })
  },
}
