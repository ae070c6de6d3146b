interface WeChat {
  launchMiniProgram: (program: { id: string, path: string, type: 0 }) => void
  openCustomerServiceChat: (chat: { corpid: string, url: string }, done: () => void, fail: () => void) => void
}

const weChat = () => new Promise<WeChat | undefined>(found => plus.share.getServices(
  services => found(services.find(({ id }) => String(id) === 'weixin') as unknown as WeChat),
  () => found(undefined),
))

/** True for an error which means that the person has cancelled in WeChat. Its code for that is -2; the texts differ from phone to phone. */
export const isCancelled = ({ errMsg, code }: { errMsg?: string, code?: number }) => code === -2 || /cancel|取消|:-2\]/i.test(errMsg ?? '')

/** Milliseconds that the answer may take once the person is back in the app. */
const patience = 3000

/**
 * Waits for WeChat's answer. If the person returns by the phone's own keys, not by WeChat's button, none comes: then it fails with `text`.
 * If he goes to WeChat once more and finishes there, `hearLate` gets the answer.
 */
export function answerOfWeChat<T>(answer: Promise<T>, text = '', hearLate: (answer: T) => void = () => {}) {
  return new Promise<T>((done, fail) => {
    let waits: ReturnType<typeof setTimeout> | undefined
    let isLate = false
    const rest = () => clearTimeout(waits)
    function wait() {
      rest()
      waits = setTimeout(() => {
        isLate = true
        stop()
        fail({ errMsg: text })
      }, patience)
    }
    function stop() {
      rest()
      uni.offAppShow(wait)
      uni.offAppHide(rest)
    }
    uni.onAppShow(wait)
    // On an iPhone the app may come to the front for a moment before the person has answered in WeChat.
    uni.onAppHide(rest)
    answer.then(given => isLate ? hearLate(given) : done(given), fail).finally(stop)
  })
}

const tellFault = (title: string) => uni.showToast({ title, icon: 'error' })

/** Opens the released version of a mini program; nothing happens on a phone without WeChat. */
export function openMiniProgram(id: string, path: string) {
  // #ifdef APP-PLUS
  weChat().then(app => app?.launchMiniProgram({ id, path, type: 0 }))
  // #endif
  // #ifdef H5
  uni.showModal({ title: '微信小程序', content: `${id} ${path}`, showCancel: false })
  // #endif
}

/** Opens the customer-service chat in WeChat. */
export function openServiceChat(corpid: string, url: string) {
  // #ifdef APP-PLUS
  weChat().then((app) => {
    if (!app) return tellFault('当前环境不支持微信操作')
    app.openCustomerServiceChat({ corpid, url }, () => {}, () => tellFault('打开微信失败，请稍后重试'))
  })
  // #endif
  // #ifdef H5
  uni.showModal({ title: '微信客服', content: url, showCancel: false })
  // #endif
}
