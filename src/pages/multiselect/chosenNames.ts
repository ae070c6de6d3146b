/** The names that a form passes as chosen before: a list of texts, or one text. */
export const namesIn = (value: unknown) => [value].flat().filter((name): name is string => typeof name === 'string' && name !== '')

/** The fields that the form gets: the names, and the text that it shows. */
export const handedBack = (field: string, names: string[]) => ({
  [field]: names,
  [`display${field[0]!.toUpperCase()}${field.slice(1)}`]: names.join('；'),
})
