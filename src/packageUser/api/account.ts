import { newBaseUrl } from '@/core/endpointBases'
import { requestNew2 } from '@/core/request'
import { userId } from '@/core/session'

/** The staff closes the account later. */
export const applyForCancellation = (note: string) =>
  requestNew2(`${newBaseUrl}/portal/leaguerBjph/add`, { content: `账号注销申请 ${note}`, field1: 132, userid: userId() }, 'POST')
