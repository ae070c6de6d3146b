import { isAndroid } from './device'

/** Calls a number; on Android the dialler opens with the number filled in. */
export function callNumber(number: string | number) {
  if (!number) return
  // #ifdef APP-PLUS
  if (isAndroid()) return plus.runtime.openURL(`tel:${number}`)
  // #endif
  uni.makePhoneCall({ phoneNumber: String(number), fail: () => {} })
}
