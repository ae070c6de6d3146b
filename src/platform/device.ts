// Not `getSystemInfoSync`: it also measures the window, and a browser lays out the whole page for that.
export const isAndroid = () => uni.getDeviceInfo().platform === 'android'
export const isIos = () => uni.getDeviceInfo().platform === 'ios'

/** How usage records name the phone. */
export const platformName = () => isAndroid() ? 'Android' : 'iOS'

/** How the servers tell the phones apart. */
export const fromWhere = () => isAndroid() ? 3 : 4

/** By what its system tells this phone from others. */
export const deviceId = () => uni.getDeviceInfo().deviceId ?? ''

/** By what the push service knows this installation; where it has no name yet, that of the phone. */
export function pushClientId(): string {
  // #ifdef APP-PLUS
  return plus.push.getClientInfo().clientid || deviceId()
  // #endif
  // #ifndef APP-PLUS
  return deviceId()
  // #endif
}
