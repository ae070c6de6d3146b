/** What the person is told where he can't go on without it. */
export const storeIsFull = '存储空间已满，请清理后重试'

/** Keeps a value in the phone's store; false when that is full. What only spares a person something goes on without it. */
export function keepOnPhone(key: string, value: unknown) {
  try {
    uni.setStorageSync(key, value)
    return true
  }
  catch {
    return false
  }
}
