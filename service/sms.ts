import { randomInt } from 'node:crypto'
import { Refusal } from './core'

/** The newest code that each phone got. */
export const lastCodes = new Map<string, string>()
const sent = new Map<string, { phone: string, code: string, type: number, until: number, tries: number }>()

/** Prints an SMS code and gives its token, which the app must send back with the code. */
export function sendCode(phone: string, type: number) {
  if (!/^1\d{10}$/.test(phone)) throw new Refusal(500, '手机号码格式不正确')
  const code = String(randomInt(100000, 1000000))
  const token = `sms-${type}-${randomInt(1e12)}`
  lastCodes.set(phone, code)
  sent.set(token, { phone, code, type, until: Date.now() + 600_000, tries: 5 })
  console.log(`SMS to ${phone}: ${code}`)
  return token
}

/** Refuses unless this phone got the code with this token and, if given, for this `type`. */
export function checkCode(token: unknown, phone: string, code: unknown, type?: number) {
  const message = sent.get(String(token))
  if (!message || message.phone !== phone || (type && message.type !== type) || message.until < Date.now()) throw new Refusal(500, '验证码已失效，请重新获取')
  if (message.code !== String(code)) {
    if (--message.tries === 0) sent.delete(String(token))
    throw new Refusal(500, '验证码错误')
  }
  sent.delete(String(token))
}
