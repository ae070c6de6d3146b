import { modifiedPlastics } from '../catalogue'
import { gateway } from '../core'
import { additiveClasses } from '../labels'
import type { SuggestedGrade, SuggestedQuote } from '../../src/packagePublic/search/api'
import { gradePrice, grades, manufacturers, suppliers, today, tradeNames } from '../materials'
import { cityNamed } from '../regions'
import { deliveryCity, supplyOf } from './quotes'

const names = (records: { name: string }[]) => records.map(({ name }) => name)
const materials = names(tradeNames)
const each = (words: string[]) => materials.flatMap(material => words.map(word => `${material} ${word}`))

/** The keywords of each kind of search, by the server's number. */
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

/** The most searched words. Here the kinds have other numbers. */
const hotWords: Record<string, string[]> = {
  1: ['PP', 'ABS', 'PC', 'PA66', 'HDPE', 'POM', 'LLDPE', 'PBT', '岚海石化', 'PC/ABS'],
  2: ['阻燃PC/ABS', '玻纤增强PA66', '免喷涂', '耐候ASA', '导热尼龙', '低VOC'],
  3: ['再生PP', '再生ABS', '瓶盖料', '无料花', '破碎料', '海洋塑料'],
  5: ['PA66 30%GF', 'PC 阻燃级', 'PP 食品级', '高流动', 'PBT', 'PPS'],
  6: ['PE蜡', '抗氧剂', '阻燃剂', '增韧剂', '光稳定剂', '相容剂'],
}
gateway.get('/portal/hotSearch/gethotSearch/:kind', asked => hotWords[asked.param('kind')] ?? [])
gateway.post('/search/keyword/recordKeywordClick', () => true)

gateway.get('/search/chinaprice/getChinaPriceReCommend', () => [2, 40, 77, 121, 164, 203].map((at): SuggestedQuote => {
  const { id: _, basePrice, ...grade } = grades[at]!
  const cityName = deliveryCity({ market: 0, grade: grades[at]! })
  return { ...grade, typeId: 0, ifFupai: 0, cityId: cityNamed(cityName).id, cityName, supplierName: '', price: gradePrice(grades[at]!, today()), supplierCount: supplyOf(grade) }
}))
gateway.get('/search/gx/GxReCommend', () => modifiedPlastics.rows.filter(({ status }) => status === 0).slice(0, 5).map((plastic): SuggestedGrade => ({
  id: plastic.id,
  pmId: plastic.tradeNameId ?? '',
  zzId: plastic.manufacturerId ?? '',
  xhId: plastic.modelId ?? '',
  pmName: plastic.tradeName ?? '',
  zzName: plastic.manufacturerName ?? '',
  xhName: plastic.modelName ?? '',
  ownerName: plastic.supplierName ?? '',
  pic: plastic.picture?.[0],
  txDescList: plastic.materialBehaviors,
  anliDescList: plastic.applicationAreas,
})))
gateway.post('/search/gx/clickRecommend', () => true)
