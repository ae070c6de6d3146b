import { describe, expect, it } from 'vitest'
import { markText } from './markText'

/** Marked parts stand in brackets. */
const shown = (text: string, word: string) => markText(text, word).map(part => part.marked ? `[${part.text}]` : part.text).join('')

describe('markText', () => {
  it.each([
    ['PC/ABS 阻燃 abs', 'Abs', 'PC/[ABS] 阻燃 [abs]'],
    ['30%GF (C.5)', '(c.5)', '30%GF [(C.5)]'],
    ['AxB', 'A.B', 'AxB'],
    ['<b>PP</b>', 'b', '<[b]>PP</[b]>'],
    ['PP', '', 'PP'],
    ['', 'PP', ''],
  ])('%s with %s', (text, word, marked) => expect(shown(text, word)).toBe(marked))
})
