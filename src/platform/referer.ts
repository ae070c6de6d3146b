/** The header by which some older services know who asks. A browser sends its own and allows no other. */
export function referer(address: string) {
  const header: Record<string, string> = {}
  // #ifdef APP-PLUS
  header.Referer = address
  // #endif
  return header
}
