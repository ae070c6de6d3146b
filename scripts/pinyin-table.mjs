// Makes src/utils/pinyinTable.ts, the pinyin initial of each Chinese character when a name begins with it: `node scripts/pinyin-table.mjs`
import { writeFileSync } from 'node:fs'
import { pinyin } from 'pinyin-pro'

/** Characters that are read differently at the start of a name, by their initial there: 重庆, 番禺, 查氏, 粘合树脂. */
const atStart = {
  B: '泌秘', C: '重長', G: '莞涡', J: '筠', O: '区區', P: '番', Q: '仇郄犍溱', S: '率单單歙', T: '彈',
  W: '圩', X: '厦廈解郗浚荥郇嚣', Y: '於', Z: '曾查藏粘沌枞轧辗',
}
const letterAtStart = new Map(Object.entries(atStart).flatMap(([letter, characters]) => [...characters].map(character => [character, letter])))

function letter(character) {
  const usual = pinyin(character, { toneType: 'none' }).normalize('NFD')[0].toUpperCase()
  return letterAtStart.get(character) ?? (/[A-Z]/.test(usual) ? usual : '#')
}

const first = 0x4E00
const last = 0x9FA5
const letters = Array.from({ length: last - first + 1 }, (_, at) => letter(String.fromCharCode(first + at))).join('')

writeFileSync(new URL('../src/utils/pinyinTable.ts', import.meta.url), `// Made by scripts/pinyin-table.mjs.
/** The initial letters of the characters from U+4E00 on, "#" where there is none. */
export const letters = '${letters}'
`)
