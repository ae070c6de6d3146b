/** Splits an address into its route and its query. Only the first "?" counts. */
export const splitAddress = (address: string) => address.split(/\?(.*)/s)

/** Encodes a value for a page's address. */
export const queryValue = (value: string | number | boolean) => encodeURIComponent(String(value))

/** Decodes a page's query on the phone, where the framework hands it over encoded; the web build's is decoded already. */
export function decodeQuery(query: Record<string, string> = {}) {
  // #ifdef APP-PLUS
  for (const [name, value] of Object.entries(query)) query[name] = decoded(value)
  // #endif
}

/** Decodes a text; one that isn't encoded stays as it is. */
export function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  }
  catch {
    return text
  }
}
