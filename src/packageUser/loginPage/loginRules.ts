import { firstError, isMobile } from '@/utils/checkHelpers'
import { formatTime } from '@/utils/dates'

export interface LoginForm { phone: string, code: string, password: string }

interface LoginMode { title: string, slogan: string, button: string }

/**
 * The texts of the login page. The last two are for a login that has found no account: it ends by binding a phone number or an existing
 * account.
 */
export const loginModes = {
  normal: { title: '登录', slogan: '新用户手机验证后自动注册', button: '登录' },
  bindPhone: { title: '绑定手机号码', slogan: '请绑定手机号码完成登录', button: '立即绑定' },
  bindAccount: { title: '绑定账号', slogan: '请关联一个岚禾通网账号', button: '立即绑定' },
} satisfies Record<string, LoginMode>

/** "-1" stands for no union id. */
export function loginMode(loginway: string, unionid: string): keyof typeof loginModes {
  if (loginway) return 'bindPhone'
  return unionid && unionid !== '-1' ? 'bindAccount' : 'normal'
}

export const phoneFault = (phone: string) => firstError([
  [!phone, '请输入手机号'],
  [!isMobile(phone), '手机号格式不正确'],
])

export const codeLoginFault = ({ phone, code }: LoginForm) => phoneFault(phone) || (code ? '' : '请输入验证码')

export const passwordLoginFault = ({ phone, password }: LoginForm) => firstError([
  [!phone, '请输入用户名/手机号'],
  [!password, '请输入密码'],
])

/** Makes an id for this device, from the time of its first use and a random text. */
export function newDeviceCode(now = new Date(), chance = Math.random()) {
  return [formatTime(now).replace(/-/g, ''), now.getHours(), now.getMinutes(), now.getSeconds(), chance.toString(36).slice(2)].join('')
}
