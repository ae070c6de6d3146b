import { success as done, validate, validate_old } from './appConstants'
import { baseUrl } from './endpointBases'
import { Failure, TakenElsewhere } from './failure'
import { requestGet, type ServletReply } from './request'
import { requireLogin, sessionId, userId } from './session'

/** Asks operation `type` of the older servlet and gives its whole reply. Throws a refusal; offers a login if the session has lapsed. */
export async function servletReply<R extends object>(type: number, params: object = {}) {
  const reply = await requestGet(baseUrl, { type, ...params }) ?? {}
  if (reply.success === done) return reply as ServletReply & R
  if (reply.success !== validate && reply.success !== validate_old) {
    // An operation on several records gives the reason in the first of them.
    const [refused] = Array.isArray(reply.data) ? reply.data as { desc?: string }[] : []
    throw new Failure(refused?.desc || reply.desc)
  }
  uni.showToast({ title: '登录过期', icon: 'none' })
  requireLogin()
  throw new TakenElsewhere()
}

/** Like `servletReply`, with the member's session and id. A few operations want the id as `user_id`. */
export const memberServletReply = <R extends object>(type: number, params: object, user: 'uid' | 'user_id' = 'uid') =>
  servletReply<R>(type, { ...params, sessionid: sessionId(), [user]: userId() })

/** Like `memberServletReply`, but gives only the text that the server wants shown. */
export const memberServlet = async (...asked: Parameters<typeof memberServletReply>) => (await memberServletReply(...asked)).desc ?? ''
