import { isMobile } from './checkHelpers'

/** The member's phone number, if he has logged in by it. Otherwise the one from the login's reply, which may be his manager's. */
export function ownPhone() {
  const loginName = String(uni.getStorageSync('phoneName') ?? '')
  return isMobile(loginName) ? loginName : String(uni.getStorageSync('khjlTel') ?? '')
}
