export const isAndroid = () => uni.getSystemInfoSync().platform === 'android'
export const isIos = () => uni.getSystemInfoSync().platform === 'ios'

/** How usage records name the phone. */
export const platformName = () => isAndroid() ? 'Android' : 'iOS'

/** How the servers tell the phones apart. */
export const fromWhere = () => isAndroid() ? 3 : 4

/** By what its system tells this phone from others. */
export const deviceId = () => uni.getSystemInfoSync().deviceId ?? ''

/** By what the push service knows this installation; where it has no name yet, that of the phone. */
export function pushClientId(): string {
  // #ifdef APP-PLUS
  return plus.push.getClientInfo().clientid || deviceId()
  // #endif
  // #ifndef APP-PLUS
  return deviceId()
  // #endif
}
