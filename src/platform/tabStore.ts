// #ifdef H5
interface Kept { position: number, route: string, owner: string, data: object }

const key = 'pageParams'
/** A browser can store about five times as much for a tab. */
const mostLetters = 1_000_000

const routeOf = (url: string) => url.replace(/^#?\/?|\?.*$/g, '')
const readKept = (): Kept[] => JSON.parse(sessionStorage.getItem(key) ?? '[]')
// #endif

/** Keeps the params of the page that is about to open, in case the browser reloads it. */
export function keepParams(route: string, owner: string, data: object) {
  // #ifdef H5
  const position = history.state.position + 1
  // Pages that were at this position or above are closed by now.
  const kept = [...readKept().filter(one => one.position < position), { position, route: routeOf(route), owner, data }]
  while (JSON.stringify(kept).length > mostLetters) kept.shift()
  try {
    sessionStorage.setItem(key, JSON.stringify(kept))
  }
  catch { /* The tab's store is full: the page has its params until a reload. */ }
  // #endif
}

/** The params of the page on top, unless another member has opened it. */
export function keptParams(owner: string): object | undefined {
  // #ifdef H5
  const { position } = history.state
  return readKept().find(one => one.position === position && one.route === routeOf(location.hash) && ['', owner].includes(one.owner))?.data
  // #endif
  // #ifndef H5
  return undefined
  // #endif
}

/** Call when the member logs out or another one logs in. */
export function forgetParams() {
  // #ifdef H5
  sessionStorage.removeItem(key)
  // #endif
}
