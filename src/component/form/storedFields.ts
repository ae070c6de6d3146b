/** Tells that another phone has changed the listing that is about to be saved. */
export const changedElsewhere = '报价已变动，请核对后再保存'

/** Each field as JSON, to find out later which have changed. */
export const written = (fields: object): Record<string, string> =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]))

/** Keeps the fields of a form in step with their stored record, which other pages and phones may change. */
export function storedFields<F extends object>(fields: F) {
  /** The fields as they are stored. Those that differ by now the person has changed. */
  let stored = written(fields)
  return {
    /** Call this when the fields have been loaded or saved. */
    settle: () => (stored = written(fields)),
    /** Takes over what is new in the record, except where the person has changed the same field. True if anything is new. */
    take(record: Partial<F>) {
      const mine = written(fields)
      const news = Object.entries(record).filter(([key, value]) => JSON.stringify(value) !== stored[key])
      Object.assign(fields, Object.fromEntries(news.filter(([key]) => mine[key] === stored[key])))
      Object.assign(stored, written(record))
      return news.length > 0
    },
  }
}
