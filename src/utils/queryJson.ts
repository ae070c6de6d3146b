/** Reads JSON from a page's query, also if the sender has encoded it twice. Undefined if it isn't valid. */
export function queryJson(text = ''): unknown {
  try {
    return JSON.parse(/^%/.test(text) ? decodeURIComponent(text) : text)
  }
  catch {
    return undefined
  }
}
