/** What is measured on the recycled plastics on offer, line by line. Their suppliers write it; the first lines are those of a grade of the same plastic. */
import type { PropertyLine } from '../src/packageZsUser/api/properties'
import { recycledPlastics } from './catalogue'
import { resource } from './core'
import { datasheets } from './datasheets'
import { propertyClasses } from './properties'
import { byClass } from './sheetLines'

type Owned = Omit<PropertyLine, 'id'> & { id: number, rebirthId: number }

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
      testResult: result,
      testUnitName: property.unit,
    }
  }))

/** An offer's lines by class. */
export const recycledSheet = (offer: number) => byClass(recycledLines.rows.filter(({ rebirthId }) => rebirthId === offer))
