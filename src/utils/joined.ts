/** The words that are there, a blank between them. */
export const joined = (...words: unknown[]) => words.filter(Boolean).join(' ')
