import { onLoad } from '@dcloudio/uni-app'
import { computed, nextTick, reactive, ref, shallowRef, watch } from 'vue'
import { type PageOptions, usePage } from '@/core/page'
import { goBack, loadAnew, pageBelow, type PageVm } from '@/core/route'
import { confirm, showInfo } from '@/utils/dialog'
import { useAction, withLoading } from '@/utils/useAction'
import { whileHere } from '@/utils/useIsHere'
import { type Loaded, useLoad } from '@/utils/useLoad'
import type { Check } from './fields'
import { goToRow, rowId } from './goToRow'
import { type Draft, useDraft } from './useDraft'

type Query = Record<string, string | undefined>

/** What a form says. */
interface Words {
  /** The window title, where it isn't always the same. */
  title?: string
  button?: string
  /** Asked before a save. */
  question?: Parameters<typeof confirm>
  /** Stands beside the loading mark. */
  busy?: string
}

interface Options<F, R> {
  /** The fields of an empty form. Picker pages write into them by name. */
  blank: () => F
  /** For a new record, and for a stored one where that differs. */
  words?: { add: Words, edit?: Words }
  /** What the form needs before it shows: lists to pick from, values out of the query. */
  prepare?: (form: F, query: Query) => unknown
  /** True when a stored record is changed. By default: when the query has an `id`. */
  edits?: (query: Query) => boolean
  /** The stored record as the form's fields. */
  read?: (query: Query, form: F) => Partial<F> | Promise<Partial<F>>
  /** In their order: the first that fails is told. */
  checks: (form: F) => Check<F>[]
  /** What else has to be settled before a save; without an agreement nothing is saved. */
  agree?: (form: F) => Promise<boolean>
  /** `id` is empty for a new record. */
  save?: (form: F, id: string) => Promise<R>
  /** What follows a save: the fields with which the form goes on, or nothing to go back. */
  next?: (reply: R, edits: boolean) => Partial<F> | void | Promise<Partial<F> | void>
  /** How many pages a save goes back; 1 by default. */
  depth?: (form: F) => number
  /** Is told in any case why the form has nothing to start from; the page says it too. */
  lost?: (text: string) => void
  /** Runs when a page above has changed what this one shows. */
  reload?: (form: F) => unknown
  /** Keeps what wasn't saved for the next time. */
  draft?: Draft<F>
  /** Tells why a save failed; `failed` is the text for a failure that has none of its own. */
  tell?: (text: string) => void
  failed?: string
  view?: PageOptions['view']
}

export interface Form<F> {
  fields: F
  edits: boolean
  words: Words
  /** The loading of what the form starts from; without it there is nothing to save. */
  start: Loaded<true>
  /** What the row of a field has: its place on the screen, and once the form has been checked what is wrong with it. */
  row: (key: keyof F & string) => { id: string, error?: string }
  /** The row that a check has just complained about. */
  wrong: { key?: string }
  /** True when all is well; else tells what isn't and goes there. */
  check: () => boolean
  submit: ReturnType<typeof useAction<[]>>
}

/** A form for a new record or for a stored one. It shows its fields when it has all it starts from, and keeps them when a save fails. */
export function useForm<F extends object, R = unknown>(options: Options<F, R>) {
  const { blank, words = { add: {} }, prepare, edits = ({ id }) => Boolean(id), read, checks, agree, save, next } = options
  const { depth, lost, reload, draft, tell, failed, view } = options
  const query = shallowRef<Query>({})
  const isEdit = computed(() => edits(query.value))
  const start = useLoad(async () => {
    await prepare?.(fields, query.value)
    if (isEdit.value) Object.assign(fields, await read?.(query.value, fields))
    return true as const
  }, lost)
  // Whoever had to log in meanwhile finds what he typed; only what never came is asked for.
  const fields = usePage(blank(), { reload: () => start.data ? reload?.(fields) : start.load(), view }) as F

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

  /** What was saved is in the list below, whether or not the person has waited for it. What was refused may be gone from there. */
  async function store(save: NonNullable<typeof options.save>, list?: PageVm) {
    const reply = await save(fields, isEdit.value ? query.value.id ?? '' : '').finally(() => loadAnew(list))
    kept?.settle()
    return reply
  }
}
