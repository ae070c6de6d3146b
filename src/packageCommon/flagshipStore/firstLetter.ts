/** For each letter the range of the Chinese characters that are filed under it. The ranges overlap: the first match counts. */
const ranges: [string, number, number][] = [
  ['A', 0x963F, 0x971C], ['B', 0x535C, 0x84D3], ['C', 0x53C2, 0x9E45], ['D', 0x510B, 0x8C03], ['E', 0x59B8, 0x92E8], ['F', 0x53CD, 0x9D3B],
  ['G', 0x5C45, 0x9F51], ['H', 0x54C8, 0x9878], ['J', 0x4E0C, 0x97A0], ['K', 0x5580, 0x9ED1], ['L', 0x5783, 0x9F86], ['M', 0x551B, 0x9EBB],
  ['N', 0x54EA, 0x9F7F], ['O', 0x5662, 0x759F], ['P', 0x54CD, 0x9FA4], ['Q', 0x4E03, 0x9F8B], ['R', 0x513F, 0x9E4F], ['S', 0x4E02, 0x9EA6],
  ['T', 0x4E47, 0x9C9C], ['W', 0x4E07, 0x9FA0], ['X', 0x5E16, 0x9E7F], ['Y', 0x4E2B, 0x9E7C], ['Z', 0x5E00, 0x9FA3],
]

const getLetterByCode = (code: number) => ranges.find(([, from, to]) => code >= from && code <= to)?.[0] ?? '#'
const getChineseFirstLetter = (code: number) => code >= 0x4E00 && code <= 0x9FA5 ? getLetterByCode(code) : ''

/** The letter under which the service's lists file a name; "#" when it begins with no letter. */
export function getFirstLetter(text?: string | null) {
  if (!text) return '#'
  return getChineseFirstLetter(text.charCodeAt(0)) || (/^[a-z]/i.test(text) ? text[0]!.toUpperCase() : '#')
}

/** Groups records by letter, "#" first. */
export function letterGroups<T extends { name?: string | null }>(records: T[]) {
  const letters = [...new Set(records.map(({ name }) => getFirstLetter(name)))].sort()
  return letters.map(letter => ({ letter, records: records.filter(({ name }) => getFirstLetter(name) === letter) }))
}
