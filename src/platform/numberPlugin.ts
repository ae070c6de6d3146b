import { isAndroid } from './device'

export interface PluginResult { resultCode?: string | number, code?: string | number, msg?: string, token?: string, result?: { isChecked?: boolean } }
type Answer = (result: PluginResult) => void

/** The carriers' number-authentication plugin. */
export interface NumberPlugin {
  setAuthSDKInfo(key: string): void
  checkEnvAvailable(kind: number, done: Answer): void
  accelerateLoginPage?(timeout: number, done: Answer): void
  getLoginToken(timeout: number, config: object, onResult: Answer, onPageEvent: Answer, onLeave: Answer): void
  hideLoginLoading?(): void
  quitLoginPage?(): void
}

/** The plugin; undefined in a browser. */
export function numberPlugin(): NumberPlugin | undefined {
  // #ifdef APP-PLUS
  return uni.requireNativePlugin('AliCloud-NirvanaPns')
  // #endif
  // #ifndef APP-PLUS
  return undefined
  // #endif
}

/** Android's state of the SIM card in a slot, or of the default card. */
export function simState(slot?: number): number {
  // #ifdef APP-PLUS
  const telephony = plus.android.invoke(plus.android.runtimeMainActivity(), 'getSystemService', 'phone')
  return slot === undefined ? plus.android.invoke(telephony, 'getSimState') : plus.android.invoke(telephony, 'getSimState', slot)
  // #endif
  // #ifndef APP-PLUS
  return 0
  // #endif
}

/** False while another page, like the plugin's, lies over the app; only Android can tell. */
export function hasFocus(): boolean {
  // #ifdef APP-PLUS
  if (isAndroid()) return Boolean(plus.android.invoke(plus.android.runtimeMainActivity(), 'hasWindowFocus'))
  // #endif
  return true
}

/** Calls `run` whenever the app comes to the front, until the returned function is called. */
export function onResume(run: () => void): () => void {
  // #ifdef APP-PLUS
  const { globalEvent } = plus as unknown as { globalEvent: Record<'addEventListener' | 'removeEventListener', (event: string, run: () => void) => void> }
  globalEvent.addEventListener('resume', run)
  return () => globalEvent.removeEventListener('resume', run)
  // #endif
  // #ifndef APP-PLUS
  return () => {}
  // #endif
}

/** The phone's own toast: it also shows above the plugin's page. */
export function phoneToast(text: string) {
  // #ifdef APP-PLUS
  plus.nativeUI.toast(text)
  // #endif
  // #ifndef APP-PLUS
  uni.showToast({ title: text, icon: 'none' })
  // #endif
}
