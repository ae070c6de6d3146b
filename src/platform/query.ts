/** A value as it must stand in a page's address to arrive unchanged. */
export function queryValue(value: string | number | boolean) {
  let text = String(value)
  // #ifdef H5
  // The web router decodes what it has decoded before.
  text = text.replace(/%/g, '%25')
  // #endif
  return encodeURIComponent(text)
}
