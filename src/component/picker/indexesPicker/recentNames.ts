/** The names picked last under a key of the phone's store, the newest first. */
export const recentNames = (key: string): string[] => (key && uni.getStorageSync(key)) || []

export function keepRecent(key: string, name: string, most: number) {
  if (key) uni.setStorageSync(key, [name, ...recentNames(key).filter(other => other !== name)].slice(0, most))
}
