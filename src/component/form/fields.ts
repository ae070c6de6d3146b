import type { Typed } from './typed'

type Key<F> = keyof F & string

/** What every row of a form has. */
interface Row<F> {
  /** The form's field that holds the value. Checks name the row by it. */
  key: Key<F>
  label: string
  star?: boolean
  /** Shows the row only when true. A hidden field keeps its value and is still sent. */
  when?: (form: F) => boolean
  /** True: the value shows but can't be changed. */
  locked?: (form: F) => boolean
  /** Called in place of writing a new value, to refuse it or to change other fields, too. */
  set?: (value: any, form: F) => unknown
}

/** One row of a form, written down as data. */
export type Field<F> = Row<F> & (
  /** One line. `decimals`: the most digits after the point. `focus`: the keyboard opens at once. `hint` is the placeholder, `tip` stands below. */
  | { of: 'text', type?: Typed, decimals?: number, max?: number, unit?: string, hint?: string, tip?: string, focus?: boolean, onBlur?: (form: F) => unknown }
  /** Several lines: 200 characters, or `max`; -1 for no limit. */
  | { of: 'note', hint?: string, max?: number }
  /** One of a few texts, on a wheel (`pick`) or all in sight (`radio`). The field holds its position, counted from `first` (0 by default). */
  | { of: 'pick' | 'radio', options: readonly string[] | ((form: F) => readonly string[]), first?: number, hint?: string }
  /** One of a few texts, on a wheel. The field holds the text itself; an old text that isn't an option can still be picked. */
  | { of: 'choice', options: readonly string[] | ((form: F) => readonly string[]) }
  /** The field holds 1 or 0. */
  | { of: 'switch' }
  | { of: 'percent' }
  /** A day as YYYY-MM-DD, or a month as YYYY-MM; none before `start` or after `end`. */
  | { of: 'date', month?: boolean, start?: (form: F) => string, end?: (form: F) => string }
  /** Something that another page picks and writes into the form. `text` gives what the row shows, by default the field's value. */
  | { of: 'page', open: (form: F) => unknown, hint?: string, text?: (form: F) => string }
  /**
   * An entry of a pick list: this field holds its name, the field called `id` its id. The label says which list (`CellName`), unless there are `choices`.
   * `set` gets the entry, or undefined when it is cleared. With `stays` it can only be replaced.
   */
  | { of: 'list', id?: Key<F>, choices?: () => Promise<object[]>, stays?: boolean }
  /** Labels, chosen on another page: the field `xyz` holds their names, `displayXyz` the text that shows. `type` says which set is offered. */
  | { of: 'labels', type: number | string }
  /** Pictures, stored in the folder `box`. With `kinds` the person gives each picture one of these names. */
  | { of: 'pictures', box: string, max?: number, kinds?: readonly string[] }
  /** The delivery place, in the fields `s_…`, `city_…` and `area_…`. It starts with the company's own region; with a `hint` it starts empty. */
  | { of: 'place', hint?: string }
  /** A region with its levels: `provinceId` and `provinceName`, `city…`, `area…`, and `location` for all of it. `set` gets them together. */
  | { of: 'region' }
  /** One of the member's contacts of this kind. The key is `contact_id`, where the page of contacts writes; null once that contact is deleted. */
  | { of: 'contact', kind: number }
  /** A text that can't be changed. */
  | { of: 'fact', text: (form: F) => string | number, hint?: string }
  /** The page draws it, in the slot named like the field. */
  | { of: 'own' }
)

/** Rows that stand together on a card. */
export interface Section<F> {
  title?: string
  /** Stands beside the title. */
  hint?: string
  fields: Field<F>[]
  when?: (form: F) => boolean
  /** The section is closed at first; these words open and close it. */
  folded?: [open: string, close: string]
}

/** A rule of a form: true when it is broken, the text to show then, and the key of the row. */
export type Check<F> = [failed: unknown, text: string, key?: Key<F>]
