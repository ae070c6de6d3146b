import type { LetterGroup } from '@/utils/pinyin'

/** A heading or a name at its place in the list. */
export interface Line<T> { top: number, letter?: string, row?: T }

/** Places the groups' headings and names below one another. A group without a letter has no heading. */
export function layLines<T>(groups: LetterGroup<T>[], headingHeight: number, rowHeight: number) {
  const lines: Line<T>[] = []
  let height = 0
  for (const { index, children } of groups) {
    if (index) {
      lines.push({ top: height, letter: index })
      height += headingHeight
    }
    for (const row of children) {
      lines.push({ top: height, row })
      height += rowHeight
    }
  }
  return { lines, height }
}

/** The lines that begin from `top` to before `bottom`. */
export function linesBetween<T>(lines: Line<T>[], top: number, bottom: number) {
  return lines.slice(firstFrom(lines, top), firstFrom(lines, bottom))
}

function firstFrom(lines: { top: number }[], top: number) {
  let [low, high] = [0, lines.length]
  while (low < high) {
    const middle = (low + high) >> 1
    if (lines[middle]!.top < top) low = middle + 1
    else high = middle
  }
  return low
}
