import { gateway } from '../core'
import { additiveClasses } from '../labels'
import { grades, manufacturers, suppliers, tradeNames } from '../materials'

const names = (records: { name: string }[]) => records.map(({ name }) => name)
const materials = names(tradeNames)
const each = (words: string[]) => materials.flatMap(material => words.map(word => `${material} ${word}`))

/** What each kind of search knows, by the number the server gives it. */
const keywords: Record<string, string[]> = {
  0: [...materials, ...names(manufacturers), ...grades.map(({ tradeName, modelName }) => `${tradeName} ${modelName}`)],
  1: each(['阻燃级', '注塑级', '增强级', '耐候级']),
  2: each(['再生颗粒', '破碎料', '无料花']),
  3: names(additiveClasses),
  5: each(['黑色母', '白色母', '彩色母']),
  6: suppliers.map(({ supplierName }) => supplierName),
}

const matches = (words: string[], typed: string) => words.filter(word => word.toLowerCase().includes(typed.trim().toLowerCase())).slice(0, 10)

gateway.get('/search/keyword/getMatch', asked => matches(keywords[asked.query('type')] ?? [], asked.query('keyword')))
gateway.get('/search/physicalProperty/getMatch', asked => matches(grades.map(({ tradeName, modelName }) => `${tradeName} ${modelName}`), asked.query('keyword')))
