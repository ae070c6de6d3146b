type Word = string | number | null | undefined

/**
 * Puts names into a text: worded`确定要删除"${name}"吗？`. If a name is missing, as servers may leave out any, the quotes or brackets
 * around it go, too.
 */
export function worded([start = '', ...texts]: TemplateStringsArray, ...words: Word[]) {
  const known = words.map(word => word == null || word === '' ? '\0' : word)
  return texts.reduce((told, text, at) => `${told}${known[at]}${text}`, start).replace(/"\0"|'\0'|「\0」|\(\0\)|（\0）|\0/g, '')
}
