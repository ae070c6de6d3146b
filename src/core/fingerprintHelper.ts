import { keepOnPhone } from './keepOnPhone'

const key = 'device_fingerprint'

export const generateFingerprint = () => Math.random().toString(36).slice(2) + Date.now().toString(36)

/** A random id for this installation of the app, made on first use. */
export function getFingerprint(): string {
  const stored = uni.getStorageSync(key)
  if (stored) return stored
  const made = generateFingerprint()
  keepOnPhone(key, made)
  return made
}
