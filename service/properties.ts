import type { Named } from './materials'

/** Something that is measured on a plastic. */
export interface Property extends Named {
  unit: string
  method: string
  /** The usual test condition. */
  condition: string
  /** 1: searched by one value, 2: by a range. */
  selectType: 1 | 2
}
interface ClassOfProperties extends Named { children: Property[] }

const ranged = (name: string, unit: string, method: string, condition = ''): Omit<Property, 'id'> => ({ name, unit, method, condition, selectType: 2 })
const single = (name: string, unit: string, method: string, condition = ''): Omit<Property, 'id'> => ({ name, unit, method, condition, selectType: 1 })

/** The flame ratings, the weakest first; a grade is searched for by the thickness at which it reaches one. */
export const flameRatings = ['HB', 'V-2', 'V-1', 'V-0', '5VB', '5VA']
/** A property that UL grades from PLC 0, the best, to PLC 4. */
const graded = (name: string) => single(name, '', 'UL 746A')

const classes: [string, Omit<Property, 'id'>[]][] = [
  ['物理性能', [
    ranged('密度', 'g/cm³', 'ISO 1183', '23°C'),
    ranged('熔体流动速率', 'g/10min', 'ISO 1133'),
    ranged('吸水率', '%', 'ISO 62', '23°C，24h'),
    ranged('成型收缩率', '%', 'ISO 294-4', '流动方向'),
    single('灰分', '%', 'ISO 3451'),
  ]],
  ['机械性能', [
    ranged('拉伸强度', 'MPa', 'ISO 527', '50mm/min'),
    ranged('断裂伸长率', '%', 'ISO 527', '50mm/min'),
    ranged('弯曲强度', 'MPa', 'ISO 178', '2mm/min'),
    ranged('弯曲模量', 'MPa', 'ISO 178', '2mm/min'),
    ranged('悬臂梁缺口冲击强度', 'kJ/m²', 'ISO 180', '23°C'),
  ]],
  ['热性能', [
    ranged('热变形温度', '°C', 'ISO 75', '1.8MPa'),
    ranged('维卡软化温度', '°C', 'ISO 306', 'A50'),
    ranged('熔点', '°C', 'ISO 11357', '10°C/min'),
  ]],
  ['阻燃性能', [
    ranged('极限氧指数', '%', 'ISO 4589'),
    ranged('灼热丝可燃性指数', '°C', 'IEC 60695-2-12', '2.0mm'),
    ranged('灼热丝起燃温度', '°C', 'IEC 60695-2-13', '2.0mm'),
    single('阻燃等级', '', 'UL 94'),
    ...flameRatings.map(rating => ranged(`${rating}级厚度`, 'mm', 'UL 94')),
  ]],
  ['电气性能', [
    ranged('表面电阻率', 'Ω', 'ASTM D257'),
    ranged('体积电阻率', 'Ω·cm', 'ASTM D257'),
    ranged('介电强度', 'kV/mm', 'IEC 60243', '2.0mm'),
    ranged('介电常数', '', 'ASTM D150', '1MHz'),
    graded('相比漏电起痕指数'),
    graded('热丝引燃'),
    graded('大电流电弧引燃'),
    graded('高压电弧起痕速率'),
  ]],
  ['光学性能', [
    ranged('透光率', '%', 'ISO 13468', '2.0mm'),
    ranged('雾度', '%', 'ISO 14782', '2.0mm'),
  ]],
]

/** Keep their order, which gives the ids. The app uses some of these: 405 to 410 for thicknesses, 505 to 508 for what UL grades. */
export const propertyClasses = classes.map(([name, properties], at): ClassOfProperties => ({
  id: at + 1,
  name,
  children: properties.map((property, n) => ({ id: (at + 1) * 100 + n + 1, ...property })),
}))
export const properties = propertyClasses.flatMap(({ children }) => children)
