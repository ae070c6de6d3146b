/** A class of properties on a datasheet, with its lines. */
export interface PropertyClass {
  classificationName: string
  subclass?: {
    classificationSubclassName: string
    testCondition?: string | null
    testMethodName?: string | null
    testResult?: string | null
    testUnitName?: string | null
  }[] | null
}
