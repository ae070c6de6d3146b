import { cbc } from '@noble/ciphers/aes.js'
import { bytesToHex, hexToBytes } from '@noble/ciphers/utils.js'
import { utf8, utf8Text } from './bytes'

/** AES-128-CBC; cipher text is written as hexadecimal digits. */
export const encipher = (text: string, key: string, vector: string) =>
  bytesToHex(cbc(utf8(key), utf8(vector)).encrypt(utf8(text)))

/** Empty when the digits weren't enciphered with this key. */
export function decipher(hex: string, key: string, vector: string) {
  try {
    return utf8Text(bytesToHex(cbc(utf8(key), utf8(vector)).decrypt(hexToBytes(hex))))
  }
  catch {
    return ''
  }
}
