/** The datasheets of the recycled plastics on offer. Suppliers edit them; the samples are derived from the datasheets of new plastics. */
import type { PropertyLine } from '../src/packageZsUser/api/properties'
import { type Listed, type RecycledOffer, recycledPlastics } from './catalogue'
import { resource } from './core'
import { datasheets } from './datasheets'
import type { Line } from './plastics'
import { propertyClasses } from './properties'
import { byClass } from './sheetLines'

type Owned = Omit<PropertyLine, 'id'> & { id: number, rebirthId: number }

/** Factors between a new plastic and a recycled one, which is weaker and whose melt flows faster. */
const left: Record<string, number> = { 悬臂梁缺口冲击强度: 0.7, 拉伸强度: 0.85, 断裂伸长率: 0.6, 熔体流动速率: 1.4 }
const worn = ({ property, result }: Line, offer: number) =>
  left[property.name] ? String(Number((Number(result) * left[property.name]! * (1 + offer % 9 * 0.03)).toPrecision(2))) : result

export const recycledLines = resource<Owned>(recycledPlastics.rows
  .filter(({ physicalProperty }) => physicalProperty)
  .flatMap(({ id, tradeName }) => (datasheets.find(sheet => sheet.tradeName === tradeName)?.lines ?? []).map(line => ({ rebirthId: id, ...line })))
  .map(({ rebirthId, property, condition, result }, at) => {
    const kind = propertyClasses.find(({ children }) => children.includes(property))!
    return {
      id: at + 1,
      rebirthId,
      classificationId: kind.id,
      classificationName: kind.name,
      classificationSubclassId: property.id,
      classificationSubclassName: property.name,
      testCondition: condition,
      testMethodName: property.method,
      testResult: worn({ property, condition, result }, rebirthId),
      testUnitName: property.unit,
    }
  }))

export const recycledSheet = (offer: number) => byClass(recycledLines.rows.filter(({ rebirthId }) => rebirthId === offer))

type Offer = Listed<RecycledOffer>
/** The properties that the offer's form has, too. The form's value counts if the datasheet lacks the property. */
const typed = { 悬臂梁缺口冲击强度: 'impact', 拉伸强度: 'stretch' } as const
const lineOf = ({ id }: Offer, property: string) => recycledLines.rows.find(line => line.rebirthId === id && line.classificationSubclassName === property)
const fieldOf = (property: string) => typed[property as keyof typeof typed]

/** The value of an offer's property; "" if it isn't known. */
export const measureOf = (offer: Offer, property: string) => String(lineOf(offer, property)?.testResult ?? offer[fieldOf(property)] ?? '')
export const strengthsOf = (offer: Offer) => ({ impact: measureOf(offer, '悬臂梁缺口冲击强度'), stretch: measureOf(offer, '拉伸强度') })
/** Copies the values of the form into the datasheet. */
export function takeOver(offer: Offer) {
  for (const [property, field] of Object.entries(typed)) {
    const line = lineOf(offer, property)
    if (line && offer[field]) line.testResult = offer[field]
  }
}

/** An offer's key values in short: 冲击12 拉伸30 熔指8. */
export const keyValuesOf = (offer: Offer) => [['冲击', '悬臂梁缺口冲击强度'], ['拉伸', '拉伸强度'], ['熔指', '熔体流动速率']]
  .flatMap(([name, property]) => measureOf(offer, property!) ? [name + measureOf(offer, property!)] : [])
  .join(' ')
