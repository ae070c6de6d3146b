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

/**
 * Downloads a version and installs it. Calls `comes` when the download begins, and the function that `comes` returns when it ends.
 * An address that ends in "wgt" has only the app's own files: this gives true then, and the app must restart to use them.
 * Anything else is a whole package, for which an iPhone opens the store.
 */
export async function installVersion(url: string, comes: () => () => void): Promise<boolean> {
  // #ifdef APP-PLUS
  const hasOwnFiles = /\.wgtu?(\?|$)/i.test(url)
  if (isIos() && !hasOwnFiles) {
    plus.runtime.openURL(url)
    return false
  }
  const path = await download(url).finally(comes())
  await new Promise((done, fail) => plus.runtime.install(path, { force: true }, done, fail))
  return hasOwnFiles
  // #endif
  // #ifndef APP-PLUS
  await uni.showModal({ title: '安装新版本', content: url, showCancel: false })
  return false
  // #endif
}

export function restart() {
  // #ifdef APP-PLUS
  plus.runtime.restart()
  // #endif
}
