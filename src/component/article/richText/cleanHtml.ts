import { decoded, signs } from '@/utils/htmlSigns'
import { webAddress } from '@/utils/webAddress'

const words = (text: string) => new Set(text.split(' '))
/** The tags that stay. Any other is removed, but its text stays. */
const allowed = words('a article aside b big blockquote br caption center code col colgroup dd del div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins li mark ol p pre q s section small span strike strong sub sup table tbody td tfoot th thead tr u ul')
/** Finds what only HTML has: a known tag, or a closing tag. */
const markup = new RegExp(`<(?:!--|/[a-z]|(?:${[...allowed].join('|')}|iframe|script|source|style|svg|video)(?:\\s[^<>]*=|\\s*/?>))`, 'i')
/** Turns a plain text into HTML and keeps its lines; "500<M<1000" is plain text. HTML stays as it is. */
export const asHtml = (text: string) => markup.test(text) ? text : text.trim().replace(/</g, '&lt;').replace(/\r?\n/g, '<br>')

const single = words('br col hr img')
/** The tags that may have a width. A table is as wide as the phone. */
const columns = words('td th col')
const deepest = 60

const attributeRules: Record<string, RegExp> = { colspan: /^\d{1,2}$/, rowspan: /^\d{1,2}$/, align: /^[a-z]+$/i, color: /^#?\w+$/ }
const styleName = /^(?:color|background(?:-color)?|border(?:-\w+)*|margin(?:-\w+)?|padding(?:-\w+)?|font-(?:size|style|weight)|text-(?:align|decoration|indent)|vertical-align|list-style-type)$/
/** Allows words, sizes and colours; nothing that loads, calculates or moves a text over another. */
const styleValue = /^(?:[\w .%#,!]|-(?![\d.])|rgba?\([\d ,.%]+\))+$/i

// One piece of HTML: a comment, an element that goes with its content, a tag, another mark, text. An unfinished one ends with the text.
const pieces = /<!--[\s\S]*?(?:-->|$)|<(audio|iframe|math|noscript|object|script|select|style|svg|template|textarea|title|video|xmp)\b[\s\S]*?(?:<\/\1[^>]*(?:>|$)|$)|<(\/?)([a-z][^\s/>]*)((?:"[^"]*(?:"|$)|'[^']*(?:'|$)|[^"'>])*)(?:>|$)|<[!?/][^>]*(?:>|$)|[^<]+|</gi

/**
 * Makes a server's HTML safe to show: it keeps known tags, harmless styles and web addresses, and closes every tag.
 * Links have their address in `data-link`, so that only the app opens them. `styleOf` gives a tag's style; `bare` tags have no attributes.
 */
export function cleanHtml(html: string, styleOf: (tag: string, bare: boolean) => string = () => '') {
  const open: string[] = []
  let clean = ''
  const closeTo = (level: number) => {
    while (open.length > level) clean += `</${open.pop()}>`
  }

  for (const [piece, , slash, name = '', rest = ''] of html.replace(/[\ud800-\udfff]/gu, '').matchAll(pieces)) {
    const tag = name.toLowerCase()
    if (piece === '<') clean += '&lt;'
    else if (!piece.startsWith('<')) clean += textOf(piece, open.includes('pre'))
    else if (!allowed.has(tag)) continue
    else if (slash) closeTo(open.includes(tag) ? open.lastIndexOf(tag) : open.length)
    else {
      if ((tag === 'p' || tag === 'li') && open[open.length - 1] === tag) closeTo(open.length - 1)
      if (open.length >= deepest) continue
      const given = attributesOf(rest)
      const kept = tag === 'img' ? pictureOf(given) : tag === 'a' ? linkOf(given) : ''
      if (tag === 'img' && !kept) continue
      const looks = [styleOf(tag, !rest.replace('/', '').trim()), safeStyle(tag, given.style)]
      // A picture fits the screen whatever its author wrote.
      if (tag === 'img') looks.reverse()
      const style = looks.filter(Boolean).join(';')
      clean += `<${tag}${kept}${plainAttributes(given)}${style && ` style="${style}"`}>`
      if (!single.has(tag)) open.push(tag)
    }
  }
  closeTo(0)
  return clean.replace(/(?:<br[^>]*>\s*){2,}/g, '<br><br>').trim()
}

/** An http address, or a path on the own host; empty for anything else. */
export function linkAddress(given = '') {
  const address = decoded(given).replace(/[\0-\x1F\x7F]/g, '').trim().replace(/^\/\//, 'https://')
  if (!/^(?:https?:\/\/|\/)[^/\\]/i.test(address)) return ''
  return address.replace(/[ "'<>\\`]/g, sign => `%${sign.charCodeAt(0).toString(16)}`)
}

/** The address of a picture or film; a path gets the service's web host. */
export const mediaAddress = (given?: string) => webAddress(linkAddress(given))

/** A name alone, or one with its value: name="a", name='a' or name=a. */
const attribute = /([^\s"'=/]+)(?:\s*=\s*(?:"([^"]*)|'([^']*)|([^\s"']+)))?/g

export function attributesOf(text: string) {
  const given: Record<string, string | undefined> = {}
  for (const [, name = '', double, single, bare] of text.matchAll(attribute)) {
    given[name.toLowerCase()] ??= double ?? single ?? bare ?? ''
  }
  return given
}
type Given = ReturnType<typeof attributesOf>

/** Pages that load their pictures late keep the address in `data-src`. */
function pictureOf(given: Given) {
  const address = mediaAddress(given.src) || mediaAddress(given['data-src'])
  return address && ` src="${address.replace(/&/g, '&amp;')}"`
}

/** Links without an address, in texts written for this app: an action like `{feedback}`, or a phone number. */
const ownLink = (given = '') => /^(?:tel:)?(\{\w+\}|\+?\d[\d -]{3,18}\d)$/.exec(given.trim())?.[1] ?? ''

function linkOf({ href }: Given) {
  const address = linkAddress(href) || ownLink(href)
  return address && ` data-link="${encodeURIComponent(address)}"`
}

const plainAttributes = (given: Given) => Object.entries(attributeRules)
  .map(([name, rule]) => rule.test(given[name] ?? '') ? ` ${name}="${given[name]}"` : '')
  .join('')

function safeStyle(tag: string, style = '') {
  const mayHave = (name: string) => styleName.test(name) || (name === 'width' && columns.has(tag))
  const rules = style.split(';').map(rule => rule.split(':').map(part => part.trim()))
  return rules
    .filter(([name = '', value = '', more]) => more === undefined && styleValue.test(value) && mayHave(name.toLowerCase()))
    .map(rule => rule.join(':'))
    .join(';')
}

/** Keeps several spaces in a row, but not the line breaks of the source. */
function textOf(text: string, asWritten: boolean) {
  const known = text.replace(/&(\w+);/g, (entity, name: string) => signs[name] ?? entity)
  if (asWritten) return known
  if (/^[ \t\r\n\f]*$/.test(known) && known.includes('\n')) return ''
  return known.replace(/[ \t\r\n\f]+/g, run => run.includes('\n') ? ' ' : `${'\u00A0'.repeat(run.length - 1)} `)
}
