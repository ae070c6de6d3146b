import { newLogin } from '@/core/endpointBases'
import { base64, passwordDigest } from '@/core/password'
import { gateway, refused, requestData, requestNew } from '@/core/request'
import type { LoginResult } from '@/core/session'
import { fromWhere } from '@/platform/device'

/** Whether this device must pass a captcha before it gets an SMS code. */
export const needsCaptcha = (deviceCode: string) => requestData<boolean>(`/user/validateCode/${deviceCode}`)

/** A login sends its own headers; what comes back without a session is none. */
async function doLogin(type: number, fields: object, token?: string) {
  const fromwhere = fromWhere()
  const fingerprint: string = uni.getStorageSync('clientid') || uni.getStorageSync('uuid') || ''
  const header = { fingerprint, fromwhere, ...(token !== undefined && { token }) }
  const reply = await requestNew<LoginResult>(`${newLogin}/user/login/doLogin`, { type, fromWhere: fromwhere, ...fields }, 'POST', header)
  return refused(reply) ? undefined : reply
}

const account = (username: string, password: string) => ({ username: base64(username), password: passwordDigest(password) })

export const loginByPassword = (username: string, password: string, captchaToken: string) =>
  doLogin(1, { ...account(username, password), code: captchaToken })
export const loginByCode = (phone: string, code: string, token: string) =>
  doLogin(2, { code, username: base64(phone) }, token)
/** Binds a WeChat union id to the account and logs in. */
export const bindAccount = (username: string, password: string, unionid: string) =>
  doLogin(4, { ...account(username, password), openid: unionid, wxopenid: unionid })
export const loginByWeChat = (code: string) => doLogin(7, { code })

const merchant = '/member/merchant/m'

/** Fails with the reason when the number can't be bound. */
export const checkNewPhone = (phoneNumber: string) => gateway.post(`${merchant}/newPhoneVerification`, { phoneNumber })
export const bindPhone = (binding: { phoneNumber: string, code: string, token?: string }) => gateway.post<boolean>(`${merchant}/bindPhone`, binding)
export const sendEmailCode = (email: string) => gateway.post<boolean>(`${merchant}/sendAuthEmail`, { email })
export const bindEmail = (code: string) => gateway.get<boolean>(`${merchant}/authEmail/${encodeURIComponent(code)}`)
