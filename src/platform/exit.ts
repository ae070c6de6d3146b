import { isIos } from './device'

/** Ends the app. A browser's page can't end itself. */
export function quitApp() {
  // #ifdef APP-PLUS
  if (isIos()) (plus.ios.importClass('UIApplication') as any).sharedApplication().performSelector('exit')
  else plus.runtime.quit()
  // #endif
  // #ifdef H5
  uni.showToast({ title: '请关闭本页面', icon: 'none' })
  // #endif
}
