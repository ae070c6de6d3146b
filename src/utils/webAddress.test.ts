import { expect, it } from 'vitest'
import { webAddress } from './webAddress'

it.each(['https://a.example/?a=1&b=2', 'HTTP://a.example', '/mobile/m/help/agreement.html'])('shows %s', (address) => {
  expect(webAddress(address)).toBe(address)
})
it.each(['javascript:alert("http://a.example")', ' javascript:alert(1)', 'data:text/html,x', '//a.example', '/\t/a.example', '\n//a.example', 'about:blank', '', undefined])('shows nothing for %s', (address) => {
  expect(webAddress(address)).toBe('')
})
