import { type Grade, gradePrice, grades, type Named, priceOn, tradeNames } from './materials'

/** A grade with ex-factory prices, in yuan a tonne. */
interface ExFactory { eid: number, grade: Grade, areas: string[] }

/** Every area has its price; the first is the one that lists show. */
const areas = [['华东', 0], ['华南', 50], ['华北', -50], ['西南', 100]] as const
export const exFactory: ExFactory[] = grades.filter(({ basePrice }) => basePrice < 20_000).map((grade, at) => ({
  eid: 63001 + at,
  grade,
  areas: areas.slice(0, 1 + at * 3 % areas.length).map(([name]) => name),
}))

/** The ex-factory price on a day: below the market's, and in steps of 50. */
export function exFactoryPrice({ grade }: ExFactory, date: string, area = '华东') {
  const distance = areas.find(([name]) => name === area)?.[1] ?? 0
  return Math.round((gradePrice(grade, date) - 200) / 50) * 50 + distance
}

/** A product at one set of delivery terms, in US dollars a tonne. `eid` names its series of prices. */
export interface WorldPrice {
  eid: number
  product: Named
  /** What a plastic is made for. */
  standard?: Named
  /** Delivery terms like "CFR" and "东南亚". */
  tradeType: string
  market: string
  basePrice: number
}

const terms = [['CFR', '中国', 0], ['CFR', '东南亚', 15], ['CIF', '西北欧', 60], ['FOB', '中东', -35], ['FOB', '美国海湾', -50]] as const

/** Few products are traded at all terms. */
const atTerms = (firstEid: number, products: Omit<WorldPrice, 'eid' | 'tradeType' | 'market'>[]) => products
  .flatMap((product, at) => terms
    .filter((_, t) => (at + t) % 3 !== 2)
    .map(([tradeType, market, distance]) => ({ ...product, tradeType, market, basePrice: product.basePrice + distance })))
  .map((price, at): WorldPrice => ({ eid: firstEid + at, ...price }))

const uses = ['注塑', '薄膜', '拉丝', '中空', '挤出', '瓶级', '管材', '通用'].map((name, at): Named => ({ id: 401 + at, name }))
const plastics: [name: string, uses: string[], price: number][] = [
  ['PP', ['拉丝', '注塑', '薄膜'], 930], ['LLDPE', ['薄膜'], 955], ['LDPE', ['薄膜', '挤出'], 1120], ['HDPE', ['注塑', '中空', '薄膜', '管材'], 940],
  ['ABS', ['注塑', '挤出'], 1290], ['PC/ABS', ['注塑'], 1860], ['PC', ['注塑', '挤出'], 1720], ['PVC', ['通用'], 720], ['GPPS', ['注塑'], 1180],
  ['HIPS', ['注塑'], 1250], ['PET', ['瓶级'], 870], ['EVA', ['薄膜'], 1340], ['PA6', ['注塑'], 1560],
]
export const international = atTerms(61001, plastics.flatMap(([plastic, standards, basePrice]) => standards.map((standard, at) => ({
  product: tradeNames.find(({ name }) => name === plastic)!,
  standard: uses.find(({ name }) => name === standard)!,
  basePrice: basePrice + at * 20,
}))))

const monomerPrices: [string, number][] = [
  ['乙烯', 860], ['丙烯', 830], ['丁二烯', 1060], ['苯乙烯', 1010], ['丙烯腈', 1240], ['氯乙烯', 610], ['双酚A', 1190], ['己内酰胺', 1430],
  ['对二甲苯', 880], ['乙二醇', 530], ['醋酸乙烯', 890], ['甲基丙烯酸甲酯', 1520],
]
export const monomers = atTerms(62001, monomerPrices.map(([name, basePrice], at) => ({ product: { id: 501 + at, name }, basePrice })))

/** "CFR东南亚" */
export const termsOf = ({ tradeType, market }: WorldPrice) => tradeType + market
export const worldPrice = ({ eid, basePrice }: WorldPrice, date: string) => priceOn(basePrice, date, eid)
