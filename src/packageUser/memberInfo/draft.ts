import { userId } from '@/core/session'
import { pictures, type Qualification, uploads } from './qualification'

const key = 'memberInfo_draft'
const ownerKey = 'memberInfo_draft_owner'

/** What `owner` has typed and not handed in. It is his alone: the next member on the phone finds nothing of it. */
export function draftOf(owner: string) {
  const isMine = () => owner !== '' && owner === userId()
  return { read, keep, drop }

  function read(): Partial<Qualification> | undefined {
    const draft = uni.getStorageSync(key) as Partial<Qualification> | ''
    if (!draft || !isMine()) return
    if (uni.getStorageSync(ownerKey) !== owner) {
      drop()
      return
    }
    for (const { shown, stored } of Object.values(uploads)) {
      // A picture whose upload never finished is lost.
      if (shown in draft) draft[shown] = pictures(draft[stored])
    }
    return draft
  }

  function keep(fields: Partial<Qualification>) {
    if (!isMine()) return
    try {
      uni.setStorageSync(ownerKey, owner)
      uni.setStorageSync(key, fields)
    }
    catch { /* The phone is full: the form works without a draft. */ }
  }

  function drop() {
    if (!isMine()) return
    uni.removeStorageSync(key)
    uni.removeStorageSync(ownerKey)
  }
}
