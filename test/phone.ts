import { readFileSync } from 'node:fs'
import { createContext, runInContext } from 'node:vm'
import type { BrowserContext } from '@playwright/test'
import { build, parseAst, type Rollup } from 'vite'
import { walk } from 'vue/compiler-sfc'
import { tooNew } from './app'
import { ahead, setClock } from './clock'
import { phonePerson } from './phonePerson'
import { phoneScreen } from './phoneScreen'

const app = 'dist/build/app'

let runtime: string | undefined

async function bundleRuntime() {
  const [bundle] = await build({
    configFile: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    resolve: { alias: { vue: '@dcloudio/uni-app-vue/dist/vue.runtime.esm.prod.js' } },
    build: { write: false, minify: false, lib: { entry: 'test/phoneRuntime.js', formats: ['iife'], name: 'runtime' } },
  }) as Rollup.RollupOutput[]
  return bundle!.output[0].code
}

/** Gives an object in which every property and function exists: for the parts of the phone that no test looks at. `own` has those that matter. */
function anything(own: Record<string | symbol, unknown> = {}): any {
  own[Symbol.toPrimitive] = () => ''
  return new Proxy(() => {}, {
    get: (_, name) => name in own || typeof name === 'symbol' || name === 'then' ? own[name] : own[name] = anything(),
    set: (_, name, value) => Boolean(own[name] = value) || true,
    apply: () => anything(),
  })
}

/** Gives about the width that the web view would measure. `code` is the script that it would run; the text and its font are at the end. */
function textWidth(code: string) {
  const [, text = '', size] = /\("(.*)","\D*(\d+)px[^"]*"\)$/.exec(code) ?? []
  return [...text].reduce((width, letter) => width + Number(size) * (letter < '⺀' ? 0.55 : 1), 0)
}

/** Throws for patterns that phones can't read: Android's script engine has no Unicode tables (`\p{…}`), that of iOS 13 no lookbehind. */
function checkPattern(pattern: unknown, flags = '') {
  const source = String(pattern)
  const isUnicode = /[uv]/.test(flags)
  if ((isUnicode && /\\p\{/i.test(source)) || /\(\?<[=!]/.test(source) || /[dv]/.test(flags)) throw new SyntaxError(`No phone reads the pattern /${source}/${flags}`)
}

const checked = new Set<string>()

/** Checks all patterns of a script before it runs, as an engine does. */
function checkPatterns(code: string) {
  if (checked.has(code)) return
  walk(parseAst(code) as never, {
    enter: ({ regex }: any) => regex && checkPattern(regex.pattern, regex.flags),
  })
  checked.add(code)
}

const insets = { top: 24, bottom: 0, left: 0, right: 0, deviceBottom: 0 }

const pause = (time: number) => new Promise(done => setTimeout(done, time))

interface Phone {
  /** The phone's native modules, by name. */
  modules?: Record<string, unknown>
  /** Draws the pages, so that a test can look at them and tap; without it nothing is drawn. */
  browser?: BrowserContext
  /** How many milliseconds a message takes between a page's view and its code; many on an old phone. */
  lag?: number
}

/** Runs the phone build as a phone does: in a script engine without a browser, with the framework's runtime. */
export async function startPhone(baseURL: string, { modules, browser, lag = 0 }: Phone = {}) {
  runtime ??= await bundleRuntime()
  const faults: string[] = []
  const titles: string[] = []
  let waiting = 0

  const person = phonePerson(baseURL, app)
  const storage = new Map<string, string>()
  const webviews = new Map<string, object>()
  let toApp = (_: object) => {}
  /** Who hears that the person leaves the app (`pause`) and comes back (`resume`). */
  const moves = { pause: new Set<() => void>(), resume: new Set<() => void>() }
  const screen = browser && phoneScreen(browser, app, baseURL, data => toApp({ data }), faults, lag)
  const isReady = (id: string) => toApp({ data: { type: 'subscribeHandler', args: { type: 'onWebviewReady', data: {}, pageId: id } } })

  function createWebview(_: unknown, id: string) {
    const style: { titleNView?: { titleText?: string } } = {}
    function setStyle(change: typeof style) {
      Object.assign(style, change)
      if (change.titleNView?.titleText) titles.push(change.titleNView.titleText)
    }
    const webview = anything({
      id,
      loaded: false,
      __uniapp_route: undefined,
      __preload__: undefined,
      nvue: false,
      popupSubNVueWebviews: undefined,
      children: () => [],
      getURL: () => 'www/__uniappview.html',
      getStyle: () => style,
      setStyle,
      getSafeAreaInsets: () => insets,
      evalJSSync: textWidth,
      show: (_: unknown, __: unknown, done?: () => void) => done?.(),
    })
    webviews.set(id, webview)
    if (screen) {
      webview.evalJS = (code: string) => screen.run(id, code)
      webview.close = () => screen.close(id)
      screen.open(id)
    }
    else setTimeout(isReady, 0, id)
    return webview
  }

  const globalEvent = {
    addEventListener(event: string, hear: typeof toApp) {
      if (event === 'plusMessage') toApp = hear
      if (event in moves) moves[event as keyof typeof moves].add(hear as () => void)
    },
    removeEventListener: (event: keyof typeof moves, hear: () => void) => moves[event]?.delete(hear),
  }
  const plus = anything({
    globalEvent,
    os: { name: 'Android' },
    ...person.plus,
    io: anything(person.plus.io),
    runtime: anything({ arguments: '', appid: 'x', getProperty: (_: string, done: (data: object) => void) => done({ version: '8.0.0', versionCode: '1' }) }),
    navigator: anything({ getStatusbarHeight: () => 24, getSafeAreaInsets: () => insets, isImmersedStatusbar: () => true }),
    screen: anything({ scale: 3, getCurrentSize: () => ({ resolutionWidth: 390, resolutionHeight: 844 }) }),
    storage: { getItem: (key: string) => storage.get(key) ?? null, setItem: (key: string, value: string) => storage.set(key, value), removeItem: (key: string) => storage.delete(key) },
    webview: { create: createWebview, getWebviewById: (id: string) => webviews.get(id), getLaunchWebview: () => webviews.get('1'), all: () => [...webviews.values()] },
  })

  async function send({ url, method, headers, body }: { url: string, method: string, headers: Record<string, string>, body?: string }, done: (reply: object) => void) {
    waiting++
    const reply = await fetch(new URL(url, baseURL), { method, headers, body })
    // Adds the host to the addresses of files: on the phone no page completes them.
    done({ ok: reply.ok, status: reply.status, headers: {}, data: (await reply.text()).replace(/"(?=\/(?:mobile|web|files)\/)/g, `"${baseURL}`) })
    waiting--
  }
  const native: Record<string, unknown> = {
    globalEvent,
    'stream': { fetch: send },
    'plus': anything({ getLanguage: () => 'zh-Hans', getRedirectInfo: undefined, getSystemInfoSync: () => ({ platform: 'android', osName: 'android', statusBarHeight: 24 }) }),
    'AliCloud-NirvanaPns': {},
    ...modules,
  }

  const context = createContext({
    plus,
    console: { ...console, error: (...parts: unknown[]) => faults.push(parts.map(String).join(' ')) },
    setTimeout, clearTimeout, setInterval, clearInterval,
    exports: {},
    weex: { requireModule: (name: string) => native[name] ?? anything(), config: { env: {} } },
    service: { register: (_: string, { create }: { create: (...given: unknown[]) => { instance: object } }) => {
      const { __uniConfig, __uniRoutes } = create(0, context).instance as Record<string, unknown>
      Object.assign(context, { __uniConfig, __uniRoutes })
    } },
  })
  function run(code: string) {
    checkPatterns(code)
    return runInContext(code, context)
  }
  run('global = globalThis; delete globalThis.Intl; delete globalThis.WebAssembly')
  context.RegExp = new Proxy(run('RegExp'), {
    construct(RegExp, given) {
      checkPattern(...given as [unknown])
      return new RegExp(...given)
    },
    apply: (_, __, given) => new context.RegExp(...given),
  })
  for (const name of tooNew) run(`delete ${name}`)
  if (ahead) run(`(${setClock})(${ahead})`)
  createWebview('', '1')
  run(readFileSync(`${app}/app-config-service.js`, 'utf8'))
  run(runtime)
  run(readFileSync(`${app}/app-service.js`, 'utf8'))

  /** Waits until no request is running. */
  async function rest() {
    do await pause(60)
    while (waiting)
  }
  await rest()
  return {
    faults,
    titles,
    person,
    rest,
    /** Tells the app that the person goes to another one. */
    leave: () => moves.pause.forEach(hear => hear()),
    /** Tells the app that the person has come back to it from another one. */
    comeBack: () => moves.resume.forEach(hear => hear()),
    /** Gives the browser page that draws the page on top; needs `browser`. */
    view: async () => {
      const page = await screen!.page(String(context.getCurrentPages().at(-1).$page.id))
      await page.bringToFront()
      return page
    },
    uni: context.uni as UniApp.Uni,
    routes: (context.__uniRoutes as { path: string, meta: { isTabBar?: boolean } }[]),
    stack: () => context.getCurrentPages().map((page: { route: string }) => page.route) as string[],
  }
}
