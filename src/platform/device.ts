// Not `getSystemInfoSync`: it also measures the window, and a browser lays out the whole page for that.
export const isAndroid = () => uni.getDeviceInfo().platform === 'android'
export const isIos = () => uni.getDeviceInfo().platform === 'ios'

/** The phone's system, as usage records name it. */
export const platformName = () => isAndroid() ? 'Android' : 'iOS'

/** The servers' numbers for Android and iOS. */
export const fromWhere = () => isAndroid() ? 3 : 4

/** The id that the system has given this phone. */
export const deviceId = () => uni.getDeviceInfo().deviceId ?? ''

/** The push service's id for this installation; the phone's id as long as there is none. */
export function pushClientId(): string {
  // #ifdef APP-PLUS
  return plus.push.getClientInfo().clientid || deviceId()
  // #endif
  // #ifndef APP-PLUS
  return deviceId()
  // #endif
}
