import { expect, it } from 'vitest'
import { resetFault } from './resetFault'

it.each([
  ['13800000001', '', '请设置8-16位，字母+数字的组合密码'],
  ['', '12345678', '用户名或密码不能为空'],
  ['1'.repeat(21), '12345678', '用户名长度超出限制'],
  ['13800000001', '1'.repeat(21), '密码长度超出限制'],
  ['13800000001', '1'.repeat(20), ''],
])('the account %j with the password %j: %j', (username, password, text) => {
  expect(resetFault(username, password)).toBe(text)
})
