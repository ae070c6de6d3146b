import { isIos } from './device'
import { download } from './files'

export interface Installed { versionCode: number, versionName: string }

/** The version that runs here; the web build always is the newest. */
export function installedVersion(): Promise<Installed> {
  // #ifdef APP-PLUS
  return new Promise(done => plus.runtime.getProperty(plus.runtime.appid!, ({ versionCode, version }) =>
    done({ versionCode: Number(versionCode), versionName: version! })))
  // #endif
  // #ifndef APP-PLUS
  const { appVersion, appVersionCode } = uni.getAppBaseInfo() as { appVersion?: string, appVersionCode?: string }
  return Promise.resolve({ versionCode: Number(appVersionCode), versionName: appVersion ?? '' })
  // #endif
}

/** Downloads a version and starts it; where the phone allows no installing, its address opens. `wait` shows that it comes, until the function it gives is called. */
export function installVersion(url: string, wait = () => () => {}): Promise<void> {
  // #ifdef APP-PLUS
  if (isIos()) {
    plus.runtime.openURL(url)
    return Promise.resolve()
  }
  return download(url).finally(wait()).then(path => new Promise((done, fail) => plus.runtime.install(path, { force: true }, () => done(), fail)))
  // #endif
  // #ifndef APP-PLUS
  return new Promise(done => uni.showModal({ title: '安装新版本', content: url, showCancel: false, success: () => done() }))
  // #endif
}
