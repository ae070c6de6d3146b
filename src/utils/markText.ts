interface Segment { text: string, marked: boolean }

/** Splits a text into parts, `marked` where they are the word in any letter case. */
export function markText(text?: string | null, word = ''): Segment[] {
  // Servers sometimes send a number as a name.
  const whole = String(text ?? '')
  const literal = word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
  const parts = literal ? whole.split(new RegExp(`(${literal})`, 'gi')) : [whole]
  return parts.map((text, at) => ({ text, marked: at % 2 === 1 })).filter(({ text }) => text)
}
