import { asHtml, attributesOf, cleanHtml, mediaAddress } from './cleanHtml'

export interface ContentBlock { type: 'rich-text' | 'video', value: string }

const tableCell = 'border:1px solid #dfe4ea;padding:6px 5px;min-width:3.5em;text-align:left'
const styles: Record<string, string> = {
  img: 'display:block;width:100%;height:auto;margin:12px auto',
  p: 'margin:0.9em 0;text-align:justify',
  h1: 'margin:1.2em 0 0.6em;font-size:1.3em;line-height:1.4',
  h2: 'margin:1.2em 0 0.6em;font-size:1.2em;line-height:1.4',
  h3: 'margin:1.2em 0 0.6em;font-size:1.1em;line-height:1.4',
  h4: 'margin:1em 0 0.5em;font-size:1em',
  ul: 'margin:0.9em 0;padding-left:1.4em',
  ol: 'margin:0.9em 0;padding-left:1.4em',
  figure: 'margin:0',
  figcaption: 'color:var(--muted);font-size:0.85em;text-align:center',
  blockquote: 'margin:0.9em 0;padding:2px 12px;border-left:3px solid #2598df;color:#5c6b7c',
  a: 'color:#2598df',
  table: 'width:100%;border-collapse:collapse;font-size:13px;line-height:1.5',
  td: tableCell,
  th: `${tableCell};background:rgba(31,39,51,0.05)`,
}
/** Only for tags without attributes, to which the author has given no style. */
const bareStyles: Record<string, string> = {
  pre: 'margin:0.9em 0;padding:12px;border-radius:8px;background:#282c34;color:#abb2bf;font-size:13px;line-height:1.5;overflow-x:auto',
  code: 'font-family:Consolas,Monaco,\'Andale Mono\',monospace;white-space:pre',
  div: 'margin:0.5em 0',
}

/** Finds a film's tag with its content; some authors don't close it. */
const videos = /<video\b([^<>]*)>(?:((?:(?!<\/?video\b)[\s\S])*)<\/video\s*>)?/gi

/** Splits an article into texts and films. `looks` replaces the usual styles, by tag; `textOnly` leaves out pictures and films. */
export function contentBlocks(given: string, looks: Record<string, string> = {}, textOnly = false) {
  const styleOf = (tag: string, bare: boolean) => looks[tag] || (bare && bareStyles[tag]) || styles[tag] || ''
  const html = asHtml(given).replace(/<!--[\s\S]*?(?:-->|$)/g, '')
  const blocks: ContentBlock[] = []
  let end = 0
  const addText = (text: string) => {
    const clean = cleanHtml(text, styleOf)
    const value = textOnly ? clean.replace(/<img[^>]*>/g, '') : clean
    if (value.replace(/<(?!img)[^>]*>/g, '').trim()) blocks.push({ type: 'rich-text', value })
  }
  for (const { index, 0: whole, 1: own = '', 2: inside = '' } of html.matchAll(videos)) {
    addText(html.slice(end, index))
    end = index + whole.length
    const sources = [own, ...[...inside.matchAll(/<source\b([^<>]*)>/gi)].map(([, text = '']) => text)]
    const value = sources.map(text => mediaAddress(attributesOf(text).src)).find(Boolean)
    if (value && !textOnly) blocks.push({ type: 'video', value })
  }
  addText(html.slice(end))
  return blocks
}
