import { base64 } from '@/core/base64'
import { utf8 } from '@/core/bytes'
import { doLogin } from '@/core/doLogin'
import { passwordDigest } from '@/core/password'
import { pathTo } from '@/core/path'
import { gateway, requestData } from '@/core/request'

/** Whether this device must pass a captcha before it gets an SMS code. */
export const needsCaptcha = (deviceCode: string) => requestData<boolean>(pathTo`/user/validateCode/${deviceCode}`)

const encoded = (text: string) => base64(utf8(text))
const account = (username: string, password: string) => ({ username: encoded(username), password: passwordDigest(password) })

export const loginByPassword = (username: string, password: string, captchaToken: string) =>
  doLogin(1, { ...account(username, password), code: captchaToken })
export const loginByCode = (phone: string, code: string, token: string) =>
  doLogin(2, { code, username: encoded(phone) }, token)
/** Binds a WeChat union id to the account and logs in. */
export const bindAccount = (username: string, password: string, unionid: string) =>
  doLogin(4, { ...account(username, password), openid: unionid, wxopenid: unionid })
export const loginByWeChat = (code: string) => doLogin(7, { code })

const merchant = '/member/merchant/m'

/** Fails with the reason when the number can't be bound. */
export const checkNewPhone = (phoneNumber: string) => gateway.post(`${merchant}/newPhoneVerification`, { phoneNumber })
export const bindPhone = (binding: { phoneNumber: string, code: string, token?: string }) => gateway.post<boolean>(`${merchant}/bindPhone`, binding)
export const sendEmailCode = (email: string) => gateway.post<boolean>(`${merchant}/sendAuthEmail`, { email })
export const bindEmail = (code: string) => gateway.get<boolean>(pathTo`${merchant}/authEmail/${code}`)
