import { type AppTabs, ScreenName } from './names'
import type { ModalRoute, RouteParams, ScreenRoute, TabConfig } from './types'

export type RouteMatch = { routeName: ScreenName; routeData: RouteParams; routeTab?: AppTabs }

type Tables = { appTabs: TabConfig[]; screenRoutes: ScreenRoute[]; modalRoutes: ModalRoute[] }

const segmentsOf = (path: string) => path.replace(/^\//, '').split('/')

/** Fills the parameters of a pattern from a path; nothing when they do not fit. */
function matchPath(path: string, pattern: string): RouteParams | undefined {
  const [given, expected] = [segmentsOf(path), segmentsOf(pattern)]
  if (given.length !== expected.length) return undefined
  const params: RouteParams = {}
  for (const [index, segment] of expected.entries()) {
    if (segment.startsWith(':')) params[segment.slice(1)] = given[index]
    else if (segment !== given[index]) return undefined
  }
  return params
}

/** Only what the route allows, and only as text or as true and false: addresses come from outside. */
function readQuery(query: string, allowed: readonly string[] = []): RouteParams {
  const entries = [...new URLSearchParams(query)].filter(([name]) => allowed.includes(name))
  return Object.fromEntries(
    entries.map(([name, value]) => [name, value === 'true' ? true : value === 'false' ? false : value]),
  )
}

export const pathsOf = ({ path }: ScreenRoute): string[] => (path === undefined ? [] : [path].flat())

/** Answers which screen a name or an address stands for, and which screens each tab holds. */
export class AppNav {
  readonly appTabs: TabConfig[]
  readonly screenRoutes: ScreenRoute[]
  readonly modalRoutes: ModalRoute[]
  private readonly screens: Map<string, ScreenRoute>
  private readonly modalNames: Set<string>

  constructor({ appTabs, screenRoutes, modalRoutes }: Tables) {
    this.appTabs = appTabs
    this.screenRoutes = screenRoutes
    this.modalRoutes = modalRoutes
    this.screens = new Map(screenRoutes.map((route) => [route.name, route]))
    this.modalNames = new Set(modalRoutes.map(({ name }) => name))
  }

  /** Finds a screen by its name, or by an app path such as "/product/42?ref=home". */
  matchRoute(nameOrPath = ''): RouteMatch | undefined {
    const named = this.screens.get(nameOrPath)
    if (named) return { routeName: named.name, routeData: {}, routeTab: named.tab }

    const [path = '', query = ''] = nameOrPath.split('?')
    for (const name of Object.values(ScreenName)) {
      const route = this.getScreen(name)
      for (const pattern of pathsOf(route)) {
        const params = pattern && matchPath(path, pattern)
        if (!params) continue
        const routeData = {
          ...readQuery(query, route.linkParams),
          ...params,
          ...(route.tellsOfLinks && { openedByLink: true }),
        }
        return { routeName: name, routeData, routeTab: route.tab }
      }
    }
    return undefined
  }

  getScreen(name: ScreenName): ScreenRoute {
    const route = this.screens.get(name)
    if (!route) throw new Error(`No route for ${name}`)
    return route
  }

  isScreenRoute = (name?: string) => name !== undefined && this.screens.has(name)
  isModalRoute = (name?: string) => name !== undefined && this.modalNames.has(name)

  /** The tab's first screen, its others, then those that every tab holds. */
  getAllScreensForTab(tab: AppTabs): ScreenRoute[] {
    const rank = ({ tab: own, initialRoute }: ScreenRoute) => (own ? (initialRoute ? 0 : 1) : 2)
    return this.screenRoutes
      .filter((route) => !route.tab || route.tab === tab)
      .sort((a, b) => rank(a) - rank(b))
  }

  getPrimaryPathForRoute(name: ScreenName): string | undefined {
    const [path] = pathsOf(this.getScreen(name))
    return path === '' ? '/' : path
  }

  /** The tab in which an address opens a screen: its own, else the one that its primary path names. */
  getLinkTab(name: ScreenName): AppTabs {
    const [word] = segmentsOf(this.getPrimaryPathForRoute(name) ?? '')
    const named = this.appTabs.find(({ pathPrefix }) => pathPrefix === word)
    const home = this.appTabs.find(({ pathPrefix }) => pathPrefix === '/')
    return this.getScreen(name).tab ?? (named ?? home)!.name
  }

  /** The screen draws its own bar, or none. */
  isWithoutHeader(name: string) {
    const options = this.screens.get(name)?.options
    return typeof options === 'object' && options.headerShown === false
  }

  shouldHideTabBar = (focusedScreen?: string) =>
    focusedScreen !== undefined && Boolean(this.screens.get(focusedScreen)?.shouldHideBottomTabs)
}
