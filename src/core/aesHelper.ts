import { decipher, encipher } from './aes'
import { settings } from './settings'

const { vector, textKey, idKey, loginKey, shopKey } = settings.aes

export const getAES = (text: string) => encipher(text, textKey, vector)
export const shopAes = (text: string) => encipher(text, shopKey, vector)
export const getIdAes = (hex: string) => decipher(hex, idKey, vector)
export const getLoginAes = (hex: string) => decipher(hex, loginKey, vector)

/** The forms in which enciphered parameters travel. */
export const aesFormBody = {
  data: (query: object) => ({ data: getAES(JSON.stringify(query)) }),
  shop: (query: object) => ({ data: shopAes(JSON.stringify(query)).toUpperCase() }),
  /** For the older servlet, beside its `type`. Each operation wants its parameters in an order of its own, the time in seconds among them. */
  sign: (params: (timestamp: number) => object) => ({ sign: getAES(JSON.stringify(params(Math.floor(Date.now() / 1000)))) }),
}
