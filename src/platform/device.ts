export const isAndroid = () => uni.getSystemInfoSync().platform === 'android'
export const isIos = () => uni.getSystemInfoSync().platform === 'ios'

/** How usage records name the phone. */
export const platformName = () => isAndroid() ? 'Android' : 'iOS'

/** How the servers tell the phones apart. */
export const fromWhere = () => isAndroid() ? 3 : 4

/** By what its system tells this phone from others. */
export const deviceId = () => uni.getSystemInfoSync().deviceId ?? ''
