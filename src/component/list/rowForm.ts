import type { Check, Field } from '../form/fields'

/** A small form that changes a few fields of one row. `RowEditor` draws it. */
export interface RowForm<F extends object = any> {
  title: string
  /** The text of the save button. */
  button?: string
  fields: F
  cells: Field<F>[]
  /** A text below the fields, such as a rule for them. */
  hint?: (fields: F) => string
  /** Only the first rule that is broken is shown as a message. */
  checks: (fields: F) => Check<F>[]
  /** Stores the fields, which have passed the checks. The page must close the editor then. */
  save: (fields: F) => unknown
}
