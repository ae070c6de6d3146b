import { watch } from 'vue'
import { keepOnPhone } from '@/core/keepOnPhone'
import { userId } from '@/core/session'
import { askEither } from '@/platform/question'
import { whileHere } from '@/utils/useIsHere'
import { written } from './storedFields'

export interface Draft<F> {
  /** The storage key. */
  key: string
  /** Asks whether the member wants to go on with the draft. */
  question: string
  /** The button that drops the draft. */
  no: string
  /** Chooses what the form takes from the draft, by default all. */
  restore?: (kept: Partial<F>) => Partial<F>
  /** False for a draft with too little in it to ask about. */
  isWorth?: (kept: Partial<F>) => boolean
  /** The form's fields when the member drops the draft, by default those that were loaded. */
  cleared?: () => F
  /** True: a draft without an owner is offered, too. Earlier versions of the app have stored none. */
  takesUnowned?: boolean
}

/** Stores what a member has changed in a form but not saved, and offers it the next time. Another member on the phone doesn't get it. */
export function useDraft<F extends object>(fields: F, { key, question, no, restore = kept => kept, isWorth = () => true, cleared, takesUnowned }: Draft<F>) {
  const ownerKey = `${key}_owner`
  let owner = ''
  /** The fields as loaded or saved, each as JSON; the draft holds what differs. Undefined until the member has answered. */
  let stored: Record<string, string> | undefined
  /** True when the member has gone back from the question: the old draft stays until there is a new one worth keeping. */
  let isPending = false

  const isMine = () => owner !== '' && owner === userId()
  watch(fields, () => stored && keep(stored), { deep: true })
  return { offer, settle }

  /** Call when the form has loaded: asks about the draft, if there is one. */
  async function offer() {
    owner = userId()
    let loaded = written(fields)
    const kept = read()
    if (kept && isWorth(kept)) {
      const answer = await whileHere(askEither('提示', question, [no, '继续填写']))
      // Going back doesn't drop the draft: it is offered again, unless he changes something else now.
      isPending = answer < 0
      if (isPending) {
        stored = written(fields)
        return
      }
      if (answer === 1) Object.assign(fields, restore(kept))
      else if (cleared) {
        Object.assign(fields, cleared())
        loaded = written(fields)
      }
    }
    stored = loaded
    keep(loaded)
  }

  /** Call when the form has been saved: its fields are no draft any more. */
  function settle() {
    stored = written(fields)
    isPending = false
    keep(stored)
  }

  function read(): Partial<F> | undefined {
    if (!isMine()) return
    const keptBy = uni.getStorageSync(ownerKey)
    if (keptBy !== owner && (keptBy || !takesUnowned)) drop()
    return uni.getStorageSync(key) || undefined
  }

  function keep(stored: Record<string, string>) {
    if (!isMine()) return
    const changes = Object.entries(fields).filter(([name, value]) => JSON.stringify(value) !== stored[name])
    const draft = Object.fromEntries(changes) as Partial<F>
    if (isPending && !(changes.length && isWorth(draft))) return
    isPending = false
    if (!changes.length) return drop()
    if (keepOnPhone(ownerKey, owner)) keepOnPhone(key, draft)
  }

  function drop() {
    uni.removeStorageSync(key)
    uni.removeStorageSync(ownerKey)
  }
}
