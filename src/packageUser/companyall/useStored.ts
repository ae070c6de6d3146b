import { reactive, watch } from 'vue'
import { rowId } from '@/component/form/goToRow'
import { storedFields } from '@/component/form/storedFields'
import { useLoad } from '@/utils/useLoad'

/** A stored record in the fields of a form, which `FormSections` draws. What a person has changed in them stays when the record is loaded anew. */
export function useStored<F extends object, R extends object>(fields: F, fetch: () => Promise<R>, read: (record: R) => Partial<F>) {
  const start = useLoad(fetch)
  const stored = storedFields(fields)
  watch(() => start.data, record => record && stored.take(read(record as R)), { flush: 'sync' })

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
    settle: stored.settle,
  })
}
