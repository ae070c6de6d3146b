/** A value that a grade must have, or the two between which it must lie. */
export interface PropertyCondition {
  /** The property's key. */
  classificationSubclassName: string
  /** The property's name: the server tells them apart by a capital letter. */
  classificationSubClassName: string
  testMethod: string
  testUnit: string
  testResult?: string
  testResultStart?: number | null
  testResultEnd?: number | null
  /** In place of the result, for properties that are found by what they were tested at. */
  testCondition?: string
  testConditionStart?: number | null
  testConditionEnd?: number | null
}

/** What the grades of the property database are narrowed by; names as texts, empty where nothing was picked. */
export interface GradeFilter {
  pm_name: string
  zz_name: string
  processMethod: string
  grade: string
  auth: string
  physicalProperty: PropertyCondition[]
}
