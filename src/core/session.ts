import { forgetParams } from '@/platform/tabStore'
import { keepOnPhone, storeIsFull } from './keepOnPhone'

/** The result of every way to log in. */
export interface LoginResult {
  id: string | number
  authorization: string
  status: string
  ifJiaoyiBzj: number
  mtel: string
  name: string
  username: string
  comName: string
  roleList: unknown
  perm: unknown
}

export const sessionId = (): string => uni.getStorageSync('sessionid') || ''
export const userId = (): string => String(uni.getStorageSync('uid') || '')
export const isLoggedIn = () => Boolean(userId() && sessionId())

/** What the phone keeps whoever uses it; all else is a member's own. */
const phoneKeys = ['uuid', 'clientid', 'device_fingerprint', 'has_read_privacy', 'is_ios_verify', 'miniId', 'selectedCity', 'cityManualPick', 'cityPickerData']

/** A session that the server ends leaves the member's things on the phone: they are there when he returns, and not for another. */
function forgetFormerMember(next: LoginResult['id']) {
  const former: LoginResult | '' = uni.getStorageSync('loginInfo')
  if (!former || String(former.id) === String(next)) return
  forgetParams()
  for (const key of uni.getStorageInfoSync().keys) if (!phoneKeys.includes(key)) uni.removeStorageSync(key)
}

/** The outside login, like a WeChat account, that the server wants bound to an account. */
let toBind = ''
export function askToBind(id: string) {
  toBind = id
}
/** False for one that only an address names: it may be a stranger's, who would get into the account. */
export const isToBind = (id: string) => Boolean(id) && id === toBind

/** Keeps the session; false when there is none to keep. */
export function applyLoginResult(result?: LoginResult | null) {
  if (!result?.authorization) {
    uni.showToast({ title: '登录失败', icon: 'none' })
    return false
  }
  toBind = ''
  forgetFormerMember(result.id)
  /** What pages read of the member, by its storage key. */
  const fields = {
    uid: result.id,
    sessionid: result.authorization,
    if_sh: result.status,
    cyj: result.ifJiaoyiBzj,
    khjlTel: result.mtel,
    name: result.name,
    phoneName: result.username,
    comName: result.comName,
    rolelist: result.roleList,
    perm: result.perm,
    newUser: false,
    showHis: true,
    loginInfo: result,
    ruleClick: true,
  }
  if (!Object.entries(fields).every(([key, value]) => keepOnPhone(key, value))) {
    endSession()
    uni.showToast({ title: storeIsFull, icon: 'none' })
    return false
  }
  if (result.username) keepOnPhone('username', result.username)
  return true
}

interface Reviewed { businessLicenseStatus?: number | string | null, companyName?: string | null }

/** A company may have been certified since its member logged in: he can publish as soon as a reply says so. */
export async function keepReview<T extends Reviewed | null>(asked: Promise<T>): Promise<T> {
  const asker = sessionId()
  const reply = await asked
  if (asker !== sessionId()) return reply
  const { businessLicenseStatus: status, companyName } = reply ?? {}
  if (status != null) keepOnPhone('if_sh', Number(status) === 2 ? '1' : '0')
  if (Number(status) === 2 && companyName) keepOnPhone('comName', companyName)
  return reply
}

/** The member logs out: nothing of his stays here. */
export function forgetMember() {
  uni.clearStorageSync()
  forgetParams()
}

function endSession() {
  keepOnPhone('uid', '')
  keepOnPhone('sessionid', '')
}

let askLogin = () => {}

/** The login guard offers its login here, so that the request clients need not know it. */
export function offerLoginBy(offer: () => void) {
  askLogin = offer
}

let askedAt = 0
/** Whether a login has just been offered: whoever sees it needn't be told to log in. */
export const isAskedToLogIn = () => Date.now() - askedAt < 1000

/** The servers ask for a login: the old session ends and a new one is offered. */
export function requireLogin() {
  askedAt = Date.now()
  endSession()
  askLogin()
}
