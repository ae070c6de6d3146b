import { expect, it } from 'vitest'
import { plainText } from './htmlSigns'

it.each([
  ['熔指&nbsp;10&plusmn;2，含水率&lt;0.05%', '熔指 10±2，含水率<0.05%'],
  ['80&#176;C &#x2265; &ldquo;食品级&rdquo;', '80°C ≥ “食品级”'],
  ['&amp;lt;b&amp;gt;', '&lt;b&gt;'],
  ['R&D; &constructor; &#xD800;A&B', 'R&D; &constructor; A&B'],
])('reads %s', (given, text) => {
  expect(plainText(given)).toBe(text)
})
