import { isMobile } from './checkHelpers'

/** The number by which the member has logged in. Who used another name has only that of the login's reply, which may be his manager's. */
export function ownPhone() {
  const loginName = String(uni.getStorageSync('phoneName') ?? '')
  return isMobile(loginName) ? loginName : String(uni.getStorageSync('khjlTel') ?? '')
}
