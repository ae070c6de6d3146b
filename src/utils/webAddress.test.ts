import { expect, it, vi } from 'vitest'
import { webAddress } from './webAddress'

vi.mock('@/core/settings', () => ({ settings: { webHost: 'https://www.example.com/app' } }))

it.each([
  ['https://a.example/?a=1&b=2'],
  ['HTTP://a.example'],
  [' https://a.example ', 'https://a.example'],
  ['/m/help/agreement.html', 'https://www.example.com/m/help/agreement.html'],
])('shows %s', (address, shown = address) => {
  expect(webAddress(address)).toBe(shown)
})
it.each(['javascript:alert("http://a.example")', ' javascript:alert(1)', 'data:text/html,x', '//a.example', '/\t/a.example', '\n//a.example', 'about:blank', '', undefined])('shows nothing for %s', (address) => {
  expect(webAddress(address)).toBe('')
})
