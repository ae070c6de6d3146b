/** Tells that another phone has changed the listing that is about to be saved. */
export const changedElsewhere = '报价已变动，请核对后再保存'

/** Each field as JSON, to find out later which have changed. */
export const written = (fields: object): Record<string, string> =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]))

/** Fields that are picked one within the other: a place with its warehouses, a grade, a company's type. Halves of two such choices would make none. */
const groups = [
  ['s_id', 's_name', 'city_id', 'city_name', 'area_id', 'area_name', 'wares'],
  ['pm_id', 'pm_name', 'zz_id', 'zz_name', 'mac_method', 'produced', 'xh_id', 'xh_name'],
  ['kind', 'kind_name', 'kind2', 'kind2_name'],
]
const groupOf = (key: string) => groups.find(group => group.includes(key)) ?? [key]

/** Keeps the fields of a form in step with their stored record, which other pages and phones may change. */
export function storedFields<F extends object>(fields: F) {
  /** The fields as they are stored. Those that differ by now the person has changed. */
  let stored = written(fields)
  return {
    /** Call this when the fields have been loaded or saved. */
    settle: () => (stored = written(fields)),
    /** Takes over what is new in the record, except where the person has changed the same field or group. True if anything is new. */
    take(record: Partial<F>) {
      const [mine, theirs] = [written(fields), written(record)]
      const isNew = (key: string) => key in theirs && theirs[key] !== stored[key]
      const isMine = (key: string) => mine[key] !== stored[key]
      const hasNews = Object.keys(record).some(isNew)
      Object.assign(fields, Object.fromEntries(Object.entries(record).filter(([key]) => groupOf(key).some(isNew) && !groupOf(key).some(isMine))))
      Object.assign(stored, theirs)
      return hasNews
    },
  }
}
