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

/** Storage keys that belong to the phone. All others belong to the member and go when another one logs in. */
const phoneKeys = ['uuid', 'clientid', 'device_fingerprint', 'has_read_privacy', 'is_ios_verify', 'miniId', 'selectedCity', 'cityManualPick', 'cityPickerData']

/** Deletes what the former member has stored if another one logs in. After a lapsed session it stays, for his return. */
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
/** False for an id that comes only from a link: it may be a stranger's, who would then get into the account. */
export const isToBind = (id: string) => Boolean(id) && id === toBind

/** Stores the session and the member's data. False, after a message, if there is no session or no space for it. */
export function applyLoginResult(result?: LoginResult | null) {
  if (!result?.authorization) {
    uni.showToast({ title: '登录失败', icon: 'none' })
    return false
  }
  toBind = ''
  forgetFormerMember(result.id)
  /** The member's data by the storage keys under which pages read them. */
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

/** Stores whether a reply says that the company is certified by now, so that its member can publish without a new login. */
export async function keepReview<T extends Reviewed | null>(asked: Promise<T>): Promise<T> {
  const asker = sessionId()
  const reply = await asked
  if (asker !== sessionId()) return reply
  const { businessLicenseStatus: status, companyName } = reply ?? {}
  if (status != null) keepOnPhone('if_sh', Number(status) === 2 ? '1' : '0')
  if (Number(status) === 2 && companyName) keepOnPhone('comName', companyName)
  return reply
}

/** Call when the member logs out. Clears everything that the app has stored. */
export function forgetMember() {
  uni.clearStorageSync()
  forgetParams()
}

function endSession() {
  keepOnPhone('uid', '')
  keepOnPhone('sessionid', '')
}

let askLogin = () => {}

/** `loginHelper` registers here how a login is offered: the request clients can't import it. */
export function offerLoginBy(offer: () => void) {
  askLogin = offer
}

let askedAt = 0
/** True just after a login was offered: then no message needs to ask for one. */
export const isAskedToLogIn = () => Date.now() - askedAt < 1000

/** Call when a server asks for a login: ends the old session and offers to log in. */
export function requireLogin() {
  askedAt = Date.now()
  endSession()
  askLogin()
}
