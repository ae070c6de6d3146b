import { expect, it } from 'vitest'
import { codeLoginFault, loginMode, newDeviceCode, passwordLoginFault } from './loginRules'

it.each([
  ['', '', 'normal'],
  ['', '-1', 'normal'],
  ['', 'wx-1', 'bindAccount'],
  ['oneclick', 'wx-1', 'bindPhone'],
])('the way %j and the union id %j make the mode %s', (loginway, unionid, mode) => {
  expect(loginMode(loginway, unionid)).toBe(mode)
})

it.each([
  [codeLoginFault, '', '1234', '请输入手机号'],
  [codeLoginFault, '1380000000', '1234', '手机号格式不正确'],
  [codeLoginFault, '23800000001', '1234', '手机号格式不正确'],
  [codeLoginFault, '13800000001', '', '请输入验证码'],
  [codeLoginFault, '13800000001', '1234', ''],
  [passwordLoginFault, '', 'secret', '请输入用户名/手机号'],
  [passwordLoginFault, 'lin', '', '请输入密码'],
  [passwordLoginFault, 'lin', 'x', ''],
])('%o tells of %j with %j: %j', (fault, phone, secret, text) => {
  expect(fault({ phone, code: secret, password: secret })).toBe(text)
})

it('makes a device code of the moment, without leading zeros in the time of day', () => {
  expect(newDeviceCode(new Date(2024, 4, 27, 9, 30, 5), 0.5)).toBe('202405279305i')
})
