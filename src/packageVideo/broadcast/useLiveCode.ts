import { onShow } from '@dcloudio/uni-app'
import { pathTo } from '@/core/path'
import { requestData } from '@/core/requestHelpers'
import { openPage } from '@/core/route'
import { pushClientId } from '@/platform/device'
import { isMobile } from '@/utils/checkHelpers'
import { showInfo } from '@/utils/dialog'
import { useAction, withLoading } from '@/utils/useAction'
import { useSmsCode } from '@/utils/useSmsCode'

/** The fields that the captcha page writes into the page below it. */
interface Captcha {
  /** Not 0: it was passed. */
  verify_from: number | string
  /** The token of the captcha, later that of the SMS code. */
  back_token: string
}
/** The value of `verify_from` for a captcha that a request itself has opened. */
const interrupted = -111

/** The SMS code by which a viewer proves his phone number. */
export function useLiveCode(page: Captcha, phone: () => string) {
  const sms = useSmsCode({
    type: 36,
    post: (path, body) => requestData<string>(path, body, 'POST'),
    running: left => `${left}s后重发`,
  })

  const send = useAction(async () => {
    if (sms.counting) return
    await withLoading(sms.send({ phone: phone(), code: page.back_token, deviceCode: pushClientId(), version: 1 }), '加载中')
    page.back_token = sms.token
  })

  const getCode = useAction(async () => {
    if (!isMobile(phone())) return showInfo('手机号有误！')
    const needsCaptcha = await withLoading(requestData<unknown>(pathTo`/user/validateCode/${pushClientId()}`), '加载中')
    if (sms.counting) return
    if (needsCaptcha) openPage('packageUser/registerverifycode/registerverifycode')
    else await send()
  })

  onShow(() => {
    const passed = Number(page.verify_from)
    page.verify_from = 0
    if (passed === interrupted) send.resume()
    else if (passed) send()
  })

  return { sms, getCode }
}
