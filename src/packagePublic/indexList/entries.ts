import type { Entry } from './api'

/** The entries that have the text in their name or description; all for a blank one. */
export function matching(entries: Entry[], text: string) {
  const word = text.trim().toLowerCase()
  return entries.filter(({ name, desc = '' }) => [name, desc].some(part => String(part ?? '').toLowerCase().includes(word)))
}

/** Puts a picked id before the ones picked earlier. */
export const withPick = <T>(recent: T[], id: T) => [id, ...recent.filter(other => other !== id)].slice(0, 20)
