import { bytesToHex } from '@noble/hashes/utils.js'
import { md5 } from '@noble/hashes/legacy.js'
import { base64 } from './base64'
import { utf8 } from './bytes'

/** Turns a password into what the servers expect; the typed one never leaves the phone. */
export const passwordDigest = (password: string) => base64(utf8(bytesToHex(md5(utf8(password)))))
