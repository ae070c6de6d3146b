import { watch } from 'vue'
import { keepOnPhone } from '@/core/keepOnPhone'
import { userId } from '@/core/session'
import { askEither } from '@/platform/question'
import { whileHere } from '@/utils/useIsHere'

export interface Draft<F> {
  /** Under which it is kept on the phone. */
  key: string
  /** Asks whether the member goes on with it. */
  question: string
  /** The button that drops it. */
  no: string
  /** What of the kept fields the form takes back. */
  restore?: (kept: Partial<F>) => Partial<F>
  /** Whether there is enough in it to ask. */
  isWorth?: (kept: Partial<F>) => boolean
  /** What the form holds when the member drops it; without this it stays as it was loaded. */
  cleared?: () => F
  /** Earlier versions of the app didn't keep whose a draft is: such a one is offered all the same. */
  takesUnowned?: boolean
}

/** Keeps what a member has changed in a form and not handed in. It is his alone: the next member on the phone finds nothing of it. */
export function useDraft<F extends object>(fields: F, { key, question, no, restore = kept => kept, isWorth = () => true, cleared, takesUnowned }: Draft<F>) {
  const ownerKey = `${key}_owner`
  let owner = ''
  /** What the server has, each field as JSON; unknown until the member has answered. */
  let stored: Record<string, string> | undefined
  /** The member has left the question unanswered: the draft stays until there is another worth keeping. */
  let isPending = false

  const isMine = () => owner !== '' && owner === userId()
  const written = () => Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]))
  watch(fields, () => stored && keep(stored), { deep: true })
  return { offer, settle }

  /** To be called when the form has its record. */
  async function offer() {
    owner = userId()
    let loaded = written()
    const kept = read()
    if (kept && isWorth(kept)) {
      const answer = await whileHere(askEither('提示', question, [no, '继续填写']))
      // Who goes back has dropped nothing: it is offered again until he changes something else.
      isPending = answer < 0
      if (isPending) {
        stored = written()
        return
      }
      if (answer === 1) Object.assign(fields, restore(kept))
      else if (cleared) {
        Object.assign(fields, cleared())
        loaded = written()
      }
    }
    stored = loaded
    keep(loaded)
  }

  /** What stands in the form now has been handed in. */
  function settle() {
    stored = written()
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
