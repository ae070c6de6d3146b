import { expect, it } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { blank, certificationOf, checks, companyOn, dateOf, handedIn, isWorth, restored, typeText } from './certification'

it.each([
  ['20240229', '2024-02-29'],
  ['20230229', ''],
  ['20241301', ''],
  ['20240230', ''],
  ['20240100', ''],
  ['长期', ''],
  [undefined, ''],
])('reads the date %s of a licence as "%s"', (digits, date) => {
  expect(dateOf(digits)).toBe(date)
})

it('takes a stored company with its gaps and hands in its own fields alone', () => {
  const form = certificationOf({ companyName: '禾岚', provinceName: '广东省', cityName: '东莞市', areaName: null, companyTypeOne: '贸易企业', businessLicenseStatus: 3 })
  expect([form.location, typeText(form), form.areaName]).toEqual(['广东省东莞市', '贸易企业', ''])
  expect(Object.keys(handedIn(form))).toHaveLength(18)
  expect(firstError(checks(form))).toBe('请填写企业缩写')
})

it('fills the form from a licence and forgets what belonged to the one before', () => {
  const form = { ...blank(), companyAbbreviation: '旧', companyTypeOne: '贸易企业', cityName: '东莞市', ...companyOn({ name: '禾岚', valid_period: '长期' }) }
  expect(form).toMatchObject({ companyName: '禾岚', companyAbbreviation: '', companyTypeOne: '', cityName: '东莞市', endTime: '' })
  expect([companyOn(null), companyOn({ name: '' })]).toEqual([undefined, undefined])
})

it('goes on with a draft only where it says something', () => {
  expect([isWorth({ step: 2 }), isWorth({ provinceName: '广东省' }), isWorth({ businessLicense: 'a.jpg' })]).toEqual([false, true, true])
  expect(restored({ step: 2, addr: undefined, updatedAt: 5 } as object)).toEqual({ step: 2 })
})
