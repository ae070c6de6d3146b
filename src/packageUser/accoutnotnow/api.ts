import { gateway } from '@/core/request'
import { userId } from '@/core/session'

/** Sends the request; the staff closes the account later. */
export const applyForCancellation = (note: string) =>
  gateway.post<unknown>('/portal/leaguerBjph/add', { content: `账号注销申请 ${note}`, field1: 132, userid: userId() })
