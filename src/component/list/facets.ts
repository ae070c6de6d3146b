/** Something to choose, as a word or as a picture. */
export interface Chip { label: string, value: string | number, picture?: string }

/** What a list can be narrowed by, written down as data. `C` are the choices: a field is absent while nothing is chosen. */
export type Facet<C> = {
  title?: string
  /** Where groups name parts, a menu beside them leads from one part to the next. */
  part?: string
} & (ChipFacet<C> | { ranges: readonly Range<C>[] } | { own: string })

/** Without options the group doesn't show, unless `empty` says something in their place. */
export interface ChipFacet<C> {
  field: keyof C & string
  /** A text stands for itself. */
  options: readonly (string | Chip)[]
  /** More than one can be chosen: the field holds a list. */
  several?: boolean
  /** A second tap leaves a single choice as it is. */
  stays?: boolean
  /** Shows so many options; a tap shows the others. */
  above?: number
  /** Shows the others on a page of its own. */
  openAll?: () => unknown
  /** Its words are long: each has a row of its own. */
  wide?: boolean
  /** Stands in the field that searches the group. */
  search?: string
  note?: string
  empty?: string
}

/** A pair of numbers; both fields hold what was typed. */
interface Range<C> { label: string, from: keyof C & string, to: keyof C & string }

/** What can be chosen; the servers' lists may have gaps. */
export const chipsOf = (options: ChipFacet<object>['options']) =>
  options.filter(Boolean).map((option): Chip => typeof option === 'string' ? { label: option, value: option } : option).filter(({ label }) => label)

/** What a field holds after a tap on `value`: a second tap clears it. */
export function tapped(held: unknown, value: Chip['value'], several = false) {
  if (!several) return held === value ? undefined : value
  const list = (held ?? []) as Chip['value'][]
  const left = list.includes(value) ? list.filter(one => one !== value) : [...list, value]
  return left.length ? left : undefined
}

/**
 * Whether a list is narrowed by what it was asked for: `chosen` are the choices that its rows were loaded with, not
 * those that are only ticked. The fields of `beside` have a sign of their own on the page.
 */
export const isNarrowed = (chosen: object = {}, beside: readonly unknown[] = []) =>
  Object.entries(chosen).some(([field, choice]) => choice != null && choice !== '' && !beside.includes(field))
