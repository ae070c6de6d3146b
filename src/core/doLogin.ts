import { fromWhere } from '@/platform/device'
import { newLogin } from './endpointBases'
import { refused, requestNew } from './request'
import type { LoginResult } from './session'

/** The server's text when an outside login has no account yet. */
export const noAccount = '用户名或密码错误。'

/** Logs in; `type` is the server's number for the way, `token` belongs to an SMS code. Gives nothing if the member may not log in. */
export async function doLogin(type: number, fields: object, token?: string) {
  const fromwhere = fromWhere()
  const fingerprint: string = uni.getStorageSync('clientid') || uni.getStorageSync('uuid') || ''
  const header = { fingerprint, fromwhere, ...(token !== undefined && { token }) }
  const reply = await requestNew<LoginResult>(`${newLogin}/user/login/doLogin`, { type, fromWhere: fromwhere, ...fields }, 'POST', header)
  return refused(reply) ? undefined : reply
}
