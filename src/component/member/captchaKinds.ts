type Fields = Record<string, unknown>
interface CaptchaKind {
  /** The web page on the mobile web host. */
  path: string
  /** Turns the web page's message into fields for the page below. */
  handBack: (message: string) => Fields
}

/** Reads the message; null if it isn't JSON. */
function passed(message: string) {
  try {
    return JSON.parse(message) as { verify_code: unknown, token: unknown } | null
  }
  catch {
    return null
  }
}

export const captchaKinds = {
  general: {
    path: '/m/captcha/login/verifycode.html',
    handBack(message) {
      const captcha = passed(message)
      return captcha ? { verify_code: captcha.verify_code, back_token: captcha.token, reload: true } : {}
    },
  },
  login: {
    path: '/m/captcha/login/login_verify_code_uni.html',
    handBack: message => ({ verify_from: -111, back_token: message, load: true }),
  },
  register: {
    path: '/m/captcha/verify_code_uni.html',
    handBack(message) {
      const captcha = passed(message)
      return captcha ? { verify_from: captcha.verify_code, back_token: captcha.token } : {}
    },
  },
} satisfies Record<string, CaptchaKind>
