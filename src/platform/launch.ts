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
