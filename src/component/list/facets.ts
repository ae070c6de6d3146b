/** Something to choose, as a word or as a picture. */
export interface Chip { label: string, value: string | number, picture?: string }

/** A group of a list's filters, as data. `C` is the record of choices; a field is undefined while nothing is chosen. */
export type Facet<C> = {
  title?: string
  /** Only groups of the chosen part show; a menu beside them lists the parts. */
  part?: string
} & (ChipFacet<C> | { ranges: readonly Range<C>[] } | { own: string })

/** Without options the group doesn't show, unless `empty` says something in their place. */
export interface ChipFacet<C> {
  field: keyof C & string
  /** A plain text is both label and value. */
  options: readonly (string | Chip)[]
  /** More than one can be chosen: the field holds a list. */
  several?: boolean
  /** A second tap doesn't clear a single choice. */
  stays?: boolean
  /** Shows so many options; a tap shows the others. */
  above?: number
  /** Opens a page with all options, in place of showing the others here. */
  openAll?: () => unknown
  /** For long labels: one chip in a row. */
  wide?: boolean
  /** The placeholder of a field that searches the group; without it there is none. */
  search?: string
  /** A text below the chips. */
  note?: string
  empty?: string
}

/** A pair of numbers; both fields hold what was typed. */
interface Range<C> { label: string, from: keyof C & string, to: keyof C & string }

/** Turns options into chips, without the empty ones that servers' lists may have. */
export const chipsOf = (options: ChipFacet<object>['options']) =>
  options.filter(Boolean).map((option): Chip => typeof option === 'string' ? { label: option, value: option } : option).filter(({ label, picture }) => label || picture)

/** What a field holds after a tap on `value`: a second tap clears it. */
export function tapped(held: unknown, value: Chip['value'], several = false) {
  if (!several) return held === value ? undefined : value
  const list = (held ?? []) as Chip['value'][]
  const left = list.includes(value) ? list.filter(one => one !== value) : [...list, value]
  return left.length ? left : undefined
}

/**
 * True when filters are in force. `chosen` must be the choices with which the rows were loaded (a list's `asked`), not those
 * that are only ticked. The fields in `beside` don't count: the page shows them in another place.
 */
export const isNarrowed = (chosen: object = {}, beside: readonly unknown[] = []) =>
  Object.entries(chosen).some(([field, choice]) => choice != null && choice !== '' && !beside.includes(field))
