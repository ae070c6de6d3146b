/** The Referer header, by which some older services recognise the app. Empty in a browser, which sends its own and allows no other. */
export function referer(address: string) {
  const header: Record<string, string> = {}
  // #ifdef APP-PLUS
  header.Referer = address
  // #endif
  return header
}
