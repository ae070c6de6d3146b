// Version 15 is the last of `marked` that phones with iOS 13 can read.
import { Lexer, Marked } from 'marked'
import type { Source } from './conversation'

const marked = new Marked({
  breaks: true,
  tokenizer: {
    /** Makes `**结论：**涨` bold. By Markdown's rules, which expect a space between words, it isn't. */
    emStrong(src) {
      const [raw, text] = /^\*\*([^\s*](?:[^*\n]*[^\s*])?)\*\*/.exec(src) ?? []
      return raw && text ? { type: 'strong', raw, text, tokens: this.lexer.inlineTokens(text) } : false
    },
    /** Strikes out only between "~~": a single "~" stands between two prices. */
    del: src => src.startsWith('~~') ? false : undefined,
    /** Ends an address where Chinese text follows. */
    url(src) {
      const [raw] = /^https?:\/\/[\w\-.~:/?#@!$&*+,;=%]*[\w/]/i.exec(src) ?? []
      return raw ? { type: 'link', raw, text: raw, href: raw, tokens: [{ type: 'text', raw, text: raw }] } : undefined
    },
    /** Shows a line like `[1]: …` as text. Markdown would take it for a definition and hide it. */
    def: () => undefined,
  },
  renderer: {
    /** Writes the numbers into the text: a list's own numbers would begin at 1 again after every paragraph in between. */
    list({ items, ordered, start }) {
      const rows = items.map((item, at) => this.listitem(item).replace(/^<li>(<p>)?/, begin => ordered ? `${begin}${Number(start) + at}. ` : begin))
      return ordered ? `<ol>${rows.join('')}</ol>` : `<ul>${rows.join('')}</ul>`
    },
  },
})

/** The least number of characters in a part. Shorter parts would be too many, longer ones are slow to draw. */
const partLength = 150

/**
 * Cuts a text between its paragraphs, lists and tables into parts that are drawn separately.
 * `before`: the parts of the text when it was shorter. Only the last two of them may change: a "2" below a list becomes its next row.
 */
export function cutParts(text: string, before: string[] = []): string[] {
  const settled = before.slice(0, -2)
  const start = settled.join('')
  if (!text.startsWith(start)) return cutParts(text)
  let end = start.length
  const begins = [end]
  for (const { raw, type } of new Lexer(marked.defaults).blockTokens(text.slice(end))) {
    if (type !== 'space' && end - begins[begins.length - 1]! > partLength) begins.push(end)
    end += raw.length
  }
  return [...settled, ...begins.map((begin, at) => text.slice(begin, begins[at + 1]))]
}

/** Turns Markdown into HTML. Numbers like [1] become links to their source, if it is known. */
export function answerHtml(markdown: string, sources: Source[]) {
  const urlOf = (number: string) => sources.find(({ site_index }) => site_index === Number(number))?.url
  // A row that has only begun may look like a list in the list: "*" of "**", "-" of "-20", "3." of "3.5". In Safari it would
  // lose its dot by that, so such a sign waits for the next one.
  const whole = markdown.replace(/((?:^|\n) *(?:[-*+]|\d+\.) +)(?:[-*+]|(\d+)[.)])$/, '$1$2')
  // Puts the numbers between characters that no text contains: so they pass through Markdown unchanged, even in code.
  const text = whole.replace(/\[(\d+)\]/g, (tag, number) => urlOf(number) ? `\uE000${number}\uE001` : tag)
  return (marked.parse(text) as string).replace(/\uE000(\d+)\uE001/g, (_, number) => chip(number, urlOf(number) ?? ''))
}

/** The link of a source's number. Its padding makes it large enough for a thumb. */
const chip = (number: string, url: string) =>
  `<a href="${url.replace(/[&"<>]/g, sign => `&#${sign.charCodeAt(0)};`)}" style="padding:10px 2px;text-decoration:none"><span style="padding:1px 6px;border-radius:10px;background:#e8e8e8;color:#555;font-size:12px">${number}</span></a>`

const heading = (size: number, line: number) => `margin:0 0 4px;font-size:${size}px;line-height:${line}px;color:#333`
const cell = 'padding:6px 8px;min-width:3.5em;color:#555;text-align:left'
/** The styles of an answer, by HTML tag. */
export const looks: Record<string, string> = {
  p: 'margin:0 0 4px;font-size:16px;line-height:36px',
  h1: heading(20, 48),
  h2: heading(18, 38),
  h3: heading(16, 36),
  h4: heading(14, 34),
  h5: heading(12, 22),
  h6: heading(12, 22),
  blockquote: 'margin:0 0 8px;padding-left:12px;border-left:4px solid #ddd;color:#777;font-size:16px',
  ul: 'margin:0 0 8px;padding-left:1.4em;color:#555',
  ol: 'margin:0 0 8px;padding-left:0;list-style-type:none;color:#555',
  li: 'color:#555',
  a: 'color:#2598df;text-decoration:underline',
  strong: 'color:#333',
  em: 'color:#333;letter-spacing:0.3em',
  hr: 'height:1px;margin:16px 0;border:none;background:linear-gradient(to right,transparent,#333,transparent)',
  table: 'min-width:100%;margin:4px 0 12px;border-collapse:collapse;font-size:14px;line-height:1.5',
  th: `${cell};border:1px solid #202121`,
  td: `${cell};border:1px solid #555`,
  pre: 'margin:4px 0 12px;padding:12px;border-radius:5px;background:#2d2d2d;color:#ccc;font-size:16px;line-height:1.5;white-space:pre;overflow-x:auto',
}
