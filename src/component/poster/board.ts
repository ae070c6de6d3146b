/** A picture that the app draws; later `parts` cover earlier ones. Lengths are in points of the board, positions those of the top left corner. */
export interface Board {
  width: number
  height: number
  radius?: number
  parts: BoardPart[]
}

export type BoardPart = { x: number, y: number } & (
  | { picture: string, width: number, height: number }
  | { color: string, width: number, height: number, radius?: number }
  | BoardText
)

export interface BoardText {
  text: string
  size: number
  color: string
  /** `x` is the middle of each line. */
  centred?: true
  /** The text wraps here; else it is one line, however long. */
  width?: number
  /** The most lines; a longer text ends in "…". */
  lines?: number
}

/** Splits a text into lines of at most `width`. It breaks Latin words and numbers only if they are too long for a line. */
export function wrap(text: string, width: number, widthOf: (text: string) => number, limit = Infinity) {
  const lines = ['']
  for (const piece of text.match(/[!-~]+|[^!-~]/g) ?? []) {
    const fits = (more: string) => widthOf(lines.at(-1) + more) <= width
    if (!fits(piece) && lines.at(-1)) lines.push('')
    if (fits(piece)) {
      if (lines.at(-1) || lines.length === 1 || piece !== ' ') lines[lines.length - 1] += piece
      continue
    }
    for (const letter of piece) {
      if (!fits(letter) && lines.at(-1)) lines.push('')
      lines[lines.length - 1] += letter
    }
  }
  if (lines.length <= limit) return lines
  const letters = [...lines[limit - 1]!]
  while (letters.length && widthOf(`${letters.join('')}…`) > width) letters.pop()
  return [...lines.slice(0, limit - 1), `${letters.join('')}…`]
}
