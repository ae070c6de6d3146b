/** Why something failed, in words for the person. An empty text: he has been told already. */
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

/** The text of whatever a request or the phone failed with. */
export function errorText(error: unknown, instead = ''): string {
  if (error instanceof TakenElsewhere) return ''
  const told = (typeof error === 'string' ? { msg: error } : error ?? {}) as { msg?: string, message?: string, errMsg?: string }
  // A lost connection comes in the framework's own words.
  const lost = told.errMsg?.startsWith('request:fail')
  const text = told.msg || told.message || (lost ? instead || '网络出错' : told.errMsg)
  // What stands between the app and a server that is down answers with a web page.
  return !text || text.startsWith('<') ? instead : text
}
