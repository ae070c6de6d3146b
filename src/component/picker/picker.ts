import type { Named } from './api'

type Id = string | number

/** What a picker page was opened with. */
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

/** One list to pick from, and what a pick means for the form that asked for it. */
export interface Picker {
  rows: (asked: Asked) => Promise<Named[]>
  /** Written into the form at every pick. */
  fields: (row: Named, asked: Asked) => Record<string, unknown>
  /** How many pages the form lies below. */
  depth?: number
  /** What is picked from next; nothing ends the choice. */
  next?: (row: Named, asked: Asked) => Asked | undefined | Promise<Asked | undefined>
}
