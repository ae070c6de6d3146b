import { describe, expect, it } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { checks, handedIn, nextStep, qualificationOf, sectionsOf } from './qualification'

const record = {
  idCardFront: 'a.jpg',
  idCardReverse: 'b.jpg',
  name: '周禾',
  idCard: '990101198803051024',
  startIdCardExpireDate: '2018-03-05',
  endIdCardExpireDate: '长期',
  storefrontAuthUrl: 'door.jpg',
  packageAuthUrl: 'promise.jpg',
  companyAuthorizationLetterUrl: 'letter.jpg',
}
const sections = ([linkmanAuthStatus, storefrontAuthStatus, packageAuthStatus]: readonly [number, number, number]) =>
  sectionsOf({ linkmanAuthStatus, storefrontAuthStatus, packageAuthStatus, storefrontAuthFailReason: '照片模糊' })

it.each([
  [[2, 2, 2], 'open'],
  [[1, 2, 1], 'wait'],
  [[2, 2, 3], 'submit'],
  [[1, 0, 2], 'submit'],
  [[2, 5, 2], 'submit'],
] as const)('with the sections at %j the next step is to %s', (codes, step) => {
  expect(nextStep(sections(codes))).toBe(step)
})

it('tells why a section failed, where that was said', () => {
  const { storefront, package: promise } = sections([0, 3, 3])
  expect([storefront.line, promise.line]).toEqual(['照片模糊', '审核未通过，请重新提交'])
})

describe('submitting', () => {
  const full = qualificationOf(record)

  it.each([
    [{}, ''],
    [{ idCardReverse: '', name: '' }, '请上传身份证国徽面'],
    [{ validDate: '2018-03-05 ~ 请选择', endIdCardExpireDate: '' }, '请选择有效期'],
    [{ memberIdentity: 1, letterOssUrl: '' }, '请先完成法人验证'],
    [{ memberIdentity: 1, legalStatus: 1, letterOssUrl: '' }, ''],
    [{ letterOssUrl: '', promiseOssUrl: '' }, '请上传电商经理企业授权书'],
  ] as const)('with %j says "%s"', (fields, fault) => {
    expect(firstError(checks({ ...full, ...fields }, sections([0, 0, 0])))).toBe(fault)
  })

  it('neither checks nor changes what is locked', () => {
    const restored = { ...full, name: '', letterOssUrl: '', storefrontAuthOssUrl: 'new.jpg', promiseOssUrl: 'new.jpg' }
    const locked = sections([2, 1, 3])
    expect(firstError(checks(restored, locked))).toBe('')
    expect(handedIn(restored, full, locked)).toEqual({ ...record, memberIdentity: 0, packageAuthUrl: 'new.jpg' })
  })
})
