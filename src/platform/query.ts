/** The route of an address and its query, which may itself hold a "?". */
export const splitAddress = (address: string) => address.split(/\?(.*)/s)

/** A value as it must stand in a page's address to arrive unchanged. */
export const queryValue = (value: string | number | boolean) => encodeURIComponent(String(value))

/** The phone hands a page its query still encoded once; the web build doesn't. */
export function decodeQuery(query: Record<string, string> = {}) {
  // #ifdef APP-PLUS
  for (const [name, value] of Object.entries(query)) query[name] = decoded(value)
  // #endif
}

/** A text that isn't encoded stays as it is. */
export function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  }
  catch {
    return text
  }
}
