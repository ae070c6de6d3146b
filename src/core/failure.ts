/** An error whose message may be shown to the person; it may be empty. */
export class Failure extends Error {
  constructor(message?: string | null, readonly code?: number) {
    super(message ?? '')
  }
}

/** The request ended because the person was taken to the login, a captcha or the like. Nothing more needs to be shown. */
export class TakenElsewhere extends Failure {
  constructor(code?: number) {
    super('', code)
  }
}

/** True when the server itself refuses; false for a lost network or a lapsed login. */
export const isTurnedDown = (error: unknown) => error instanceof Failure && !(error instanceof TakenElsewhere) && error.code !== undefined

/** Gives the record that was asked for by its id, or nothing when the server doesn't have it any more. */
export const orNone = <T>(record: Promise<T>) => record.catch((error): undefined => {
  if (!isTurnedDown(error)) throw error
})

/** True for reply codes that ask for a login. */
export const asksForLogin = (code: unknown) => [3003, 8011].includes(Number(code))

/** True for reply codes that mean: the member may not see or do this. */
export const isRefusal = (code: unknown) => code === 7008 || code === 8002

/** Finds where JSON, HTML or an error text of the framework begins. */
const machineText = /\{"|\[[{"]|<[!/a-z]|\w+:fail/i

/** Gives the part of a text that can be shown. A text without Chinese is technical: then it gives nothing. */
function plain(text: unknown) {
  const words = String(text ?? '').split(machineText)[0]!.replace(/[\s:：]+$/, '')
  return /[\u4E00-\u9FFF]/.test(words) ? words : ''
}

/** Gives the text to show for a failure: its own, or else `instead`. Empty when the person cancelled or was taken elsewhere. */
export function errorText(error: unknown, instead = ''): string {
  const { msg, message, errMsg, code } = (typeof error === 'string' ? { msg: error } : error ?? {}) as Partial<Record<string, unknown>>
  const told = String(msg || message || errMsg || '')
  // If the person closes the camera without a picture, phones give no reason or only a result code.
  const hasChangedHisMind = /:fail.*(cancel|取消)|choose(Image|Video):fail($|"| .*resultCode)/i.test(told)
  if (error instanceof TakenElsewhere || hasChangedHisMind) return ''
  const text = plain(told) || instead
  if (text) return text
  if (/^(request|uploadFile|downloadFile):fail/.test(told)) return '网络出错'
  return isRefusal(code) ? '您暂无权限' : '请求失败'
}
