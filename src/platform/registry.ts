/** The web build's entry page has its route as `alias`. */
interface Route { path: string, alias?: string, meta: { isTabBar?: boolean, navigationBar?: { titleText?: string }, onReachBottomDistance?: number } }
declare const __uniRoutes: Route[]
declare const __uniConfig: { globalStyle: { navigationBar: { titleText: string }, onReachBottomDistance: number } }

/** The registry's entry of a route, written with or without a leading "/". */
const entry = (route: string) => __uniRoutes.find(({ path, alias = path }) => alias.replace(/^\//, '') === route.replace(/^\//, '').split('?')[0])

export const isRegistered = (route: string) => Boolean(entry(route))
export const isTab = (route: string) => Boolean(entry(route)?.meta.isTabBar)
export const windowTitle = (route: string) => entry(route)?.meta.navigationBar?.titleText ?? __uniConfig.globalStyle.navigationBar.titleText
/** How near to its end a page asks for more, in pixels. */
export const endDistance = (route: string) => entry(route)?.meta.onReachBottomDistance ?? __uniConfig.globalStyle.onReachBottomDistance
