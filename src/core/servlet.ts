import { baseUrl } from './endpointBases'
import { Failure, TakenElsewhere } from './failure'
import { requestGet } from './request'
import { requireLogin, sessionId, userId } from './session'

/** Asks the older servlet as the member who is logged in; gives the text to tell. Whose session has lapsed is sent to log in. */
export async function memberServlet(type: number, params: object, user: 'uid' | 'user_id' = 'uid') {
  const { success, desc = '' } = await requestGet(baseUrl, { type, ...params, sessionid: sessionId(), [user]: userId() })
  if (success === '1') return desc
  if (success !== '-1') throw new Failure(desc)
  uni.showToast({ title: '登录过期', icon: 'none' })
  requireLogin()
  throw new TakenElsewhere()
}
