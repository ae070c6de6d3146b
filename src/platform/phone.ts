import { isAndroid } from './device'

let calledAt = 0

/** Calls a number, once for a double tap; on Android the dialler opens with the number filled in. */
export function callNumber(number: string | number) {
  if (!number || Date.now() - calledAt < 1000) return
  calledAt = Date.now()
  // #ifdef APP-PLUS
  if (isAndroid()) return plus.runtime.openURL(`tel:${number}`)
  // #endif
  uni.makePhoneCall({ phoneNumber: String(number), fail: () => {} })
}
