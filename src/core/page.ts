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
  /** Loads the page anew: when it is shown after another page has set its `reload`, or after a login. */
  reload?: () => unknown
  /** How the page view is counted; the window title where nothing is said, not at all for false. */
  view?: PageView | false
}

/**
 * Every page calls this once. Its fields are those that pickers, the login guard or the page above may write.
 * It counts the page view, loads anew after a login, and closes what one member has opened when another logs in.
 */
export function usePage<T extends object>(initial: T, { reload, view }: PageOptions = {}): T & { reload?: boolean } {
  const page = reactive({ ...initial }) as T & { reload?: boolean }
  states.set(getCurrentInstance()!.proxy!, page as Fields)
  // A function of its own for each page: the framework ties one to the first page that hands it over.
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
 * In another session more may be open to the person, or less: the page loads anew.
 * What one member has opened closes when another has logged in above it; tabs stay open.
 */
function followSession(page: { reload?: boolean }, reload?: () => unknown) {
  let owner = userId()
  let session = sessionId()
  onShow(() => {
    const onTab = isTab(getCurrentPages().at(-1)?.route ?? '')
    owner ||= userId()
    if (userId() && userId() !== owner && !onTab) return uni.switchTab({ url: '/pages/userCenter/index' })
    // A page for members would only ask a visitor for the login that he has just declined.
    const isNewSession = session !== sessionId() && (sessionId() !== '' || onTab)
    if (!reload || !(page.reload || isNewSession)) return
    // A form sends all its fields: this is none of them.
    delete page.reload
    session = sessionId()
    reload()
  })
}

/** Loads a page for members whenever it is shown, but not when a visitor comes back from the login that it has asked for. */
export function loadOnShow(load: () => unknown) {
  let hasAsked = false
  onShow(() => {
    if (sessionId() || !hasAsked) load()
    hasAsked = true
  })
}

/** What other pages can see of a page's fields. */
export const fieldsOf = (vm?: object | null) => (vm ? states.get(vm) : undefined)

/** Writes into a page by paths like `list[2].name`; missing levels are made. */
export function write(state: Fields, changes: Fields) {
  for (const [path, value] of Object.entries(changes)) {
    const levels = path.replace(/\]/g, '').replace(/\[/g, '.').split('.')
    const last = levels.pop()!
    // The last key alone decides whether the missing levels become lists.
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
