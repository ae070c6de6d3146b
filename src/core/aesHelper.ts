import { decipher, encipher } from './aes'
import { settings } from './settings'

const { vector, textKey, idKey, loginKey, shopKey } = settings.aes

/** Enciphers with the key for parameters. */
export const getAES = (text: string) => encipher(text, textKey, vector)
/** Enciphers with the key for company shops. */
export const shopAes = (text: string) => encipher(text, shopKey, vector)
/** Deciphers an id from the server; empty when it can't. */
export const getIdAes = (hex: string) => decipher(hex, idKey, vector)
/** Deciphers the key for one-click login; empty when it can't. */
export const getLoginAes = (hex: string) => decipher(hex, loginKey, vector)

/** Builds request bodies with enciphered parameters, in the form that each server expects. */
export const aesFormBody = {
  data: (query: object) => ({ data: getAES(JSON.stringify(query)) }),
  shop: (query: object) => ({ data: shopAes(JSON.stringify(query)).toUpperCase() }),
  /** For the older servlet, sent beside `type`. `params` gets the time in seconds, and gives the fields in the order that the operation expects. */
  sign: (params: (timestamp: number) => object) => ({ sign: getAES(JSON.stringify(params(Math.floor(Date.now() / 1000)))) }),
}
