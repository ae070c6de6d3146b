/** The UTF-8 bytes of a text. */
export const utf8 = (text: string) =>
  Uint8Array.from(encodeURIComponent(text).match(/%..|./g) ?? [], part => part.length > 1 ? parseInt(part.slice(1), 16) : part.charCodeAt(0))

/** Reads a text from its UTF-8 bytes, written as hexadecimal digits. Throws when they aren't valid. */
export const utf8Text = (hex: string) => decodeURIComponent(hex.replace(/../g, '%$&'))
