/** Why something failed, in words for the person, where there are any. */
export class Failure extends Error {
  constructor(message?: string | null, readonly code?: number) {
    super(message ?? '')
  }
}

/** The person has been taken to the login, a captcha or the like: nothing is left to tell. */
export class TakenElsewhere extends Failure {
  constructor(code?: number) {
    super('', code)
  }
}

/** Codes that ask for a login. */
export const asksForLogin = (code: unknown) => [3003, 8011].includes(Number(code))

/** Codes that say that the member may not see or do something. */
export const isRefusal = (code: unknown) => code === 7008 || code === 8002

/** Where JSON, a web page or the framework's own words begin. */
const machineText = /\{"|\[[{"]|<[!/a-z]|\w+:fail/i

/** What of a text is meant for the person: all that he reads is Chinese. */
function plain(text: unknown) {
  const words = String(text ?? '').split(machineText)[0]!.replace(/[\s:：]+$/, '')
  return /[\u4E00-\u9FFF]/.test(words) ? words : ''
}

/** What the person is told of a failure: its own text, else what the caller says. Empty when he knows it already. */
export function errorText(error: unknown, instead = ''): string {
  const { msg, message, errMsg, code } = (typeof error === 'string' ? { msg: error } : error ?? {}) as Partial<Record<string, unknown>>
  const told = String(msg || message || errMsg || '')
  // Where no picture was taken a phone gives no reason, or its result code.
  const hasChangedHisMind = /:fail.*(cancel|取消)|choose(Image|Video):fail($|"| .*resultCode)/i.test(told)
  if (error instanceof TakenElsewhere || hasChangedHisMind) return ''
  const text = plain(told) || instead
  if (text) return text
  if (/^(request|uploadFile|downloadFile):fail/.test(told)) return '网络出错'
  return isRefusal(code) ? '您暂无权限' : '请求失败'
}
