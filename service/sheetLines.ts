import type { OwnLine, SavedLine } from '../src/packageWxb/api/ownSheets'
import { Refusal } from './core'
import { propertyClasses } from './properties'

/** Turns a line from the supplier's editor into a line of his datasheet. */
export function measured({ classificationId, classificationSubclassId, testCondition, testMethod, testResult, testUnit }: Omit<SavedLine, 'id' | 'phId'>) {
  const kind = propertyClasses.find(({ id }) => id === Number(classificationId))
  const property = kind?.children.find(({ id }) => id === Number(classificationSubclassId))
  if (!kind || !property) throw new Refusal(500, '请选择测试项目！')
  return {
    classificationId: kind.id,
    classificationName: kind.name,
    classificationSubclassId: property.id,
    classificationSubclassName: property.name,
    testCondition,
    testMethodName: testMethod,
    testResult,
    testUnitName: testUnit,
  }
}

/** Groups lines by their classes. */
export const byClass = <L extends Pick<OwnLine, 'classificationId'>>(lines: L[]) => propertyClasses
  .map(({ id, name }) => ({ classificationName: name, subclass: lines.filter(line => line.classificationId === id) }))
  .filter(({ subclass }) => subclass.length)
