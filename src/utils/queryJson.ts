/** What a page was given as JSON, also by a sender who has encoded it once more. Nothing when it can't be read. */
export function queryJson(text = ''): unknown {
  try {
    return JSON.parse(/^%/.test(text) ? decodeURIComponent(text) : text)
  }
  catch {
    return undefined
  }
}
