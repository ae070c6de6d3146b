import { reactive, toValue, watch } from 'vue'
import { keepOnPhone } from '@/core/keepOnPhone'
import { userId } from '@/core/session'

interface HistoryOptions {
  /** True: a word that is searched again moves to the front. False: it keeps its place. */
  repeatsFirst?: boolean
  /** True: the phone stores `{ id, name }` instead of texts. */
  numbered?: boolean
}
type Kept = string | { id: number, name: string }

/**
 * The last words that were searched or picked, the newest first, `most` at most. The phone stores them under `key`.
 * They belong to one member: another one who logs in doesn't see them. Call `read` when another page may have added some.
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
    // A visitor's words have no owner: the next member who logs in gets them.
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
