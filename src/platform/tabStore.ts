// #ifdef H5
interface Kept { position: number, route: string, owner: string, data: object }

const key = 'pageParams'
/** A browser has about five times this room for the whole tab. */
const mostLetters = 1_000_000

const routeOf = (url: string) => url.replace(/^#?\/?|\?.*$/g, '')
const readKept = (): Kept[] => JSON.parse(sessionStorage.getItem(key) ?? '[]')
// #endif

/** Keeps what the page that is about to open is given: a browser may load it anew at any time. */
export function keepParams(route: string, owner: string, data: object) {
  // #ifdef H5
  const position = history.state.position + 1
  // The pages from there on are gone.
  const kept = [...readKept().filter(one => one.position < position), { position, route: routeOf(route), owner, data }]
  while (JSON.stringify(kept).length > mostLetters) kept.shift()
  try {
    sessionStorage.setItem(key, JSON.stringify(kept))
  }
  catch { /* The tab's store is full: the page has what it was given until it is loaded anew. */ }
  // #endif
}

/** What the page on top was given, if it was this member who opened it. */
export function keptParams(owner: string): object | undefined {
  // #ifdef H5
  const { position } = history.state
  return readKept().find(one => one.position === position && one.route === routeOf(location.hash) && ['', owner].includes(one.owner))?.data
  // #endif
  // #ifndef H5
  return undefined
  // #endif
}

/** Another member, or nobody, uses the tab from now on. */
export function forgetParams() {
  // #ifdef H5
  sessionStorage.removeItem(key)
  // #endif
}
