import type { Check, Field } from '../form/fields'

/** A few fields of one row, to be changed in place. `RowEditor` draws them. */
export interface RowForm<F extends object = any> {
  title: string
  /** What the button says that saves. */
  button?: string
  fields: F
  cells: Field<F>[]
  /** A rule that the fields must keep. */
  hint?: (fields: F) => string
  /** The first that fails is told. */
  checks: (fields: F) => Check<F>[]
  /** Gets fields without a fault. It closes the editor when they are stored. */
  save: (fields: F) => unknown
}
