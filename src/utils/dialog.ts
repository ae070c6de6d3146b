import { errorText } from '@/core/failure'
import { isAskedToLogIn } from '@/core/session'
import { whileHere } from './useIsHere'

export { errorText }

/** So many characters find room below a toast's icon. */
const besideIcon = 7

/** The servers' words where a login is missing. */
const logInFirst = '请先登录'

/** The app's toast; a long text takes the icon's place. A failure without a text has been told already: nothing shows. */
export function showInfo(text: string, icon: 'none' | 'success' | 'error' = 'none', done?: () => void) {
  if (!text || (text === logInFirst && isAskedToLogIn())) return
  uni.showToast({ title: text, icon: text.length > besideIcon ? 'none' : icon, duration: 1500, mask: true, success: () => done?.() })
}

/** Asks; true when the person agreed. */
export async function confirm(title: string, content: string, { ok = '确定', cancel = '取消' } = {}) {
  return (await whileHere(uni.showModal({ title, content, confirmText: ok, cancelText: cancel }))).confirm
}

/** Tells something that must be read; true when it was confirmed. */
export async function alert(title: string, content: string, ok = '确定') {
  return content !== '' && (await whileHere(uni.showModal({ title, content, showCancel: false, confirmText: ok }))).confirm
}
