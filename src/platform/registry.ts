/** In the web build the first page has its route in `alias`, not in `path`. */
interface Route { path: string, alias?: string, meta: { isTabBar?: boolean, navigationBar?: { titleText?: string }, onReachBottomDistance?: number } }
declare const __uniRoutes: Route[]
declare const __uniConfig: { globalStyle: { navigationBar: { titleText: string }, onReachBottomDistance: number } }

/** Finds a page by its route, with or without a leading "/". */
const entry = (route: string) => __uniRoutes.find(({ path, alias = path }) => alias.replace(/^\//, '') === route.replace(/^\//, '').split('?')[0])

export const isRegistered = (route: string) => Boolean(entry(route))
export const isTab = (route: string) => Boolean(entry(route)?.meta.isTabBar)
export const windowTitle = (route: string) => entry(route)?.meta.navigationBar?.titleText ?? __uniConfig.globalStyle.navigationBar.titleText
/** How many pixels before its end a page asks for more rows. */
export const endDistance = (route: string) => entry(route)?.meta.onReachBottomDistance ?? __uniConfig.globalStyle.onReachBottomDistance
