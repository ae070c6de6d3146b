import { reactive, watch } from 'vue'
import { rowId } from '@/component/form/goToRow'
import { written } from '@/component/form/useDraft'
import { useLoad } from '@/utils/useLoad'

/** A stored record in the fields of a form, which `FormSections` draws. What a person has changed in them stays when the record is loaded anew. */
export function useStored<F extends object, R extends object>(fields: F, fetch: () => Promise<R>, read: (record: R) => Partial<F>) {
  const start = useLoad(fetch)
  let stored = written(fields)
  watch(() => start.data, (record) => {
    if (!record) return
    const fresh = read(record as R)
    const now = written(fields)
    Object.assign(fields, Object.fromEntries(Object.entries(fresh).filter(([key]) => now[key] === stored[key])))
    stored = { ...stored, ...written(fresh) }
  }, { flush: 'sync' })

  return reactive({
    fields,
    start,
    row: (key: string) => ({ id: rowId(key) }),
    wrong: {},
    /** Loads the record anew. Call this before saving a whole record: another page or phone may have changed its other fields. */
    latest() {
      start.load()
      return start.settled() as Promise<R>
    },
    /** Call this after saving: what is in the fields now is stored. */
    settle: () => (stored = written(fields)),
  })
}
