import { describe, expect, it } from 'vitest'
import { cleanHtml, linkAddress } from './cleanHtml'

describe('cleanHtml', () => {
  it.each([
    ['a script', '<p>价格</p><SCRIPT src="https://a.cn/x.js">alert(1)</SCRIPT >涨', '<p>价格</p>涨'],
    ['an unclosed script', '涨<script>alert("<b>")', '涨'],
    ['a script hidden in quotes', '<img alt="><script>x()</script>" src="https://a.cn/1.png">', '<img src="https://a.cn/1.png">'],
    ['event attributes', '<p onclick="x()" OnMouseOver=x() id=a class="fixed">价</p>', '<p>价</p>'],
    ['an event behind a slash', '<img/onerror="x()"/src="https://a.cn/1.png"/>', '<img src="https://a.cn/1.png">'],
    ['frames and plug-ins', '<iframe src="https://a.cn">a</iframe><embed src="a.swf"><object data="a">b</object>后', '后'],
    ['a form', '<form action="https://a.cn"><input name="p"><button>登录</button></form>', '登录'],
    ['a drawing with a script', '<svg onload="x()"><script>x()</script></svg>后', '后'],
    ['the page\'s own parts', '<base href="https://a.cn"><meta http-equiv="refresh" content="0"><link rel=stylesheet href="//a.cn"><title>新</title>文', '文'],
    ['a script link', '<a href="javascript:x()">看</a>', '<a>看</a>'],
    ['a script link in entities', '<a href="&#106;ava&#x73;cript&#58;x()">看</a>', '<a>看</a>'],
    ['a script link with a tab and capitals', '<a href=" Java\tScript:x()">看</a>', '<a>看</a>'],
    ['a data picture', '<img src="data:image/svg+xml,<svg onload=x()>">文', '文'],
    ['a quote that would end the attribute', '<img src="https://a.cn/1.png&quot; onerror=&#34;x()">', '<img src="https://a.cn/1.png%22%20onerror=%22x()">'],
    ['styles that load or cover', '<p style="background:url(https://a.cn/1);position:fixed;color:red;margin-top:-900px;width:expression(x())">价</p>', '<p style="color:red">价</p>'],
    ['an escaped style', '<p style="color:\\75 rl(x);color:&#117;rl(x)">价</p>', '<p>价</p>'],
    ['a comment', '<!-- <b>草稿</b> --><![CDATA[x]]><b>稿</b>', '<b>稿</b>'],
  ])('takes out %s', (_, html, clean) => expect(cleanHtml(html)).toBe(clean))

  it.each([
    ['unclosed tags', '<div><b>涨<p>跌<p>平', '<div><b>涨<p>跌</p><p>平</p></b></div>'],
    ['stray ends', '</div>涨</b>', '涨'],
    ['merged cells and widths', '<table width=900><tr><td colspan="2" align=center style="width:120px">PP</td></tr></table>', '<table><tr><td colspan="2" align="center" style="width:120px">PP</td></tr></table>'],
    ['pictures that load late', '<img src="data:image/gif;base64,R0" data-src="//a.cn/1.png?a=1&amp;b=2">', '<img src="https://a.cn/1.png?a=1&amp;b=2">'],
    ['links for the app', '<A HREF=\'https://a.cn/?q=PC&amp;n="1"\'>看</A>', `<a data-link="${encodeURIComponent('https://a.cn/?q=PC&n=%221%22')}">看</a>`],
    ['links to what the app does', '<a href="{feedback}">反馈</a><a href="tel:400-000-0003">拨打</a><a href="{x}()">看</a>', '<a data-link="%7Bfeedback%7D">反馈</a><a data-link="400-000-0003">拨打</a><a>看</a>'],
    ['line breaks, two at most', '涨<br/><BR>\n<br >跌', '涨<br><br>跌'],
    ['comparisons and signs', '<p>MFR < 5，230&deg;C &lt;b&gt;</p>', '<p>MFR &lt; 5，230°C &lt;b&gt;</p>'],
    ['runs of spaces, not the source\'s own lines', '  <p>PP  7400</p>\n  <p>涨\n    跌</p>', '<p>PP\u00A0 7400</p><p>涨 跌</p>'],
  ])('keeps %s', (_, html, clean) => expect(cleanHtml(html)).toBe(clean))

  it('is quick and doesn\'t nest without end on hostile text', () => {
    const start = process.cpuUsage()
    for (const text of ['<a "', '<a \'', '<div>', '<!--', '<svg', '</script', '<', ' ', '&#', '<img src="']) cleanHtml(text.repeat(50_000))
    expect(cleanHtml('<div>'.repeat(5000)).match(/<div>/g)!.length).toBeLessThan(100)
    expect(process.cpuUsage(start).user / 1000).toBeLessThan(3000)
  })
})

it.each([
  ['HTTPS://a.cn/1', 'HTTPS://a.cn/1'],
  ['/packageNews/newsDetail/newsDetail?id=3', '/packageNews/newsDetail/newsDetail?id=3'],
  ['//a.cn', 'https://a.cn'],
  ['/\\a.cn', ''],
  ['///a.cn', ''],
  ['vbscript:x', ''],
  ['file:///etc/hosts', ''],
  ['1.png', ''],
])('linkAddress makes "%s" "%s"', (given, address) => expect(linkAddress(given)).toBe(address))
