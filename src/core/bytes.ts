/** The UTF-8 bytes of a text. */
export const utf8 = (text: string) =>
  Uint8Array.from(encodeURIComponent(text).match(/%..|./g) ?? [], part => part.length > 1 ? parseInt(part.slice(1), 16) : part.charCodeAt(0))

/** The text that UTF-8 bytes, written as hexadecimal digits, stand for. Throws when they are none. */
export const utf8Text = (hex: string) => decodeURIComponent(hex.replace(/../g, '%$&'))
