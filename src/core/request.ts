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
/** Codes that a caller gets in place of the data: the member may not see it. */
export type Refused = 7008 | 8002
export interface PageReply<T> { records: T[], total?: number, current?: number, pages?: number }

export const refused = (reply: unknown): reply is Refused => isRefusal(reply)

export const commonHeaders = (): Headers => ({
  Authorization: sessionId(),
  fingerprint: getFingerprint(),
  fromwhere: fromWhere(),
  cityid: appData.selectedCity.cityId || '',
})

/** For a form that is sent without a login. */
export const sessionlessForm = (): Headers => ({
  'content-type': 'application/x-www-form-urlencoded',
  'fromwhere': fromWhere(),
  'cityid': appData.selectedCity.cityId,
})

/** For a member's form that is sent as one. */
export const memberForm = (): Headers => ({ ...sessionlessForm(), Authorization: sessionId() })

/** True for a late reply that asks a former member, or a former guest, to log in: it must not end the present session. */
export const isOvertaken = (asker: string, reply: unknown) => asker !== sessionId() && asksForLogin((reply as ApiReply | null)?.code)

/** A form can't hold null: the platforms would write the word "undefined". It is sent as an empty text. */
const formFields = (data: object) => Object.fromEntries(Object.entries(data).map(([name, value]) => [name, value ?? '']))

/** The page that a server or something on the way shows when it has broken down, in place of its own reply. */
const isErrorPage = ({ statusCode, data }: UniApp.RequestSuccessCallbackResult) =>
  statusCode >= 400 && !(data && typeof data === 'object' && ('code' in data || 'success' in data))

/** Sends a request; whatever the servers answer is a reply, only silence and broken servers are failures. */
export async function send(url: string, data: object | string | undefined, method: Method, header: Headers): Promise<unknown> {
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
      else done(reply.data)
    },
    fail: () => fail(new Failure('网络出错')),
  }))
}

const holdsAny = (data: unknown) => typeof data === 'object' && data !== null && Object.keys(data).length > 0

type AnyReply<T> = Partial<ApiReply<T> & ServletReply<T>>

/** The servlet says `success`, the gateway `code`, and some say neither. */
function isDone({ success, code, data }: AnyReply<unknown>) {
  // Older operations have other words for success: what comes with data is no refusal.
  if (success !== undefined) return String(success) === done || holdsAny(data)
  return code === undefined ? data != null : Number(code) === 200
}

/** The data of a reply that came by `send`. A refusal is a failure with the server's text. */
export function dataOf<T>(given: unknown) {
  const reply = (given ?? {}) as AnyReply<T>
  if (!isDone(reply)) throw new Failure(reply.msg || reply.desc, Number(reply.code))
  return reply.data
}

/** Takes the person elsewhere. The caller's request ends as a failure that needs no words. */
type Handover = (reply: ApiReply, sent: object) => void
type Answer = 'data' | 'code' | 'fail' | Handover

const captcha: Handover = reply => openPage('packageUser/verifycode/verifycode', { code: reply.code })
const loginCaptcha: Handover = () => openPage('packageUser/loginverifycode/loginverifycode')
const login: Handover = () => requireLogin()
const loginAfterLapse: Handover = () => {
  keepOnPhone('showHis', false)
  requireLogin()
}
/** The older clients also tell the caller. */
const loginAndTell: Handover = (reply) => {
  requireLogin()
  throw new Failure(reply.msg || '请先登录', reply.code)
}
/** An outside login must first be bound to an account; without its id the login page asks for the phone number. */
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
  // A captcha that comes with a text is only told.
  if (how === 'fail' || (how === captcha && reply.msg !== '')) throw new Failure(reply?.msg, code)
  how(reply, sent)
  throw new TakenElsewhere(code)
}

/** An own header set replaces the common one whole. */
type OwnHeaders = Headers | ''

/** The main client: the data of the reply, or the bare code where the member may not see it. */
export async function requestNew<T>(url: string, data: object = {}, method: Method = 'GET', header: OwnHeaders = '') {
  return answer('requestNew', await send(url, data, method, header || commonHeaders()) as ApiReply, data) as T | Refused
}

/** The whole reply, whatever its code. */
export async function requestNew2<T>(url: string, data: object = {}, method: Method = 'GET', header: OwnHeaders = '') {
  const reply = await send(url, data, method, header || commonHeaders()) as ApiReply<T>
  try {
    answer('requestNew2', reply, data)
  }
  catch { /* The caller reads the code himself. */ }
  return reply
}

/** Asks the gateway without a session. */
export async function requestData<T>(path: string, data: object = {}, method: Method = 'GET', header: OwnHeaders = '') {
  const anonymous = { ...commonHeaders(), 'Authorization': '', 'content-type': 'application/json' }
  return answer('requestData', await send(newLogin + path, data, method, header || anonymous) as ApiReply, data) as T
}

/** Asks the older servlet; the caller judges `success`. */
export async function requestGet<T>(url: string, data: object = {}) {
  return await send(url, data, 'GET', commonHeaders()) as ServletReply<T>
}

/** A client by path, for callers to whom a refusal is a failure like any other, with the server's text. */
export function byPath(client: 'requestNew' | 'helpersNew') {
  const by = (method: Method) => async <T>(path: string, data: object = {}, header: OwnHeaders = '') => {
    const reply = await send(newLogin + path, data, method, header || commonHeaders()) as ApiReply
    const code = Number(reply?.code)
    if (isRefusal(code)) throw new Failure(reply.msg, code)
    return answer(client, reply, data) as T
  }
  return { get: by('GET'), post: by('POST'), put: by('PUT'), delete: by('DELETE') }
}
/** How most pages ask the API gateway. `http` is for those that need more of a refusal than its text. */
export const gateway = byPath('requestNew')
