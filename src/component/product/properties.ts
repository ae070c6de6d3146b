/** A measured property. */
export interface PropertyLine {
  classificationSubclassName: string
  testCondition?: string | null
  testMethodName?: string | null
  testResult?: string | null
  testUnitName?: string | null
}

/** A class of properties on a datasheet, with its lines. */
export interface PropertyClass<L extends PropertyLine = PropertyLine> {
  classificationName: string
  subclass?: L[] | null
}
