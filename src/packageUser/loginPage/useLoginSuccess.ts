import { onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { keepOnPhone } from '@/core/keepOnPhone'
import { applyLoginResult, noticeLogin, resumePendingAction } from '@/core/loginHelper'
import { goBack, writeBelow } from '@/core/route'
import type { LoginResult } from '@/core/session'
import { showInfo } from '@/utils/dialog'

/** Keeps the session and takes the person back to what he wanted to do, once this page is in front. */
export function useLoginSuccess() {
  let place: 'shown' | 'covered' | 'left' = 'shown'
  let isDone = false
  onShow(() => {
    place = 'shown'
    if (isDone) leave()
  })
  onHide(() => (place = 'covered'))
  onUnload(() => (place = 'left'))

  function leave() {
    isDone = false
    if (resumePendingAction()) return
    writeBelow({ reload: true })
    goBack()
  }

  return function loginSuccess(result?: LoginResult, username = '') {
    if (!applyLoginResult(result)) return
    if (username) keepOnPhone('username', username)
    showInfo('登录成功')
    isDone = true
    if (place === 'shown') leave()
    if (place !== 'left') return
    noticeLogin()
    resumePendingAction()
  }
}
