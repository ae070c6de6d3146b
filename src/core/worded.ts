type Word = string | number | null | undefined

/**
 * A text that names something: worded`确定要删除"${name}"吗？`. Servers leave out any name: then nothing stands in its place, nor the
 * quotes or brackets that were to enclose it.
 */
export function worded([start = '', ...texts]: TemplateStringsArray, ...words: Word[]) {
  const known = words.map(word => word == null || word === '' ? '\0' : word)
  return texts.reduce((told, text, at) => `${told}${known[at]}${text}`, start).replace(/"\0"|'\0'|「\0」|\(\0\)|（\0）|\0/g, '')
}
