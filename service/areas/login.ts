import { createHash, randomInt } from 'node:crypto'
import { spendCaptcha } from '../captcha'
import { type Asked, gateway, Refusal } from '../core'
import { closeSessionsOf, loginResult, type Member, members } from '../members'
import { checkCode, lastCodes, sendCode } from '../sms'

const base64 = (text: string) => Buffer.from(text).toString('base64')
const plain = (text: unknown) => Buffer.from(String(text), 'base64').toString()
const digest = (password: string) => base64(createHash('md5').update(password).digest('hex'))

/** By member id. A member who has registered by SMS has none until he sets one. */
const passwords = new Map(members.map(member => [member.id, digest(member.password)]))
const withPhone = (phone: string) => members.find(member => member.phone === phone)

const smsType = { reset: 24, login: 25, newPhone: 31 }
const minutes = 60_000

/** Devices that have just got a code must solve a captcha before the next one. */
const lately = new Map<string, number>()
const mustProve = (device: string) => (lately.get(device) ?? 0) > Date.now()
const loginTokens = new Map<string, string>()

gateway.get('/user/validateCode/:device', asked => mustProve(asked.param('device')))
gateway.post('/user/validateCode/sendMsg', ({ body, context }) => {
  const type = Number(body.type)
  const device = body.deviceCode || context.req.header('fingerprint') || ''
  const canShowCaptcha = 'code' in body
  if (canShowCaptcha && !spendCaptcha(body.code) && (type === smsType.reset || mustProve(device))) throw new Refusal(3001)
  const token = sendCode(body.phone, type)
  if (device) lately.set(device, Date.now() + 10 * minutes)
  if (type === smsType.login) loginTokens.set(body.phone, token)
  return token
})

/** The failed logins in a row, by account name. */
const faults = new Map<string, { count: number, until: number }>()
function faultsOf(name: string) {
  const known = faults.get(name)
  return known && known.until > Date.now() ? known.count : 0
}
function countFault(name: string) {
  faults.set(name, { count: faultsOf(name) + 1, until: Date.now() + 10 * minutes })
}

function byAccount({ body }: Asked): Member {
  const name = plain(body.username)
  if (faultsOf(name) >= 5) throw new Refusal(500, '密码错误次数过多，账号已锁定，请10分钟后再试')
  const mayAskForCaptcha = body.type === 1
  if (mayAskForCaptcha && faultsOf(name) >= 3 && !spendCaptcha(body.code)) throw new Refusal(3013)
  const member = withPhone(name)
  if (!member || passwords.get(member.id) !== body.password) {
    countFault(name)
    throw new Refusal(500, '用户名或密码错误。')
  }
  return member
}

function byCode({ body, context }: Asked): Member {
  const phone = plain(body.username)
  let token = context.req.header('token')
  if (spendCaptcha(token)) token = loginTokens.get(phone)
  else if (faultsOf(phone) >= 3) throw new Refusal(3013)
  try {
    checkCode(token, phone, body.code, smsType.login)
  }
  catch (error) {
    countFault(phone)
    throw error
  }
  return withPhone(phone) ?? register(phone)
}

function register(phone: string) {
  const member: Member = {
    id: Math.max(...members.map(({ id }) => id)) + 1,
    phone,
    password: '',
    name: `用户${phone.slice(-4)}`,
    company: '',
    certification: {},
    bought: {},
    email: '',
  }
  members.push(member)
  return member
}

function bindWeChat(asked: Asked) {
  const member = byAccount(asked)
  member.unionid = asked.body.openid
  return member
}

function byWeChat({ body }: Asked) {
  const member = members.find(({ unionid }) => unionid && unionid === body.code)
  if (!member && body.code === 'wx-unbound') throw new Refusal(4007, '请先绑定账号', { openid: body.code })
  if (!member) throw new Refusal(500, '用户名或密码错误。')
  return member
}

/** A carrier's token identifies a phone number. Here it is the number itself. */
function byCarrier({ body }: Asked) {
  const member = withPhone(body.code)
  if (!member) throw new Refusal(500, '用户名或密码错误。')
  return member
}

const ways: Record<number, (asked: Asked) => Member> = { 1: byAccount, 2: byCode, 4: bindWeChat, 7: byWeChat, 12: byCarrier }

gateway.post('/user/login/doLogin', (asked) => {
  const way = ways[asked.body.type]
  if (!way) throw new Refusal(500, '暂不支持该登录方式')
  const member = way(asked)
  if (member.cancelled) throw new Refusal(500, '该账号已注销')
  faults.delete(member.phone)
  return loginResult(member)
})

gateway.put('/user/leaguer/updatePassword', ({ body, context }) => {
  checkCode(context.req.header('token'), body.phoneNum, body.code, smsType.reset)
  const member = withPhone(body.phoneNum)
  if (!member || member.cancelled) throw new Refusal(500, '该手机号未注册')
  passwords.set(member.id, body.password)
  faults.delete(member.phone)
  closeSessionsOf(member)
  return true
})

function checkFree(phone: string) {
  if (withPhone(phone)) throw new Refusal(500, '该手机号已被其他账号绑定')
  return true
}
gateway.post('/member/merchant/m/newPhoneVerification', ({ me, body }) => Boolean(me) && checkFree(body.phoneNumber))
gateway.post('/member/merchant/m/bindPhone', ({ me, body }) => {
  checkFree(body.phoneNumber)
  checkCode(body.token, body.phoneNumber, body.code, smsType.newPhone)
  me.phone = body.phoneNumber
  return true
})

const emails = new Map<Member, { email: string, code: string }>()
gateway.post('/member/merchant/m/sendAuthEmail', ({ me, body }) => {
  if (!/^\S+@\S+\.\S+$/.test(body.email)) throw new Refusal(500, '邮箱格式不正确')
  const code = String(randomInt(100000, 1000000))
  emails.set(me, { email: body.email, code })
  lastCodes.set(body.email, code)
  console.log(`E-mail to ${body.email}: ${code}`)
  return true
})
gateway.get('/member/merchant/m/authEmail/:code', (asked) => {
  const sent = emails.get(asked.me)
  if (sent?.code !== asked.param('code')) throw new Refusal(500, '验证码错误')
  emails.delete(asked.me)
  asked.me.email = sent.email
  return true
})
