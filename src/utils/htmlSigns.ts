/** Signs that HTML knows by name. The renderer of rich text doesn't know these. */
export const signs: Record<string, string> = { deg: '°', times: '×', divide: '÷', plusmn: '±', le: '≤', ge: '≥', permil: '‰', micro: 'µ', yen: '¥', copy: '©', reg: '®', trade: '™', sup2: '²', sup3: '³' }
const named: Record<string, string> = { amp: '&', quot: '"', apos: '\'', lt: '<', gt: '>' }
const written = new Map(Object.entries({ ...signs, ...named, nbsp: ' ', ensp: ' ', emsp: ' ', ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’', mdash: '—', ndash: '–', hellip: '…', middot: '·', bull: '•' }))

function numbered(hex?: string, decimal?: string) {
  const code = hex ? parseInt(hex, 16) : Number(decimal)
  return code > 0x10FFFF || (code >= 0xD800 && code < 0xE000) ? '' : String.fromCodePoint(code)
}

/** An address as a browser would read it; a missing ";" hides nothing. */
export const decoded = (text: string) => text.replace(/&(?:#x([\da-f]+)|#(\d+)|(amp|quot|apos|lt|gt)\b);?/gi, (_, hex, decimal, name) =>
  name ? named[name.toLowerCase()]! : numbered(hex, decimal))

/** A text whose blanks and signs came as HTML writes them. It stays text and is none for a view of HTML. */
export const plainText = (text: string) => text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (whole, hex, decimal, name) =>
  name ? written.get(name) ?? whole : numbered(hex, decimal))
