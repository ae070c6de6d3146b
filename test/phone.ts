import { readFileSync } from 'node:fs'
import { createContext, runInContext } from 'node:vm'
import { build, type Rollup } from 'vite'

const app = process.env.PHONE_BUILD ?? 'dist/build/app'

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

/** Stands in for whatever of the phone nobody looks at here. */
function anything(own: Record<string | symbol, unknown> = {}): any {
  own[Symbol.toPrimitive] = () => ''
  return new Proxy(() => {}, {
    get: (_, name) => name in own || typeof name === 'symbol' || name === 'then' ? own[name] : own[name] = anything(),
    set: (_, name, value) => Boolean(own[name] = value) || true,
    apply: () => anything(),
  })
}

const pause = (time: number) => new Promise(done => setTimeout(done, time))

/** Runs the phone build as a phone does: the framework's runtime, no browser. `modules` are native ones. */
export async function startPhone(baseURL: string, modules: Record<string, unknown> = {}) {
  runtime ??= await bundleRuntime()
  const faults: string[] = []
  const titles: string[] = []
  let waiting = 0

  const storage = new Map<string, string>()
  const webviews = new Map<string, object>()
  let toApp = (_: object) => {}
  const isReady = (id: string) => toApp({ data: { type: 'subscribeHandler', args: { type: 'onWebviewReady', data: {}, pageId: id } } })
  function createWebview(_: unknown, id: string) {
    const style = ({ titleNView }: { titleNView?: { titleText?: string } }) => titleNView?.titleText && titles.push(titleNView.titleText)
    const webview = anything({ id, loaded: false, __uniapp_route: undefined, __preload__: undefined, nvue: false, popupSubNVueWebviews: undefined, children: () => [], setStyle: style, show: (_: unknown, __: unknown, done?: () => void) => done?.() })
    webviews.set(id, webview)
    setTimeout(isReady, 0, id)
    return webview
  }

  const globalEvent = { addEventListener: (event: string, hear: typeof toApp) => event === 'plusMessage' && (toApp = hear), removeEventListener() {} }
  const plus = anything({
    globalEvent,
    os: { name: 'Android' },
    runtime: anything({ arguments: '' }),
    navigator: anything({ getStatusbarHeight: () => 24, getSafeAreaInsets: () => ({}) }),
    screen: anything({ getCurrentSize: () => ({ width: 390, height: 844 }) }),
    storage: { getItem: (key: string) => storage.get(key) ?? null, setItem: (key: string, value: string) => storage.set(key, value), removeItem: (key: string) => storage.delete(key) },
    webview: { create: createWebview, getWebviewById: (id: string) => webviews.get(id), getLaunchWebview: () => webviews.get('1') },
  })

  async function send({ url, method, headers, body }: { url: string, method: string, headers: Record<string, string>, body?: string }, done: (reply: object) => void) {
    waiting++
    const reply = await fetch(new URL(url, baseURL), { method, headers, body })
    done({ ok: reply.ok, status: reply.status, headers: {}, data: await reply.text() })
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
  const run = (code: string) => runInContext(code, context)
  run('global = globalThis; delete globalThis.Intl; delete globalThis.WebAssembly')
  createWebview('', '1')
  run(readFileSync(`${app}/app-config-service.js`, 'utf8'))
  run(runtime)
  run(readFileSync(`${app}/app-service.js`, 'utf8'))

  /** Waits until no request is on its way. */
  async function rest() {
    do await pause(60)
    while (waiting)
  }
  await rest()
  return {
    faults,
    titles,
    rest,
    uni: context.uni as UniApp.Uni,
    routes: (context.__uniRoutes as { path: string, meta: { isTabBar?: boolean } }[]),
    stack: () => context.getCurrentPages().map((page: { route: string }) => page.route) as string[],
  }
}
