import { passwordDigest } from '@/core/password'
import { olderGateway } from '@/core/requestHelpers'

export const updatePassword = (phoneNum: string, password: string, code: string, token: string) =>
  olderGateway.put<boolean>('/user/leaguer/updatePassword', { password: passwordDigest(password), phoneNum, code }, { token })
