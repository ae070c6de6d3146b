/** One measured value of a material. */
export interface Measured {
  testResult?: string | null
  testUnitName?: string | null
  testCondition?: string | null
  testMethodName?: string | null
}

/** A class of properties of two materials; each line has them under the names `Side`. */
export interface ComparedClass<Side extends string> {
  classificationName: string
  subclass?: ({ classificationSubclassName: string } & Partial<Record<Side, Measured | null>>)[] | null
}
