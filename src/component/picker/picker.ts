import type { Named } from './api'

type Id = string | number

/** The query of a picker page. */
// An alias, not an interface: it must pass as the query of a page.
export type Asked = {
  type?: string
  name?: string
  mtitle?: string
  id?: Id
  pm_id?: Id
  zz_id?: Id
  addr_id?: Id
  addrType?: Id
  typeid?: Id
}

/** A list to pick from, and what a pick writes into the form. */
export interface Picker {
  rows: (asked: Asked) => Promise<Named[]>
  /** Gives the fields that a pick writes into the form. */
  fields: (row: Named, asked: Asked) => Record<string, unknown>
  /** How many pages below this one the form is; 1 by default. */
  depth?: number
  /** Gives the next list to pick from. Undefined: the choice is complete. */
  next?: (row: Named, asked: Asked) => Asked | undefined | Promise<Asked | undefined>
}
