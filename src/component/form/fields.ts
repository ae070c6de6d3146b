import type { Typed } from './typed'

type Key<F> = keyof F & string

/** What every row of a form has. */
interface Row<F> {
  /** The field that holds the value. A check names its row by it. */
  key: Key<F>
  label: string
  star?: boolean
  /** Shown only then; what the field holds stays and is sent all the same. */
  when?: (form: F) => boolean
  /** Shown, but not to be changed. */
  locked?: (form: F) => boolean
  /** Takes a new value in place of a plain write: to refuse it, or to change more along with it. */
  set?: (value: any, form: F) => unknown
}

/** One row of a form, written down as data. */
export type Field<F> = Row<F> & (
  /** At most so many `decimals` fit after the point. `focus`: the person types here at once. */
  | { of: 'text', type?: Typed, decimals?: number, max?: number, unit?: string, hint?: string, tip?: string, focus?: boolean, onBlur?: (form: F) => unknown }
  /** Several lines: 200 characters, or `max`; -1 for no limit. */
  | { of: 'note', hint?: string, max?: number }
  /** One of a few texts, on a wheel or with all in sight; the field holds its position, counted from `first`. */
  | { of: 'pick' | 'radio', options: readonly string[] | ((form: F) => readonly string[]), first?: number, hint?: string }
  /** One of a few texts, which the field itself holds. One that isn't among them stays on offer. */
  | { of: 'choice', options: readonly string[] | ((form: F) => readonly string[]) }
  /** 1 or 0. */
  | { of: 'switch' }
  | { of: 'percent' }
  /** A day as YYYY-MM-DD, or a month as YYYY-MM; none before `start` or after `end`. */
  | { of: 'date', month?: boolean, start?: (form: F) => string, end?: (form: F) => string }
  /** Something that another page picks and writes into the form; `text` is shown where the field itself doesn't say it. */
  | { of: 'page', open: (form: F) => unknown, hint?: string, text?: (form: F) => string }
  /**
   * An entry of a pick list: the field holds its name, `id` its id. The label says which list (`CellName`), unless there are `choices`.
   * `set` gets the entry, or nothing when it is cleared; where it `stays`, it can only be replaced.
   */
  | { of: 'list', id?: Key<F>, choices?: () => Promise<object[]>, stays?: boolean }
  /** Labels: the field holds their names, `display…` the text. `type` says which set is offered. */
  | { of: 'labels', type: number | string }
  /** Stored under the folder `box`. With `kinds` each picture bears one of these names. */
  | { of: 'pictures', box: string, max?: number, kinds?: readonly string[] }
  /** The delivery place, in the fields `s_…`, `city_…` and `area_…`. It begins with the company's own, unless a `hint` asks for a choice. */
  | { of: 'place', hint?: string }
  /** A region with its levels: `provinceId` and `provinceName`, `city…`, `area…`, and `location` for all of it. `set` gets them together. */
  | { of: 'region' }
  /** One of the member's contacts of this kind. The key is `contact_id`, where the page of contacts writes; null once that contact is deleted. */
  | { of: 'contact', kind: number }
  /** Only shown. */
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
  /** Closed at first: the words that open and close it. */
  folded?: [open: string, close: string]
}

/** What must not be, what to tell then, and the row that it is about. */
export type Check<F> = [failed: unknown, text: string, key?: Key<F>]
