import { goLogin } from '@/core/loginHelper'
import { sessionId } from '@/core/session'
import { showInfo } from '@/utils/dialog'

/** True when the member may upload films. Otherwise it shows why not, or opens the login. */
export function mayUpload() {
  if (!sessionId()) {
    goLogin()
    return false
  }
  const review = String(uni.getStorageSync('if_sh'))
  if (review === '1') return true
  showInfo(['0', '2'].includes(review) ? '企业资料暂未审核' : '网络或服务器出现问题，请重试')
  return false
}
