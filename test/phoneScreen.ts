import { existsSync } from 'node:fs'
import type { BrowserContext, Page } from '@playwright/test'

/** Draws the phone's web views: each is a browser page with the framework's view layer. `tell` passes its messages to the app; a message takes `lag` milliseconds in either direction. */
export function phoneScreen(browser: BrowserContext, app: string, baseURL: string, tell: (message: object) => void, faults: string[], lag: number) {
  const pages = new Map<string, Promise<Page>>()
  const home = `${baseURL}/phone/`
  const ready = browser.route(`${home}**`, (route) => {
    const path = app + new URL(route.request().url()).pathname.slice('/phone'.length)
    return route.fulfill(existsSync(path) ? { path } : { status: 404 })
  })

  async function open(id: string) {
    await ready
    const page = await browser.newPage()
    page.on('pageerror', error => faults.push(error.message))
    page.on('console', message => message.type() === 'error' && !/^(Failed|Not allowed) to load/.test(message.text()) && faults.push(message.text()))
    await page.exposeFunction('tellApp', (message: object) => void setTimeout(tell, lag, message))
    await page.addInitScript((id) => {
      const style = { locale: 'zh-Hans', pullToRefresh: {} }
      const webview = { id, getStyle: () => style, setStyle() {}, append() {}, remove() {}, setPullToRefresh() {}, getTitleNView() {}, setSoftinputTemporary() {} }
      const nothing = () => ({})
      const element = () => new Proxy({}, { get: () => nothing })
      Object.assign(window, { plus: {
        os: { name: 'Android', version: '10' },
        io: { convertLocalFileSystemURL: (path: string) => path.replace(/^_www/, '') },
        key: { showSoftKeybord: nothing },
        navigator: { getStatusbarHeight: () => 24, isImmersedStatusbar: () => true, getSafeAreaInsets: () => ({ top: 24, bottom: 0 }), getUIStyle: () => 'light' },
        screen: { scale: 2, getCurrentSize: () => ({ resolutionWidth: innerWidth, resolutionHeight: innerHeight }) },
        video: { createVideoPlayer: element },
        webview: { currentWebview: () => webview, create: (address: string, _: string, style: object) => Object.assign(window, { shown: { address, ...style } }) && element(), postMessageToUniNView: (message: object) => (window as any).tellApp(message) },
      } })
    }, id)
    await page.goto(`${home}__uniappview.html`)
    return page
  }

  /** Records an error, unless it only says that the web view was closed before its work was done. */
  const unlessClosed = (error: Error) => {
    if (!/closed|ERR_ABORTED/.test(error.message)) faults.push(error.message)
  }

  return {
    open(id: string) {
      pages.set(id, open(id))
      pages.get(id)!.catch(unlessClosed)
    },
    close: (id: string) => pages.get(id)!.then(page => page.close()).catch(unlessClosed),
    run: (id: string, code: string) => setTimeout(() => pages.get(id)!.then(page => page.evaluate(code)).catch(unlessClosed), lag),
    page: (id: string) => pages.get(id)!,
  }
}
