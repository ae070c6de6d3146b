import { firstError } from '@/utils/checkHelpers'

/** Tells why the password can't be changed yet; empty when it can. */
export const resetFault = (username: string, password: string) => firstError([
  [password.length < 8, '请设置8-16位，字母+数字的组合密码'],
  [!username, '用户名或密码不能为空'],
  [username.length > 20, '用户名长度超出限制'],
  [password.length > 20, '密码长度超出限制'],
])
