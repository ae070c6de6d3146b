import { newBaseUrl } from '@/core/endpointBases'
import { passwordDigest } from '@/core/password'
import { granted } from '@/core/request'
import { requestNew } from '@/core/requestHelpers'

export const updatePassword = (phoneNum: string, password: string, code: string, token: string) =>
  granted(requestNew<boolean>(`${newBaseUrl}/user/leaguer/updatePassword`, { password: passwordDigest(password), phoneNum, code }, 'PUT', { token }))
