import type { LetterGroup } from '@/utils/pinyin'

/** A letter's heading, or a name with its row, at its place in the list. */
interface Line<T> { top: number, name: string, row?: T }

/** How high a letter's heading and a name stand, in rpx. */
export const heights = { heading: 56, row: 100 }
export const heightOf = (groups: LetterGroup<unknown>[]) =>
  groups.reduce((height, { index, children }) => height + (index ? heights.heading : 0) + children.length * heights.row, 0)

/** Places the groups' headings and names below one another. A group without a letter has no heading. */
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

/** The position of the first line from `top` on. */
export function lineFrom(lines: { top: number }[], top: number) {
  let [low, high] = [0, lines.length]
  while (low < high) {
    const middle = (low + high) >> 1
    if (lines[middle]!.top < top) low = middle + 1
    else high = middle
  }
  return low
}
