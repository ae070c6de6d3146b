import { reactive, toValue, watch } from 'vue'
import { keepOnPhone } from '@/core/keepOnPhone'
import { userId } from '@/core/session'

interface HistoryOptions {
  /** A word that is searched again comes to the front; without this it keeps its place. */
  repeatsFirst?: boolean
  /** Kept on the phone as `{ id, name }` instead of a bare text. */
  numbered?: boolean
}
type Kept = string | { id: number, name: string }

/**
 * The words searched or picked last, the newest first and `most` at most, under a key of the phone's store; another key has other words.
 * They are a member's own: the next one on the phone finds none. Call `read` where another page may have added some.
 */
export function useHistory(key: string | (() => string), most: number, { repeatsFirst = false, numbered = false }: HistoryOptions = {}) {
  const history = reactive({ words: [] as string[], read, add, clear })
  watch(() => toValue(key), read, { immediate: true })
  return history

  function kept(): Kept[] {
    const owner = uni.getStorageSync(ownerKey())
    const list = owner && userId() && owner !== userId() ? [] : uni.getStorageSync(toValue(key))
    return Array.isArray(list) ? list : []
  }

  function read() {
    history.words = kept().map(textOf)
  }

  function add(word: string) {
    const list = kept()
    if (!word || (!repeatsFirst && list.some(one => textOf(one) === word))) return read()
    const others = list.filter(one => textOf(one) !== word).slice(0, most - 1)
    keepOnPhone(toValue(key), [numbered ? { id: others.length, name: word } : word, ...others])
    // What a visitor has searched belongs to whoever logs in next.
    if (userId()) keepOnPhone(ownerKey(), userId())
    read()
  }

  function clear() {
    uni.removeStorageSync(toValue(key))
    uni.removeStorageSync(ownerKey())
    read()
  }

  function ownerKey() {
    return `${toValue(key)}_owner`
  }
}

const textOf = (one: Kept) => typeof one === 'string' ? one : one.name
