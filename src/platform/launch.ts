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

/** The phone delivers pushed messages only to who listens; the app does nothing with them. */
export function listenToPush() {
  // #ifdef APP-PLUS
  plus.push.addEventListener('click', () => {})
  plus.push.addEventListener('receive', () => {})
  // #endif
}

/** On the phone the framework takes a message away when its page closes: nobody would read "saved". */
export function keepMessages() {
  // #ifdef APP-PLUS
  uni.addInterceptor('hideToast', { invoke: () => false })
  // #endif
}
