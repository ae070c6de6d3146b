import { onLoad } from '@dcloudio/uni-app'
import { computed, nextTick, reactive, ref, shallowRef, watch } from 'vue'
import { Failure } from '@/core/failure'
import { type PageOptions, usePage } from '@/core/page'
import { goBack, loadAnew, pageBelow, type PageVm } from '@/core/route'
import { confirm, showInfo } from '@/utils/dialog'
import { useAction, withLoading } from '@/utils/useAction'
import { whileHere } from '@/utils/useIsHere'
import { type Loaded, reloadBelow, silent, useLoad } from '@/utils/useLoad'
import type { Check } from './fields'
import { goToRow, rowId } from './goToRow'
import { storedFields } from './storedFields'
import { type Draft, useDraft } from './useDraft'

type Query = Record<string, string | undefined>

/** The texts of a form. */
interface Words {
  /** The window title, if it isn't the one in `pages.json`. */
  title?: string
  button?: string
  /** Asked before a save. */
  question?: Parameters<typeof confirm>
  /** The text of the loading mark during a save. */
  busy?: string
}

interface Options<F, R> {
  /** The fields of an empty form. Picker pages write into them by name. */
  blank: () => F
  /** The texts for a new record, and for a stored one if they differ. */
  words?: { add: Words, edit?: Words }
  /** Runs before the form shows, to load lists to pick from or to take values from the query. */
  prepare?: (form: F, query: Query) => unknown
  /** True when a stored record is changed. By default: when the query has an `id`. */
  edits?: (query: Query) => boolean
  /**
   * Loads the stored record and gives it as fields of the form. Runs again before each save, and when another page may have changed the
   * record: the form takes over what is new, except where the person has changed the same field. So it must ask the server, and leave out
   * what it doesn't learn. A record that comes in the query belongs in `prepare`.
   */
  read?: (query: Query, form: F) => Partial<F> | Promise<Partial<F>>
  /** The form's rules. Only the first one that is broken is shown as a message. */
  checks: (form: F) => Check<F>[]
  /** Runs before a save, for instance to ask for a consent. False: nothing is saved. */
  agree?: (form: F) => Promise<boolean>
  /** Sends the form; `id` is empty for a new record. */
  save?: (form: F, id: string) => Promise<R>
  /** Runs after a save. If it gives fields, the form stays open with them; otherwise the page goes back. */
  next?: (reply: R, edits: boolean) => Partial<F> | void | Promise<Partial<F> | void>
  /** How many pages a save goes back; 1 by default. */
  depth?: (form: F) => number
  /** Gets the reason when loading has failed. The page shows it in any case. */
  lost?: (text: string) => void
  /** Runs in place of `read` when another page has changed something that the loaded form shows, or after a login. */
  reload?: (form: F) => unknown
  /** Stores unsaved changes and offers them the next time. */
  draft?: Draft<F>
  /** Shows why a save has failed; `failed` is the text for a failure that has none of its own. */
  tell?: (text: string) => void
  failed?: string
  /** The text for a stored record that another phone has changed: it is shown in place of saving, so that the person looks at the changes first. */
  changed?: string | (() => string)
  view?: PageOptions['view']
}

export interface Form<F> {
  fields: F
  edits: boolean
  words: Words
  /** The loading of lists and record. The form can't be saved before it has succeeded. */
  start: Loaded<true>
  /** The props for a field's row: its id on the page, and the error after a failed check. */
  row: (key: keyof F & string) => { id: string, error?: string }
  /** The row that a check has just complained about. */
  wrong: { key?: string }
  /** True if no rule is broken; otherwise shows the first error and scrolls to its row. */
  check: () => boolean
  submit: ReturnType<typeof useAction<[]>>
}

/** A form for a new record or a stored one. What was typed stays when a save fails. `FormSections` draws it, `FormFoot` has the save button. */
export function useForm<F extends object, R = unknown>(options: Options<F, R>) {
  const { blank, words = { add: {} }, prepare, edits = ({ id }) => Boolean(id), read, checks, agree, save, next } = options
  const { depth, lost, reload, draft, tell, failed, changed, view } = options
  const query = shallowRef<Query>({})
  const isEdit = computed(() => edits(query.value))
  const start = useLoad(async () => {
    await prepare?.(fields, query.value)
    if (isEdit.value && read) {
      Object.assign(fields, await read(query.value, fields))
      stored.settle()
    }
    return true as const
  }, lost)
  reloadBelow(start)
  const fields = usePage(blank(), {
    reload() {
      if (!start.data) start.load()
      else if (reload) reload(fields)
      else renew().catch(silent)
    },
    view,
  }) as F
  const stored = storedFields(fields)

  const kept = draft && useDraft(fields, draft)
  watch(() => start.data, () => kept?.offer())

  const checked = ref(false)
  const wrong = shallowRef<Form<F>['wrong']>({})
  const faults = computed(() => {
    const found = checked.value ? checks(fields).filter(([failed, , key]) => failed && key) : []
    return Object.fromEntries(found.reverse().map(([, text, key]) => [key, text])) as Record<string, string | undefined>
  })

  const form = reactive({
    fields,
    edits: isEdit,
    words: computed(() => (isEdit.value && words.edit) || words.add),
    start,
    row: (key: string) => ({ id: rowId(key), error: faults.value[key] }),
    wrong,
    check,
    submit: useAction(submit, tell, failed),
  }) as Form<F>
  onLoad((given) => {
    query.value = given ?? {}
    if (form.words.title) uni.setNavigationBarTitle({ title: form.words.title })
    start.load()
  })
  return form

  function check() {
    const fault = checks(fields).find(([failed]) => failed)
    checked.value = Boolean(fault)
    if (!fault) return true
    const [, text, key] = fault
    showInfo(text)
    wrong.value = { key }
    if (key) nextTick(() => goToRow(key))
    return false
  }

  async function submit() {
    if (!save || !start.data || !check()) return
    const { question, busy } = form.words
    if (question && !await confirm(...question)) return
    if (agree && !await agree(fields)) return
    const levels = depth?.(fields) ?? 1
    const reply = await withLoading(store(save, pageBelow(levels)), busy)
    const following = await whileHere(next?.(reply, isEdit.value))
    if (!following) return goBack(levels)
    Object.assign(fields, following)
    kept?.settle()
    uni.pageScrollTo({ scrollTop: 0 })
  }

  /** Saves, then reloads the list below, even if the person has left the form meanwhile. Also after a refusal: the record may be gone. */
  async function store(save: NonNullable<typeof options.save>, list?: PageVm) {
    try {
      if (await renew() && changed) throw new Failure(typeof changed === 'string' ? changed : changed())
      const reply = await save(fields, isEdit.value ? query.value.id ?? '' : '')
      stored.settle()
      kept?.settle()
      return reply
    }
    finally {
      loadAnew(list)
    }
  }

  /** Reads the stored record again; true if it has changed. */
  async function renew() {
    return isEdit.value && read !== undefined && stored.take(await read(query.value, fields))
  }
}
