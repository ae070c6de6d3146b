import { errorText } from '@/core/failure'
import { isAskedToLogIn } from '@/core/session'
import { whileHere } from './useIsHere'

export { errorText }

/** The longest text that fits below a toast's icon. */
const besideIcon = 7

/** The servers' text when a login is missing. */
const logInFirst = '请先登录'

/** Shows a toast; one with a long text has no icon. An empty text shows nothing: `errorText` gives one for what needs no message. */
export function showInfo(text: string, icon: 'none' | 'success' | 'error' = 'none', done?: () => void) {
  if (!text || (text === logInFirst && isAskedToLogIn())) return
  uni.showToast({ title: text, icon: text.length > besideIcon ? 'none' : icon, duration: 1500, mask: true, success: () => done?.() })
}

/** Asks a question; true when the person agrees. */
export async function confirm(title: string, content: string, { ok = '确定', cancel = '取消' } = {}) {
  return (await whileHere(uni.showModal({ title, content, confirmText: ok, cancelText: cancel }))).confirm
}

/** Shows a message until the person confirms it; then true. */
export async function alert(title: string, content: string, ok = '确定') {
  return content !== '' && (await whileHere(uni.showModal({ title, content, showCancel: false, confirmText: ok }))).confirm
}
