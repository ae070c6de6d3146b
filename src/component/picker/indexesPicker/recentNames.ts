import { keepOnPhone } from '@/core/keepOnPhone'

/** The names picked last under a key of the phone's store, the newest first. */
export const recentNames = (key: string): string[] => (key && uni.getStorageSync(key)) || []

export function keepRecent(key: string, name: string, most: number) {
  if (key) keepOnPhone(key, [name, ...recentNames(key).filter(other => other !== name)].slice(0, most))
}
