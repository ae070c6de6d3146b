import type { LetterGroup } from '@/utils/pinyin'

/** A line of the list: a letter's heading, or a name with its record in `row`. `top` is its position. */
interface Line<T> { top: number, name: string, row?: T }

/** The heights of a letter's heading and of a name, in rpx. */
export const heights = { heading: 56, row: 100 }
export const heightOf = (groups: LetterGroup<unknown>[]) =>
  groups.reduce((height, { index, children }) => height + (index ? heights.heading : 0) + children.length * heights.row, 0)

/** Turns the groups into lines, one below the other. A group without a letter has no heading. */
export function layLines<T extends { name: string }>(groups: LetterGroup<T>[], headingHeight: number, rowHeight: number) {
  const lines: Line<T>[] = []
  let height = 0
  for (const { index, children } of groups) {
    if (index) {
      lines.push({ top: height, name: index })
      height += headingHeight
    }
    for (const row of children) {
      lines.push({ top: height, name: row.name, row })
      height += rowHeight
    }
  }
  return { lines, height }
}

/** The index of the first line at `top` or below it. */
export function lineFrom(lines: { top: number }[], top: number) {
  let [low, high] = [0, lines.length]
  while (low < high) {
    const middle = (low + high) >> 1
    if (lines[middle]!.top < top) low = middle + 1
    else high = middle
  }
  return low
}
