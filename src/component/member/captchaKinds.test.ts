import { expect, it } from 'vitest'
import { captchaKinds } from './captchaKinds'

const message = JSON.stringify({ verify_code: '1234', token: 'abc' })

it.each([
  ['general', message, { verify_code: '1234', back_token: 'abc', reload: true }],
  ['general', 'no json', {}],
  ['login', message, { verify_from: -111, back_token: message, load: true }],
  ['register', message, { verify_from: '1234', back_token: 'abc' }],
  ['register', 'null', {}],
] as const)('the %s captcha hands %j back', (kind, text, fields) => {
  expect(captchaKinds[kind].handBack(text)).toEqual(fields)
})
