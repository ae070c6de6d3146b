/** The basis of the sample data: trade names, producers, their models and prices. */
export interface Named { id: number, name: string }
export interface Grade {
  id: number
  tradeNameId: number
  tradeName: string
  manufacturerId: number
  manufacturerName: string
  modelId: number
  modelName: string
  /** Yuan a tonne, about. */
  basePrice: number
}

/** Gives random numbers that are the same at every start. */
export function random(seed: number) {
  let state = seed >>> 0 || 1
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return state / 2 ** 32
  }
}

const priced: [string, number][] = [
  ['PP', 7400], ['LLDPE', 7900], ['LDPE', 9400], ['HDPE', 7800], ['ABS', 10600], ['PC', 14200], ['PA6', 13100], ['PA66', 18600],
  ['POM', 12800], ['PVC', 5300], ['GPPS', 8700], ['HIPS', 9300], ['PET', 6900], ['PBT', 9900], ['PMMA', 15800], ['TPU', 16400],
  ['TPE', 13900], ['EVA', 11200], ['AS(SAN)', 9800], ['PC/ABS', 15100], ['PPS', 42000], ['LCP', 58000], ['PEEK', 520000], ['MBS', 13600],
]
export const tradeNames: Named[] = priced.map(([name], at) => ({ id: at + 30, name }))

const makers = ['岚海石化', '禾丰化工', '通宁石化', '北屿石化', '东溪塑胶', '南澜化学', '青禾新材', '云岭石化', '金沙湾石化', '临港聚合', '瑞禾工程塑料', '海棠化学']
export const manufacturers: Named[] = makers.map((name, at) => ({ id: at + 201, name }))

const endings = ['H', 'M', 'GP', 'S', '30%GF', 'FR', 'T', 'HI']
/** Nobody reinforces these with glass. */
const withoutGlass = ['LLDPE', 'LDPE', 'HDPE', 'PVC', 'GPPS', 'HIPS', 'PMMA', 'TPU', 'TPE', 'EVA', 'MBS']
function endingOf(tradeName: string, chance: number) {
  const ending = endings[Math.floor(chance * endings.length)]!
  return ending === '30%GF' && withoutGlass.includes(tradeName) ? 'GP' : ending
}

/** Every producer makes some of the trade names, each in a few models. */
export const grades: Grade[] = tradeNames.flatMap((trade, t) => {
  const next = random(trade.id * 97)
  return manufacturers.filter((_, m) => (t + m) % 3 === 0).flatMap(maker =>
    Array.from({ length: 3 }, (_, n) => ({
      id: trade.id * 1000 + maker.id * 10 + n,
      tradeNameId: trade.id,
      tradeName: trade.name,
      manufacturerId: maker.id,
      manufacturerName: maker.name,
      modelId: trade.id * 1000 + maker.id * 10 + n,
      modelName: `${'LHTBDNQY'[Math.floor(next() * 8)]}${Math.floor(next() * 900 + 100)}${endingOf(trade.name, next())}`,
      basePrice: Math.round(priced[t]![1] * (0.92 + next() * 0.16) / 50) * 50,
    })),
  )
})

/** True for a grade that was added because a member has applied for it: these have higher ids. */
export const isNewGrade = ({ modelId }: Pick<Grade, 'modelId'>) => modelId > 100_000

export const gradeOf = (modelId: unknown) => grades.find(grade => grade.modelId === Number(modelId))

const day = 86_400_000
/** An instant as the servers write it: in China's time. */
export const timeText = (at = Date.now()) => new Date(at + 8 * 3_600_000).toISOString().slice(0, 19).replace('T', ' ')
/** Writes how long ago something was. */
export const ageText = (minutes: number) => minutes < 60 ? `${Math.floor(minutes)}分钟前` : minutes < 1440 ? `${Math.floor(minutes / 60)}小时前` : `${Math.floor(minutes / 1440)}天前`
export const daysAgo = (days: number) => timeText(Date.now() - days * day).slice(0, 10)
export const today = () => daysAgo(0)
export const yesterday = () => daysAgo(1)
export const dayBefore = (date: string) => new Date(Date.parse(date) - day).toISOString().slice(0, 10)

/** A price on a day. It moves around the base price, but is the same for every request. */
export function priceOn(basePrice: number, date: string, seed = 0) {
  const n = Math.floor(Date.parse(date) / day)
  const wave = Math.sin((n + seed * 13) / 41) * 0.05 + Math.sin((n + seed * 7) / 11) * 0.018 + (random(n * 1595 + seed)() - 0.5) * 0.012
  return Math.round(basePrice * (1 + wave) / 10) * 10
}

/** What a grade costs on a day. */
export const gradePrice = ({ basePrice, modelId }: Grade, date: string) => priceOn(basePrice, date, modelId * 997)

/** The days from `start` to `end`, both included, the oldest first. */
export function daysBetween(start: string, end: string) {
  const days = []
  for (let at = Date.parse(start); at <= Date.parse(end) && days.length < 5000; at += day) days.push(new Date(at).toISOString().slice(0, 10))
  return days
}

const places = ['东莞', '苏州', '余姚', '宁波', '佛山', '上海', '厦门', '青岛', '深圳', '天津', '成都', '临沂', '广州', '杭州', '惠州', '汕头']
const marks = ['禾林', '岚通', '盛塬', '汇粒', '嘉塑源', '永聚', '润禾', '海粒', '宏原', '众塑', '丰粒', '启塑']
const people = ['林岚', '周禾', '陈田', '许文渊', '郑雨桐', '吴可', '苏晓', '何立新', '邓思齐', '冯一鸣']
/** Invented companies that sell. */
export const suppliers = Array.from({ length: 96 }, (_, at) => ({
  userId: 5001 + at,
  city: places[at % places.length]!,
  supplierName: `${places[at % places.length]}${marks[(at * 5) % marks.length]}${['塑胶', '高分子材料', '塑料贸易', '新材料'][Math.floor(at / 24) % 4]}有限公司`,
  linkman: people[(at * 3) % people.length]!,
  linkmanId: 7001 + at,
  phoneNumber: `139${String(10000000 + at * 7919).slice(-8)}`,
}))
/** True if the service's staff have visited the company. Members of the app have lower ids: never. */
export const isVisited = (userId: number) => userId > 5000 && userId % 4 === 0
/** True if the company has a flagship store. */
export const isFlagship = isVisited
