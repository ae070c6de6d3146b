import { letters } from './pinyinTable'

export interface LetterGroup<T> { index: string, children: T[] }

/** The initial letter of a name, in pinyin for Chinese; "#" when it begins with neither a letter nor a Chinese character. */
export function getPinyinFirstLetter(name?: string | null) {
  const first = name?.trim()[0] ?? ''
  return /[a-z]/i.test(first) ? first.toUpperCase() : letters[first.charCodeAt(0) - 0x4E00] ?? '#'
}

/** Groups records by the initial letters of their names: A to Z, then "#". */
export function groupByFirstLetter<T extends { name?: string | null }>(records?: T[] | null): LetterGroup<T>[] {
  const groups = new Map<string, T[]>()
  for (const record of records ?? []) {
    const letter = getPinyinFirstLetter(record.name)
    const group = groups.get(letter)
    if (group) group.push(record)
    else groups.set(letter, [record])
  }
  return [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ#'].flatMap(index => groups.has(index) ? { index, children: groups.get(index)! } : [])
}
