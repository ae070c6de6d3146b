import { bytesToHex } from '@noble/hashes/utils.js'
import { md5 } from '@noble/hashes/legacy.js'
import { utf8 } from './bytes'

export const base64 = (text: string) => uni.arrayBufferToBase64(utf8(text).buffer as ArrayBuffer)

/** A password as the servers take it; the typed one never leaves the phone. */
export const passwordDigest = (password: string) => base64(bytesToHex(md5(utf8(password))))
