/** The property database: a datasheet for every grade, and the ways to find one. */
import type { PropertyClass } from '../src/component/product/properties'
import type { PropertyCondition } from '../src/packageWxb/api/grades'
import { saysAll } from './core'
import { approvals, colours } from './labels'
import { type Grade, grades, manufacturers, type Named, random } from './materials'
import { type Line, measure, usesOf, variantOf } from './plastics'
import { flameRatings, type Property, properties, propertyClasses } from './properties'

/** A grade with its properties. Some operations call its id `groupId` or `phId`. */
export interface Datasheet extends Grade {
  brand: string
  /** 等级 */
  grade: string
  processMethod: string
  /** Several names, joined by "、". */
  materialBehavior: string
  applicationArea: string
  color: string
  authentications: Named[]
  lines: Line[]
}

const brands = ['Lanhel', 'Hefora', 'Tongnil', 'Beyulon', 'Donxera', 'Nanluxa', '', 'Yunlexa', 'Jinsapol', 'Lingapol', 'Ruihelon', '']

function datasheet(grade: Grade): Datasheet {
  const { behaviours, grade: kind, processMethod = '注塑成型', approvals: approved = [] } = variantOf(grade)
  const lines = measure(grade)
  const isClear = lines.some(({ property }) => property.name === '透光率')
  return {
    ...grade,
    brand: brands[manufacturers.findIndex(({ id }) => id === grade.manufacturerId)]!,
    grade: kind,
    processMethod,
    materialBehavior: [...behaviours, ...(isClear ? ['透明'] : [])].join('、'),
    applicationArea: usesOf(grade).join('、'),
    color: isClear ? '透明' : colours[Math.floor(random(grade.modelId * 31)() * 3)]!.name,
    authentications: approvals.filter(({ name }) => name === 'RoHS' || approved.includes(name)),
    lines,
  }
}

export const datasheets = grades.map(datasheet)
/** Adds a new grade to the lists: from now on it can be found and quoted. */
export function takeUp(names: Omit<Grade, 'id' | 'modelId' | 'basePrice'>, kind: string) {
  const id = Math.max(100_000, ...grades.map(({ id }) => id)) + 1
  const grade = { ...names, id, modelId: id, basePrice: grades.find(({ tradeNameId }) => tradeNameId === names.tradeNameId)!.basePrice }
  grades.push(grade)
  datasheets.push({ ...datasheet(grade), grade: kind })
}
export const datasheetOf = (id: unknown) => datasheets.find(sheet => sheet.id === Number(id))

/** A sheet's properties by class, as its pages show them. */
export const propertiesOf = ({ lines }: Datasheet): PropertyClass[] => propertyClasses
  .map(({ name, children }) => ({ classificationName: name, subclass: lines.filter(({ property }) => children.includes(property)).map(shown) }))
  .filter(({ subclass }) => subclass.length)

const shown = ({ property, condition, result }: Line) => ({
  classificationSubclassName: property.name,
  testCondition: condition,
  testMethodName: property.method,
  testResult: result,
  testUnitName: property.unit,
})

/** The properties of two sheets side by side. `sides` are the field names that the page reads. */
export function comparisonOf<Side extends string>(one: Datasheet, two: Datasheet, sides: [Side, Side]) {
  const nothing = { testCondition: '', testMethodName: '', testResult: '', testUnitName: '' }
  const side = ({ lines }: Datasheet, property: Property) => {
    const line = lines.find(line => line.property === property)
    if (!line) return nothing
    const { classificationSubclassName: _, ...values } = shown(line)
    return values
  }
  const isMeasured = (property: Property) => [one, two].some(({ lines }) => lines.some(line => line.property === property))
  return propertyClasses
    .map(({ name, children }) => ({
      classificationName: name,
      subclass: children.filter(isMeasured).map(property => ({
        classificationSubclassName: property.name,
        ...{ [sides[0]]: side(one, property), [sides[1]]: side(two, property) } as Record<Side, typeof nothing>,
      })),
    }))
    .filter(({ subclass }) => subclass.length)
}

/** A sheet's main properties as short texts, for a row of a list. */
export const indicatorsOf = ({ lines }: Datasheet) => lines
  .filter(({ property }) => ['密度', '熔体流动速率', '拉伸强度', '热变形温度'].includes(property.name))
  .map(({ property, result }) => `${property.name} ${result}${property.unit}`)

/** The filters of a search, with the requests' names. Empty ones don't count. */
export interface Wanted {
  keyword?: string
  tradeName?: string
  manufacturerName?: string
  grade?: string
  processMethod?: string
  materialBehavior?: string
  applicationArea?: string
  color?: string
  authentication?: string
  physicalProperty?: PropertyCondition[]
}

/** The sheets that match all filters. */
export const searchDatasheets = ({ keyword = '', physicalProperty = [], ...wanted }: Wanted) => datasheets.filter(sheet =>
  saysAll(wordsOf(sheet), keyword) && Object.entries(facets).every(([field, valuesOf]) => {
    const value = wanted[field as Facet]
    return !value || valuesOf(sheet).includes(value)
  }) && physicalProperty.every(condition => meets(sheet, condition)))

/** The text in which a keyword is searched. */
const wordsOf = ({ tradeName, modelName, manufacturerName, brand, grade, materialBehavior, applicationArea }: Datasheet) =>
  [tradeName, modelName, manufacturerName, brand, grade, materialBehavior, applicationArea].join(' ')

/** For each filter, the values that a sheet has. */
const facets = {
  tradeName: sheet => [sheet.tradeName],
  manufacturerName: sheet => [sheet.manufacturerName],
  grade: sheet => [sheet.grade],
  processMethod: sheet => [sheet.processMethod],
  materialBehavior: sheet => sheet.materialBehavior.split('、'),
  applicationArea: sheet => sheet.applicationArea.split('、'),
  color: sheet => [sheet.color],
  authentication: sheet => sheet.authentications.map(({ name }) => name),
} satisfies Record<string, (sheet: Datasheet) => string[]>
type Facet = keyof typeof facets

/** The values of a facet that occur in these sheets. */
export const facetOf = (sheets: Datasheet[], facet: Facet) => [...new Set(sheets.flatMap(facets[facet]))]

const keyOf = ({ id }: Property) => `property${id}`

function meets({ lines }: Datasheet, condition: PropertyCondition) {
  const property = properties.find(property => keyOf(property) === condition.classificationSubclassName || property.name === condition.classificationSubClassName)
  if (!property) return false
  const wanted = condition.testResult || condition.testCondition
  const [from, to] = [condition.testResultStart ?? condition.testConditionStart, condition.testResultEnd ?? condition.testConditionEnd]
  const rating = property.name.replace('级厚度', '')
  // Flame ratings are searched by the thickness at which a sheet reaches them.
  const found = flameRatings.includes(rating)
    ? lines.find(line => line.property.name === '阻燃等级' && line.result === rating)?.condition
    : lines.find(line => line.property === property)?.result
  if (found === undefined) return false
  if (wanted) return found.toLowerCase() === wanted.trim().toLowerCase()
  const value = Number.parseFloat(found)
  return value >= (from ?? -Infinity) && value <= (to ?? Infinity)
}

/** The properties that can be searched for, as the filter lists them. */
export const searchableProperties = propertyClasses.map(({ id, name, children }) => ({
  id,
  classificationName: name,
  subClass: children.map(property => ({
    id: property.id,
    key: keyOf(property),
    classificationSubclassName: property.name,
    unitName: property.unit,
    selectType: property.selectType,
    testMethod: property.method,
  })),
}))
