import { success as done, validate, validate_old } from './appConstants'
import { baseUrl } from './endpointBases'
import { Failure, TakenElsewhere } from './failure'
import { requestGet, type ServletReply } from './request'
import { requireLogin, sessionId, userId } from './session'

/** The older servlet's whole reply, once it has done as it was asked. Whose session has lapsed is sent to log in. */
export async function servletReply<R extends object>(type: number, params: object = {}) {
  const reply = await requestGet(baseUrl, { type, ...params }) ?? {}
  if (reply.success === done) return reply as ServletReply & R
  if (reply.success !== validate && reply.success !== validate_old) {
    // What was asked for several records tells with the first of them why it was refused.
    const [refused] = Array.isArray(reply.data) ? reply.data as { desc?: string }[] : []
    throw new Failure(refused?.desc || reply.desc)
  }
  uni.showToast({ title: '登录过期', icon: 'none' })
  requireLogin()
  throw new TakenElsewhere()
}

/** The same, asked as the member who is logged in. */
export const memberServletReply = <R extends object>(type: number, params: object, user: 'uid' | 'user_id' = 'uid') =>
  servletReply<R>(type, { ...params, sessionid: sessionId(), [user]: userId() })

/** The same for what gives only a text to tell. */
export const memberServlet = async (...asked: Parameters<typeof memberServletReply>) => (await memberServletReply(...asked)).desc ?? ''
