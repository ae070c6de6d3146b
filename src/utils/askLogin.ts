import { goLogin } from '@/core/loginHelper'
import { sessionId } from '@/core/session'
import { confirm } from './dialog'

/** True for a member. For a visitor false, after asking whether he wants to log in. */
export async function askLogin() {
  if (sessionId()) return true
  if (await confirm('提示', '未登录，请确认是否登录？')) goLogin()
  return false
}
