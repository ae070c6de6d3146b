import { type CountdownTexts, useCountdown } from './useCountdown'

interface SmsRequest {
  phone: string
  /** The token that the captcha gave. */
  code?: string
  deviceCode?: string
  version?: 1
}

interface SmsOptions extends CountdownTexts {
  /** 24 password reset, 25 login, 31 change of phone number, 36 live sign-up, 51 real-name check. */
  type: 24 | 25 | 31 | 36 | 51
  /** The `post` of the page's request client. */
  post: (path: string, body: object) => Promise<string>
  /** True: the countdown starts at once. False: when the server has answered. */
  waitFirst?: boolean
}

/** Sends SMS codes and counts down until the next one may be sent. */
export function useSmsCode({ type, post, waitFirst = false, ...texts }: SmsOptions) {
  /** Send `token` together with the code that the person types. */
  const sms = Object.assign(useCountdown(texts), { token: '', send })
  return sms

  /** Throws when no code was sent. */
  async function send(request: SmsRequest, seconds = 180) {
    if (sms.counting) return
    if (waitFirst) sms.start(seconds)
    try {
      sms.token = await post('/user/validateCode/sendMsg', { ...request, type })
      if (!waitFirst) sms.start(seconds)
    }
    catch (error) {
      sms.stop()
      throw error
    }
  }
}
