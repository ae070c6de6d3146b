import { expect, it } from 'vitest'
import { contentBlocks } from './contentBlocks'

const shape = (html: string) => contentBlocks(html).map(({ type, value }) => type === 'video' ? value : value.replace(/<[^>]*>/g, ''))

it.each([
  ['two films', '<p>一</p><video src="https://a.cn/1.mp4"></video>二<VIDEO controls><source src="https://a.cn/2.mp4"><source src="https://a.cn/2.webm"></VIDEO><p>三</p>', ['一', 'https://a.cn/1.mp4', '二', 'https://a.cn/2.mp4', '三']],
  ['a film without an address before one that has it', '<video><source type="video/mp4"></video><video><source src="https://a.cn/2.mp4"></video>', ['https://a.cn/2.mp4']],
  ['a film in a paragraph of its own', '<p><video src="https://a.cn/1.mp4"></video></p>', ['https://a.cn/1.mp4']],
  ['a film from nowhere good', '一<video src="javascript:x()" onerror="x()"></video>', ['一']],
  ['no film that was taken out', '一<!-- <video src="https://a.cn/1.mp4"></video> -->二', ['一二']],
  ['a film that never ends', '<video src="https://a.cn/1.mp4">一', ['https://a.cn/1.mp4', '一']],
])('cuts out %s', (_, html, blocks) => expect(shape(html)).toEqual(blocks))

it.each([
  ['500<M<1000\n密度 > 1\r\n<待定>', '500&lt;M&lt;1000<br>密度 > 1<br>&lt;待定>'],
  ['M<1000<br>\n二', '二'],
  ['一\n<b>二</b>', '一 <b>二</b>'],
])('shows what was typed as plain text with its signs and lines: %j', (given, shown) => expect(contentBlocks(given)[0]!.value).toContain(shown))

it('leaves out all that loads from elsewhere where only text is wanted', () => {
  const html = '<p>一<img alt="><img src=https://a.cn/0.png>" src="https://a.cn/1.png"></p><video src="https://a.cn/1.mp4"></video>二'
  expect(contentBlocks(html, {}, true).map(({ value }) => value).join('')).not.toContain('a.cn')
})

it('styles code blocks only where the author hasn\'t', () => {
  expect(contentBlocks('<pre>a\n  b</pre>')[0]!.value).toMatch(/^<pre style="[^"]*#282c34[^"]*">a\n {2}b<\/pre>$/)
  expect(contentBlocks('<pre class="x">a</pre>')[0]!.value).toBe('<pre>a</pre>')
})
