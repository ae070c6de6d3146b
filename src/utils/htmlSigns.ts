/** Characters by their names in HTML. These are the ones that the framework's rich text doesn't know. */
export const signs: Record<string, string> = { deg: '°', times: '×', divide: '÷', plusmn: '±', le: '≤', ge: '≥', permil: '‰', micro: 'µ', yen: '¥', copy: '©', reg: '®', trade: '™', sup2: '²', sup3: '³' }
const named: Record<string, string> = { amp: '&', quot: '"', apos: '\'', lt: '<', gt: '>' }
const written = new Map(Object.entries({ ...signs, ...named, nbsp: ' ', ensp: ' ', emsp: ' ', ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’', mdash: '—', ndash: '–', hellip: '…', middot: '·', bull: '•' }))

function numbered(hex?: string, decimal?: string) {
  const code = hex ? parseInt(hex, 16) : Number(decimal)
  return code > 0x10FFFF || (code >= 0xD800 && code < 0xE000) ? '' : String.fromCodePoint(code)
}

/** Decodes HTML's codes in an address as a browser does, also without the final ";". */
export const decoded = (text: string) => text.replace(/&(?:#x([\da-f]+)|#(\d+)|(amp|quot|apos|lt|gt)\b);?/gi, (_, hex, decimal, name) =>
  name ? named[name.toLowerCase()]! : numbered(hex, decimal))

/** Decodes HTML's codes in a text. The result is plain text: never show it as HTML. */
export const plainText = (text: string) => text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (whole, hex, decimal, name) =>
  name ? written.get(name) ?? whole : numbered(hex, decimal))
