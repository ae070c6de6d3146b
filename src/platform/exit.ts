import { isIos } from './device'

/** Ends the app. In a browser it asks the person to close the page, since a page can't. */
export function quitApp() {
  // #ifdef APP-PLUS
  if (isIos()) (plus.ios.importClass('UIApplication') as any).sharedApplication().performSelector('exit')
  else plus.runtime.quit()
  // #endif
  // #ifdef H5
  uni.showToast({ title: '请关闭本页面', icon: 'none' })
  // #endif
}
