type Word = string | number | null | undefined

/**
 * A text that names something: worded`确定要删除“${name}”吗？`. Servers leave out any name: then nothing stands in its place,
 * nor the quotes or brackets that were to enclose it.
 */
export const worded = ([start = '', ...texts]: TemplateStringsArray, ...words: Word[]) =>
  texts.reduce((told, text, at) => `${told}${words[at] ?? '\0'}${text}`, start).replace(/"\0"|'\0'|“\0”|「\0」|\(\0\)|（\0）|\0/g, '')
