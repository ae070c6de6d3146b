interface Segment { text: string, marked: boolean }

/** Cuts a text at every place where the word stands, whatever its letter case. */
export function markText(text?: string | null, word = ''): Segment[] {
  // Servers send numbers for names too.
  const whole = String(text ?? '')
  const literal = word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
  const parts = literal ? whole.split(new RegExp(`(${literal})`, 'gi')) : [whole]
  return parts.map((text, at) => ({ text, marked: at % 2 === 1 })).filter(({ text }) => text)
}
