export interface Segment { text: string, marked: boolean }

/** Cuts a text at every place where the word stands, whatever its letter case. */
export function markText(text = '', word = ''): Segment[] {
  const literal = word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
  const parts = literal ? text.split(new RegExp(`(${literal})`, 'gi')) : [text]
  return parts.map((text, at) => ({ text, marked: at % 2 === 1 })).filter(({ text }) => text)
}
