/** Why something failed, in words for the person. An empty text: he has been told already. */
export class Failure extends Error {
  constructor(message = '', readonly code?: number) {
    super(message)
  }
}

/** The person has been taken to the login, a captcha or the like: nothing is left to tell. */
export class TakenElsewhere extends Failure {
  constructor(code: number) {
    super('', code)
  }
}

/** The text of whatever a request or the phone failed with. */
export function errorText(error: unknown, instead = ''): string {
  if (error instanceof TakenElsewhere) return ''
  if (typeof error === 'string') return error || instead
  const told = (error ?? {}) as { msg?: string, message?: string, errMsg?: string }
  // A lost connection comes in the framework's own words.
  const lost = told.errMsg?.startsWith('request:fail')
  return told.msg || told.message || (lost ? instead || '网络出错' : told.errMsg) || instead
}
