import { describe, expect, it } from 'vitest'
import { cleanHtml } from '@/component/article/richText/cleanHtml'
import { answerHtml, cutParts } from './markdown'

const sources = [{ url: 'https://a.cn/?a=1&b="2"', site_index: 3 }, { url: 'https://b.cn', site_index: 12 }]
/** As it is drawn, with links as 〔text→address〕 and without styles. */
const drawn = (markdown: string) => cleanHtml(answerHtml(markdown, sources))
  .replace(/ style="[^"]*"/g, '')
  .replace(/<a data-link="([^"]*)">(.*?)<\/a>/g, (_, link, text) => `〔${text.replace(/<.*?>/g, '')}→${decodeURIComponent(link)}〕`)

describe('an answer', () => {
  it.each([
    ['cites known sources', '涨[3]，跌[12]，平[4]', '<p>涨〔3→https://a.cn/?a=1&b=%222%22〕，跌〔12→https://b.cn〕，平[4]</p>'],
    ['cites them in code too', '```\na[3] < b\n```', '<pre><code>a〔3→https://a.cn/?a=1&b=%222%22〕 &lt; b\n</code></pre>'],
    ['lists its sources itself', '[4]: https://c.cn', '<p>[4]: 〔https://c.cn→https://c.cn〕</p>'],
    ['is bold before Chinese text', '**结论：**涨，**报价**稳', '<p><strong>结论：</strong>涨，<strong>报价</strong>稳</p>'],
    ['has ranges of prices', '7400~7500，昨日 7300~7400', '<p>7400~7500，昨日 7300~7400</p>'],
    ['has addresses in Chinese text', '见https://c.cn/pp。涨', '<p>见〔https://c.cn/pp→https://c.cn/pp〕。涨</p>'],
    ['counts on after a paragraph', '1. 一\n\n说明\n\n2. 二', '<ol><li>1. 一</li></ol><p>说明</p><ol><li>2. 二</li></ol>'],
    ['has code that isn\'t complete yet', '```js\nlet a', '<pre><code>let a\n</code></pre>'],
    ['runs nothing', '<img src=x onerror="x()"><script>x()</script>[看](javascript:x())', '<p><a>看</a></p>'],
  ])('%s', (_, markdown, html) => expect(drawn(markdown)).toBe(html))
})

describe('a growing answer', () => {
  const section = (at: number) => `## 第 ${at} 节\n\n${'聚丙烯报价稳中有涨。'.repeat(9)}\n\n| 牌号 | 价格 |\n|---|---|\n| H${at} | 7400 |\n\n1. 分批采购\n2. 关注装置\n\n`
  const text = Array.from({ length: 60 }, (_, at) => section(at)).join('')

  it('changes only at its end, however it is cut into pieces', () => {
    let parts: string[] = []
    for (let end = 0; end < 3000; end += 7) {
      const next = cutParts(text.slice(0, end), parts)
      expect(next.join('')).toBe(text.slice(0, end))
      expect(next.slice(0, Math.max(0, parts.length - 2))).toEqual(parts.slice(0, -2))
      parts = next
    }
    expect(parts).toEqual(cutParts(text.slice(0, 2996)))
  })

  it.each([['*', ''], ['-', ''], ['+', ''], ['3.', '3']])('has no list in a row that begins with "%s" so far', (begun, shown) =>
    expect(drawn(`- 涨\n- ${begun}`)).toBe(`<ul><li>涨</li><li>${shown}</li></ul>`))

  it('is cut in a moment, however long it is', () => {
    const before = cutParts(text)
    const start = process.cpuUsage()
    for (let times = 0; times < 100; times++) cutParts(`${text}涨`, before)
    expect(process.cpuUsage(start).user / 1000 / 100).toBeLessThan(16)
  })

  it('begins anew when another text takes its place', () => expect(cutParts('跌', cutParts(text))).toEqual(['跌']))
})
