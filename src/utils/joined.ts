/** Joins the words that aren't empty with blanks. */
export const joined = (...words: unknown[]) => words.filter(Boolean).join(' ')
