export function closeLaunchScreen() {
  // #ifdef APP-PLUS
  plus.navigator.closeSplashscreen()
  // #endif
}

export function lockPortrait() {
  // #ifdef APP-PLUS
  plus.screen.lockOrientation('portrait-primary')
  // #endif
}

/** Listens to pushed messages, since the phone delivers them only then. The app does nothing with them. */
export function listenToPush() {
  // #ifdef APP-PLUS
  plus.push.addEventListener('click', () => {})
  plus.push.addEventListener('receive', () => {})
  // #endif
}

/** Keeps a toast on the screen when its page closes. On the phone the framework would hide it: nobody could read "saved". */
export function keepMessages() {
  // #ifdef APP-PLUS
  uni.addInterceptor('hideToast', { invoke: () => false })
  // #endif
}
