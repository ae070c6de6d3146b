import { fromWhere } from '@/platform/device'
import { callNumber } from '@/platform/phone'
import { success as done } from './appConstants'
import { appData } from './appData'
import { newLogin } from './endpointBases'
import { asksForLogin, Failure, isRefusal, TakenElsewhere } from './failure'
import { getFingerprint } from './fingerprintHelper'
import { keepOnPhone } from './keepOnPhone'
import { checkPath } from './path'
import { openPage, replacePage } from './route'
import { askToBind, requireLogin, sessionId } from './session'
import { settings } from './settings'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
export type Headers = Record<string, string | number>

/** What the API gateway answers; 200 is success. */
export interface ApiReply<T = unknown> { code: number, msg?: string | null, data: T }
/** What the older servlet answers; `success` "1" is success. */
export interface ServletReply<T = unknown> { success: string, desc?: string, data: T }
/** Reply codes for data that the member may not see. `requestNew` returns the code in place of the data. */
export type Refused = 7008 | 8002
export interface PageReply<T> { records: T[], total?: number, current?: number, pages?: number }

export const refused = (reply: unknown): reply is Refused => isRefusal(reply)

export const commonHeaders = (): Headers => ({
  Authorization: sessionId(),
  fingerprint: getFingerprint(),
  fromwhere: fromWhere(),
  cityid: appData.selectedCity.cityId || '',
})

/** Headers of a form-encoded request without a login. */
export const sessionlessForm = (): Headers => ({
  'content-type': 'application/x-www-form-urlencoded',
  'fromwhere': fromWhere(),
  'cityid': appData.selectedCity.cityId,
})

/** Headers of a form-encoded request by a member. */
export const memberForm = (): Headers => ({ ...sessionlessForm(), Authorization: sessionId() })

/** True when a late reply to an earlier session asks for a login: it must not end the present session. */
export const isOvertaken = (asker: string, reply: unknown) => asker !== sessionId() && asksForLogin((reply as ApiReply | null)?.code)

/** Turns null into an empty text: in a form the platforms would send the word "undefined". */
const formFields = (data: object) => Object.fromEntries(Object.entries(data).map(([name, value]) => [name, value ?? '']))

/** True for the error page of a broken server or proxy, which comes in place of a reply. */
const isErrorPage = ({ statusCode, data }: UniApp.RequestSuccessCallbackResult) =>
  statusCode >= 400 && !(data && typeof data === 'object' && ('code' in data || 'success' in data))

/**
 * Removes the null entries from the lists of a reply, so that pages needn't expect them. The field `kept` and the rows of a table stay as they are.
 * Lists that are matched by position must keep their gaps: ask for them with `gatewayKeeping`, or with `keepHoles` of `http`.
 */
export function withoutHoles<T>(reply: T, kept?: string): T {
  if (typeof reply !== 'object' || reply === null) return reply
  if (Array.isArray(reply)) return reply.filter(entry => entry !== null).map(entry => Array.isArray(entry) ? entry : withoutHoles(entry, kept)) as T
  const fields = reply as Record<string, unknown>
  for (const name of Object.keys(fields)) if (name !== kept) fields[name] = withoutHoles(fields[name], kept)
  return reply
}

/** Sends a request and gives the whole reply, also a refusal. Fails only when no reply comes or the server is broken. */
export async function send(url: string, data: object | string | undefined, method: Method, header: Headers, kept?: string): Promise<unknown> {
  checkPath(url)
  const asker = sessionId()
  return new Promise((done, fail) => uni.request({
    url,
    data: typeof data === 'object' && String(header['content-type']).includes('form') ? formFields(data) : data,
    method,
    header,
    timeout: 60000,
    success(reply) {
      if (isErrorPage(reply)) fail(new Failure('网络出错'))
      else if (isOvertaken(asker, reply.data)) fail(new TakenElsewhere())
      else done(withoutHoles(reply.data, kept))
    },
    fail: () => fail(new Failure('网络出错')),
  }))
}

const holdsAny = (data: unknown) => typeof data === 'object' && data !== null && Object.keys(data).length > 0

type AnyReply<T> = Partial<ApiReply<T> & ServletReply<T>>

/** True for a successful reply. The servlet tells it by `success`, the gateway by `code`, some operations by neither. */
function isDone({ success, code, data }: AnyReply<unknown>) {
  // Older operations have other values for success: a reply with data is never a refusal.
  if (success !== undefined) return String(success) === done || holdsAny(data)
  return code === undefined ? data != null : Number(code) === 200
}

/** Gives the data of a reply from `send`; throws a refusal as a `Failure` with the server's text. */
export function dataOf<T>(given: unknown) {
  const reply = (given ?? {}) as AnyReply<T>
  if (!isDone(reply)) throw new Failure(reply.msg || reply.desc, Number(reply.code))
  return reply.data
}

/** Takes the person to another page or question. The caller's request then fails without a text (`TakenElsewhere`). */
type Handover = (reply: ApiReply, sent: object) => void
type Answer = 'data' | 'code' | 'fail' | Handover

const captcha: Handover = reply => openPage('packageUser/verifycode/verifycode', { code: reply.code })
const loginCaptcha: Handover = () => openPage('packageUser/loginverifycode/loginverifycode')
const login: Handover = () => requireLogin()
const loginAfterLapse: Handover = () => {
  keepOnPhone('showHis', false)
  requireLogin()
}
/** The older clients also fail with a text that the caller shows. */
const loginAndTell: Handover = (reply) => {
  requireLogin()
  throw new Failure(reply.msg || '请先登录', reply.code)
}
/** An outside login, like WeChat's, must first be bound to an account. Without its id the login page asks for the phone number. */
const bind: Handover = ({ data }, sent) => {
  const { openid } = { ...sent, ...data as object | null } as { openid?: string }
  askToBind(openid ?? '')
  replacePage('packageUser/loginPage/index', openid ? { unionid: openid } : { loginway: 'wx' })
}
const hotline: Handover = reply => uni.showModal({
  title: '提示',
  content: reply.msg ?? '',
  confirmText: '拨打热线',
  cancelText: '再想想',
  success: ({ confirm }) => confirm && callNumber(settings.hotline),
})

const each = (codes: number[], answer: Answer) => Object.fromEntries(codes.map(code => [code, answer]))
const verification = [3001, 3010, 3013, 3014]

/** What each client does on a reply code; any other code is a failure with the server's text. */
const clients = {
  requestNew: { ...each([3, ...verification], captcha), ...each([3003, 8011], login), 4007: bind, ...each([7008, 8002], 'code'), 8001: hotline },
  requestNew2: { ...each([3, ...verification], captcha), 3003: login, 4007: bind, 8001: hotline },
  requestData: { ...each([3, ...verification], captcha), 3003: login, 8011: loginAfterLapse, 4007: bind },
  helpersNew: { ...each(verification, loginCaptcha), ...each([3003, 8011], loginAndTell), 4007: bind, ...each([7008, 8002], 'code'), 8001: hotline },
  helpersData: { ...each(verification, loginCaptcha), 3003: loginAndTell, 4007: bind },
} satisfies Record<string, Record<number, Answer>>
type ClientName = keyof typeof clients

export function answer(client: ClientName, reply: ApiReply, sent: object = {}): unknown {
  const code = Number(reply?.code)
  const how: Answer = code === 200 ? 'data' : (clients[client] as Record<number, Answer>)[code] ?? 'fail'
  if (how === 'data') return reply.data
  if (how === 'code') return code
  // With a text, the captcha's code only means that the text is shown.
  if (how === 'fail' || (how === captcha && reply.msg !== '')) throw new Failure(reply?.msg, code)
  how(reply, sent)
  throw new TakenElsewhere(code)
}

/** Replaces all common headers; empty: the common ones are sent. */
type OwnHeaders = Headers | ''

/** Asks a whole address and gives the data, or the bare code when the member may not see it (`refused`). Most pages use `gateway`. */
export async function requestNew<T>(url: string, data: object = {}, method: Method = 'GET', header: OwnHeaders = '') {
  return answer('requestNew', await send(url, data, method, header || commonHeaders()) as ApiReply, data) as T | Refused
}

/** Like `requestNew`, but gives the whole reply, whatever its code. */
export async function requestNew2<T>(url: string, data: object = {}, method: Method = 'GET', header: OwnHeaders = '') {
  const reply = await send(url, data, method, header || commonHeaders()) as ApiReply<T>
  try {
    answer('requestNew2', reply, data)
  }
  catch { /* The caller checks the code. */ }
  return reply
}

/** Asks the gateway without a session. */
export async function requestData<T>(path: string, data: object = {}, method: Method = 'GET', header: OwnHeaders = '') {
  const anonymous = { ...commonHeaders(), 'Authorization': '', 'content-type': 'application/json' }
  return answer('requestData', await send(newLogin + path, data, method, header || anonymous) as ApiReply, data) as T
}

/** Asks the older servlet and gives the whole reply: check its `success`, or use `servletReply`. */
export async function requestGet<T>(url: string, data: object = {}) {
  return await send(url, data, 'GET', commonHeaders()) as ServletReply<T>
}

/** Makes a client that takes paths and throws every refusal as a `Failure` with the server's text. */
export function byPath(client: 'requestNew' | 'helpersNew', kept?: string) {
  const by = (method: Method) => async <T>(path: string, data: object = {}, header: OwnHeaders = '') => {
    const reply = await send(newLogin + path, data, method, header || commonHeaders(), kept) as ApiReply
    const code = Number(reply?.code)
    if (isRefusal(code)) throw new Failure(reply.msg, code)
    return answer(client, reply, data) as T
  }
  return { get: by('GET'), post: by('POST'), put: by('PUT'), delete: by('DELETE') }
}
/** How most pages ask the API gateway. `http` is for those that need more of a refusal than its text. */
export const gateway = byPath('requestNew')
/** Like `gateway`, but the lists in this field of the reply keep their null entries. */
export const gatewayKeeping = (field: string) => byPath('requestNew', field)
