import { firstError } from '@/utils/checkHelpers'

export interface Person {
  /** The pictures of the identity card. */
  idCardA: string
  idCardB: string
  name: string
  idCard: string
  phone: string
  /** The SMS code. */
  code: string
  startIdCardExpireDate: string
  endIdCardExpireDate: string
}

/** Tells what is missing; empty when the person's identity can be checked. */
export const authentFault = (person: Person) => firstError([
  [!person.idCardA, '请上传身份证头像面！'],
  [!person.idCardB, '请上传身份证国徽面！'],
  [!person.name || !person.idCard, '请上传正确的身份证头像面！'],
  [!person.phone, '请输入手机号！'],
  [!person.code, '请输入验证码！'],
  [!person.startIdCardExpireDate || !person.endIdCardExpireDate, '请上传正确的身份证国徽面！'],
])
