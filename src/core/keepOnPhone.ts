/** The text to show if the person can't go on without the value. */
export const storeIsFull = '存储空间已满，请清理后重试'

/** Stores a value on the phone; false when its store is full. Ignore that for mere conveniences. */
export function keepOnPhone(key: string, value: unknown) {
  try {
    uni.setStorageSync(key, value)
    return true
  }
  catch {
    return false
  }
}
