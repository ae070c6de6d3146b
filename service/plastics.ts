/** The typical properties of each plastic, and how its models differ. */
import { type Grade, random } from './materials'
import { flameRatings, type Property, properties } from './properties'

/** One measured property. */
export interface Line { property: Property, condition: string, result: string }

const measured = ['密度', '熔体流动速率', '吸水率', '成型收缩率', '拉伸强度', '断裂伸长率', '弯曲强度', '弯曲模量', '悬臂梁缺口冲击强度', '热变形温度', '维卡软化温度', '熔点', '极限氧指数', '介电常数', '透光率'] as const
type Measured = typeof measured[number]

/** A plain grade of each plastic: where its melt flow is taken, its flame rating, what it is used for, and its values in the order of `measured`. 0: not measured. */
const plastics: Record<string, [melt: string, rating: string, uses: string, ...values: number[]]> = {
  'PP': ['230°C/2.16kg', 'HB', '家电外壳 汽车内饰 日用品', 0.905, 12, 0.02, 1.5, 34, 150, 42, 1500, 3.5, 58, 152, 163, 17.5, 2.3, 0],
  'LLDPE': ['190°C/2.16kg', 'HB', '薄膜 食品包装', 0.92, 2, 0.01, 2, 12, 600, 0, 250, 0, 0, 100, 122, 17.5, 2.3, 0],
  'LDPE': ['190°C/2.16kg', 'HB', '薄膜 食品包装 电线电缆', 0.923, 2, 0.01, 2.2, 11, 500, 0, 200, 0, 0, 92, 110, 17.5, 2.3, 0],
  'HDPE': ['190°C/2.16kg', 'HB', '管材 瓶盖 日用品', 0.954, 7, 0.01, 2, 26, 500, 24, 1050, 5, 46, 126, 132, 17.5, 2.3, 0],
  'ABS': ['220°C/10kg', 'HB', '家电外壳 玩具 办公设备', 1.05, 22, 0.3, 0.5, 46, 25, 70, 2350, 20, 86, 102, 0, 18.5, 2.9, 0],
  'PC': ['300°C/1.2kg', 'V-2', '照明灯具 电子电器 汽车外饰', 1.2, 10, 0.15, 0.6, 62, 110, 93, 2350, 65, 127, 148, 0, 26, 3, 89],
  'PA6': ['235°C/2.16kg', 'V-2', '电动工具 汽车内饰 运动器材', 1.13, 20, 1.6, 1.2, 76, 60, 100, 2700, 6, 62, 205, 221, 24, 3.6, 0],
  'PA66': ['275°C/2.16kg', 'V-2', '发动机周边 连接器 电动工具', 1.14, 25, 1.3, 1.5, 82, 50, 115, 2900, 5.5, 72, 240, 262, 25, 3.5, 0],
  'POM': ['190°C/2.16kg', 'HB', '汽车内饰 办公设备 运动器材', 1.41, 9, 0.22, 2, 62, 45, 88, 2600, 6.5, 100, 158, 166, 15, 3.7, 0],
  'PVC': ['190°C/10kg', 'V-0', '管材 板材 电线电缆', 1.4, 5, 0.06, 0.4, 50, 80, 85, 2900, 5, 68, 80, 0, 45, 3.1, 0],
  'GPPS': ['200°C/5kg', 'HB', '日用品 文具 食品包装', 1.05, 8, 0.05, 0.5, 46, 2.5, 88, 3200, 1.8, 82, 96, 0, 18, 2.5, 90],
  'HIPS': ['200°C/5kg', 'HB', '家电外壳 玩具 食品包装', 1.04, 6, 0.08, 0.5, 26, 45, 44, 2000, 10, 76, 92, 0, 18, 2.6, 0],
  'PET': ['280°C/2.16kg', 'HB', '食品包装 薄膜 板材', 1.35, 20, 0.16, 0.6, 58, 70, 85, 2600, 4, 68, 0, 250, 21, 3.2, 86],
  'PBT': ['250°C/2.16kg', 'HB', '连接器 电子电器 照明灯具', 1.31, 24, 0.08, 1.8, 56, 50, 85, 2500, 5, 58, 190, 224, 22, 3.2, 0],
  'PMMA': ['230°C/3.8kg', 'HB', '照明灯具 板材 汽车外饰', 1.18, 6, 0.3, 0.5, 70, 5, 110, 3200, 2, 92, 106, 0, 17.5, 2.9, 92],
  'TPU': ['210°C/2.16kg', 'HB', '鞋材 电线电缆 运动器材', 1.2, 18, 0.4, 1, 38, 480, 0, 60, 0, 0, 95, 0, 22, 5, 0],
  'TPE': ['190°C/5kg', 'HB', '玩具 鞋材 医疗器械', 0.94, 12, 0.1, 1.5, 9, 600, 0, 30, 0, 0, 62, 0, 18, 2.4, 0],
  'EVA': ['190°C/2.16kg', 'HB', '鞋材 光伏 薄膜', 0.95, 3, 0.05, 1.2, 14, 700, 0, 40, 0, 0, 62, 84, 18, 2.7, 0],
  'AS(SAN)': ['220°C/10kg', 'HB', '日用品 文具 医疗器械', 1.07, 24, 0.2, 0.4, 72, 3, 115, 3600, 1.8, 92, 106, 0, 18, 2.8, 88],
  'PC/ABS': ['260°C/5kg', 'HB', '汽车内饰 办公设备 充电桩', 1.13, 18, 0.2, 0.6, 54, 80, 85, 2350, 45, 100, 120, 0, 21, 2.9, 0],
  'PPS': ['316°C/5kg', 'V-0', '电子电器 发动机周边 5G通讯', 1.35, 40, 0.02, 1.2, 78, 3, 125, 3800, 2, 108, 0, 281, 44, 3.4, 0],
  'LCP': ['', 'V-0', '连接器 5G通讯', 1.4, 0, 0.03, 0.2, 95, 3, 110, 5500, 12, 170, 0, 285, 40, 3.3, 0],
  'PEEK': ['380°C/5kg', 'V-0', '医疗器械 发动机周边 无人机', 1.3, 20, 0.1, 1.2, 98, 40, 150, 3900, 6, 152, 0, 343, 35, 3.2, 0],
  'MBS': ['200°C/5kg', 'HB', '日用品 玩具 医疗器械', 1, 6, 0.15, 0.4, 32, 40, 50, 1900, 12, 70, 84, 0, 18, 2.7, 89],
}

interface Variant {
  grade: string
  processMethod?: string
  behaviours: string[]
  approvals?: string[]
  /** The factors between its values and those of a plain grade. */
  factors?: Partial<Record<Measured, number>>
}

/** The kinds of model, by the end of their names. */
const variants: Record<string, Variant> = {
  'H': { grade: '注塑级', behaviours: ['高流动', '易脱模'], factors: { 熔体流动速率: 2, 悬臂梁缺口冲击强度: 0.85 } },
  'M': { grade: '挤出级', processMethod: '挤出成型', behaviours: ['尺寸稳定'], factors: { 熔体流动速率: 0.4 } },
  'GP': { grade: '通用级', behaviours: ['易脱模'] },
  'S': { grade: '食品级', behaviours: ['食品接触', '低气味'], approvals: ['FDA', '食品接触'] },
  '30%GF': {
    grade: '增强级',
    behaviours: ['玻纤增强', '高刚性'],
    factors: { 熔体流动速率: 0.4, 吸水率: 0.7, 成型收缩率: 0.3, 拉伸强度: 1.9, 弯曲强度: 1.9, 弯曲模量: 3.2, 介电常数: 1.15, 透光率: 0 },
  },
  'FR': { grade: '阻燃级', behaviours: ['阻燃V0'], approvals: ['UL'], factors: { 密度: 1.04, 悬臂梁缺口冲击强度: 0.75, 极限氧指数: 1.5, 透光率: 0 } },
  'T': { grade: '耐候级', behaviours: ['耐候', '抗紫外线'] },
  'HI': { grade: '注塑级', behaviours: ['高抗冲'], factors: { 悬臂梁缺口冲击强度: 2.2, 拉伸强度: 0.85, 弯曲强度: 0.85, 弯曲模量: 0.85 } },
}

/** These hardly differ between two grades of a plastic. */
const steady: readonly string[] = ['密度', '熔点', '维卡软化温度', '极限氧指数', '介电常数', '透光率'] satisfies Measured[]

const text = (name: string, value: number) => name === '密度' ? value.toPrecision(3) : String(Number(value.toPrecision(value < 10 ? 2 : 3)))
const pick = <T>(list: readonly T[], chance: number) => list[Math.floor(chance * list.length)]!

const endingOf = ({ modelName }: Grade) => modelName.replace(/^[A-Z]\d{3}/, '')
export const variantOf = (grade: Grade) => variants[endingOf(grade)] ?? variants.GP!
export const usesOf = ({ tradeName }: Grade) => plastics[tradeName]![2].split(' ')

/** Gives a grade's measured properties, the same at every start. */
export function measure(grade: Grade): Line[] {
  const [melt, plainRating, , ...typical] = plastics[grade.tradeName]!
  const ending = endingOf(grade)
  const next = random(grade.modelId * 7919)
  const reinforced = ending === '30%GF'
  const values: Record<string, number> = Object.fromEntries(measured.map((name, at) =>
    [name, typical[at]! * (variantOf(grade).factors?.[name] ?? 1) * (1 + (next() - 0.5) * (steady.includes(name) ? 0.006 : 0.12))]))
  if (reinforced) {
    const { 密度: density = 1, 熔点: melting = 0, 热变形温度: bending = 0, 断裂伸长率: elongation = 0 } = values
    Object.assign(values, { 灰分: 30, 密度: 1 / (0.7 / density + 0.3 / 2.55), 热变形温度: melting ? melting - 15 : bending + 12, 断裂伸长率: Math.min(elongation, 3) })
  }

  const rating = ending === 'FR' ? 'V-0' : reinforced && plainRating === 'V-2' ? 'HB' : plainRating
  const glow = [650, 750, 850, 960][Math.min(flameRatings.indexOf(rating), 3)]!
  const results: Record<string, string> = {
    ...Object.fromEntries(Object.entries(values).filter(([, value]) => value > 0).map(([name, value]) => [name, text(name, value)])),
    阻燃等级: rating,
    灼热丝可燃性指数: String(glow),
    灼热丝起燃温度: String(glow - 25),
    表面电阻率: `1E${14 + Math.floor(next() * 3)}`,
    体积电阻率: `1E${14 + Math.floor(next() * 3)}`,
    介电强度: String(16 + Math.floor(next() * 16)),
    ...Object.fromEntries(['相比漏电起痕指数', '热丝引燃', '大电流电弧引燃', '高压电弧起痕速率'].map(name => [name, `PLC ${Math.floor(next() * 5)}`])),
    ...(values.透光率 && { 雾度: text('雾度', 0.4 + next()) }),
  }
  const conditions: Record<string, string> = { 熔体流动速率: melt, 阻燃等级: `${pick(['0.8', '1.5', '3.0'], next())}mm` }
  return properties.filter(({ name }) => results[name]).map(property => ({ property, condition: conditions[property.name] ?? property.condition, result: results[property.name]! }))
}
