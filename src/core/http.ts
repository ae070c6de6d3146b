import { newBaseUrl } from './endpointBases'
import { asksForLogin, Failure, TakenElsewhere } from './failure'
import { checkPath } from './path'
import { commonHeaders, type Headers, isOvertaken, type Method, withoutHoles } from './request'
import { requireLogin, sessionId } from './session'

interface HttpOptions {
  /** False: the same write may be sent again before this one has ended. */
  dedupe?: boolean
  /** True: the caller handles a missing login; none is offered. */
  skipAuthModal?: boolean
  /** True: the lists of the reply keep their null entries. For lists that are matched by position. */
  keepHoles?: boolean
  header?: Headers
}
interface Sent extends HttpOptions { url: string, method: Method, timeout: number, header: Headers, data?: object }
interface Reply { statusCode: number, data: unknown }
interface Body { code?: number | string | null, msg?: string, message?: string, data?: unknown }

/** A refusal by the server, with its text, code and data. */
export class BizError extends Failure {
  readonly msg: string
  readonly data?: unknown
  readonly statusCode?: number
  constructor(text: string, body: Body, statusCode?: number) {
    super(text, asCode(body.code))
    this.msg = text
    if ('data' in body) this.data = body.data
    if (statusCode !== undefined) this.statusCode = statusCode
  }
}

function asCode(code: Body['code']) {
  return (code == null || code === '' || Number.isNaN(Number(code)) ? code : Number(code)) as number | undefined
}

function read(body: unknown): Body {
  if (typeof body !== 'string') return (body ?? {}) as Body
  try {
    return JSON.parse(body) ?? {}
  }
  catch {
    return { message: body }
  }
}

/**
 * The other client of the API gateway, beside `gateway` of `request`. Take it where a page acts on what a refusal says
 * (`BizError` has its code and data), or invites visitors to log in by itself. It refuses to send the same write twice at once.
 */
export class HttpClient {
  readonly baseUrl = newBaseUrl
  readonly timeout = 60000
  private readonly inFlight = new Set<string>()

  interceptorsRequest(request: Sent) {
    if (sessionId()) Object.assign(request.header, textHeaders())
    return request
  }

  interceptorsResponse(reply: Reply, request: Pick<HttpOptions, 'skipAuthModal' | 'keepHoles'>) {
    const body = read(reply.data)
    if (reply.statusCode < 200 || reply.statusCode > 299) return new BizError(body.message || body.msg || '网络错误', body, reply.statusCode)
    const code = Number(body.code)
    if (code === 200) return request.keepHoles ? body.data : withoutHoles(body.data)
    if (!request.skipAuthModal && asksForLogin(code)) {
      requireLogin()
      throw new TakenElsewhere(code)
    }
    return new BizError(body.msg || body.message || '请求失败', body)
  }

  async request<T>(path: string, options: HttpOptions & { method?: Method, data?: object } = {}): Promise<T> {
    checkPath(path)
    const { header, ...rest } = options
    const request = this.interceptorsRequest({
      method: 'GET',
      ...rest,
      url: this.baseUrl + path,
      timeout: this.timeout,
      header: { ...textHeaders(), ...header },
    })
    if (request.method !== 'GET' && !Object.keys(request.header).some(name => name.toLowerCase() === 'content-type')) {
      request.header['content-type'] = 'application/json'
    }
    const key = [request.url, request.method, JSON.stringify(request.data) ?? ''].join('&')
    const guarded = request.method !== 'GET' && request.dedupe !== false
    if (guarded && this.inFlight.has(key)) throw new Failure('请求已存在，请勿重复提交')
    if (guarded) this.inFlight.add(key)

    const asker = sessionId()
    const reply = await new Promise<Reply>((done, fail) => uni.request({
      url: request.url,
      method: request.method,
      data: request.data,
      header: request.header,
      timeout: request.timeout,
      success: done,
      fail: (lost: { errMsg: string }) => fail(lost.errMsg?.includes('timeout') ? { ...lost, message: '请求超时' } : lost),
      complete: () => guarded && this.inFlight.delete(key),
    }))
    if (isOvertaken(asker, reply.data)) throw new TakenElsewhere()
    const result = this.interceptorsResponse(reply, request)
    if (result instanceof BizError) throw result
    return result as T
  }

  get<T>(path: string, data?: object, options?: HttpOptions) {
    return this.request<T>(path, { ...options, method: 'GET', data })
  }

  post<T>(path: string, data?: object, options?: HttpOptions) {
    return this.request<T>(path, { ...options, method: 'POST', data })
  }

  /** For operations that read, though by POST: the same request may run several times at once. */
  read<T>(path: string, data?: object, options?: HttpOptions) {
    return this.request<T>(path, { ...options, method: 'POST', data, dedupe: false })
  }

  put<T>(path: string, data?: object, options?: HttpOptions) {
    return this.request<T>(path, { ...options, method: 'PUT', data })
  }

  delete<T>(path: string, data?: object, options?: HttpOptions) {
    return this.request<T>(path, { ...options, method: 'DELETE', data })
  }

  all<T>(path: string, data: object | undefined, method: Method, options?: HttpOptions) {
    return this.request<T>(path, { ...options, method, data })
  }
}

const textHeaders = (): Headers => {
  const common = commonHeaders()
  return { ...common, fromwhere: String(common.fromwhere), cityid: String(common.cityid) }
}

export const http = new HttpClient()
