import { Config } from '@/config'
import { pathsOf } from './AppNav'
import { narrowingParams } from './listingParams'
import { BottomTabsName, ScreenName } from './names'
import { appNav } from './routes'
import type { RouteParams } from './types'

type Route = { name: string; params?: RouteParams; state?: State }
type State = { index?: number; routes: Route[] }

const kScheme = `${Config.deepLinkScheme}://`

/** Ends the address of a listing that no address can bring back, such as that of a photo. It leads to the Shop. */
const kTransient = '?transient'

export const isAppLink = (link: string) => link.startsWith(kScheme)

/** The app path of a link: without scheme, and without the address bar of a browser around it. */
function pathOfLink(link: string): string {
  const path = isAppLink(link) ? link.slice(kScheme.length) : link
  const passedOn = new URLSearchParams(path.split('?')[1]).get('link')
  return passedOn && isAppLink(passedOn) && /^\/?\?/.test(path) ? pathOfLink(passedOn) : path
}

const decodeValues = (params: RouteParams): RouteParams =>
  Object.fromEntries(Object.entries(params).map(([key, value]) => [key, decodeValue(value)]))

function decodeValue(value: unknown) {
  try {
    return typeof value === 'string' ? decodeURIComponent(value) : value
  } catch {
    return value // a lone "%" is part of the text
  }
}

/** The screen that a link opens; one whose parameters are missing from the link is not found. */
export function matchLink(link: string) {
  const path = pathOfLink(link)
  if (['', '/', 'open'].includes(path.split('?')[0] ?? '')) return { name: ScreenName.Home, params: {} }
  const match = appNav.matchRoute(path)
  const pattern = match && appNav.getPrimaryPathForRoute(match.routeName)
  const missing = pattern?.split('/').some((part) => part.startsWith(':') && !match?.routeData[part.slice(1)])
  if (!match || !pattern || missing) return { name: ScreenName.NotFound, params: {} }
  if (match.routeName === ScreenName.ProductIndex && path.endsWith(kTransient)) {
    return { name: ScreenName.Shop, params: {} }
  }
  // Those of the query are decoded already, and may be addresses with a query of their own.
  const fromPath = appNav.matchRoute(path.split('?')[0])?.routeData ?? {}
  return { name: match.routeName, params: { ...match.routeData, ...decodeValues(fromPath) } }
}

/** The screens that a link shows: the one it names, above the first one of its tab. */
export function getStateFromPath(link: string) {
  const { name, params } = matchLink(link)
  const tab = appNav.getLinkTab(name)
  const [first] = appNav.getAllScreensForTab(tab)
  const routes = first && first.name !== name ? [{ name: first.name }, { name, params }] : [{ name, params }]
  const stack = { index: routes.length - 1, routes }
  return { routes: [{ name: BottomTabsName, state: { routes: [{ name: tab, state: stack }] } }] }
}

function pathOfScreen({ name, params = {} }: Route): string | undefined {
  if (!appNav.isScreenRoute(name) || name === ScreenName.NotFound) return undefined
  const filled = pathsOf(appNav.getScreen(name as ScreenName)).map((pattern) =>
    pattern.replace(/:(\w+)/g, (missing, key) =>
      typeof params[key] === 'string' && params[key] ? encodeURIComponent(params[key]) : missing,
    ),
  )
  const complete = filled.filter((path) => !path.includes(':'))
  const path = complete.find((_, index) => index > 0) ?? complete[0]
  if (path === undefined) return undefined
  return `/${path.replace(/^\//, '')}${queryOfScreen(name, params)}`
}

/** Without it, an address would lead to more than its page shows: to all brands, or to all products. */
function queryOfScreen(name: string, params: RouteParams) {
  const { isLuxe, categoryId, filters, title, query, searchByColor } = params
  const { term = query?.keyword } = params
  if (name === ScreenName.BrandsList) return queryOf({ isLuxe })
  if (name === ScreenName.CollectionProductIndex) return queryOf({ filters })
  if (name !== ScreenName.ProductIndex) return ''
  if (categoryId) return queryOf(narrowingParams(params)) && queryOf({ title, ...narrowingParams(params) })
  return searchByColor || (query && !term) ? kTransient : queryOf(narrowingParams({ ...params, term }))
}

function queryOf(params: RouteParams) {
  const given = Object.entries(params).filter(([, value]) => value)
  return given.length > 0 ? `?${new URLSearchParams(given)}` : ''
}

/**
 * What the address bar shows: the path of the uppermost screen that has one, and what narrows its list down. Other
 * parameters are records, photos or tokens and stay out of it.
 */
export function getPathFromState(state: State): string {
  const routes = state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1)
  for (const route of routes.toReversed()) {
    if (route.state) return getPathFromState(route.state)
    const path = pathOfScreen(route)
    if (path) return path
  }
  return '/'
}

/** The focused route of a navigation state, however deep it lies. */
export function getActiveRouteData(
  state?: State,
): [name: string | undefined, params: RouteParams | undefined] {
  const route = state?.routes[state.index ?? 0]
  return route?.state ? getActiveRouteData(route.state) : [route?.name, route?.params]
}

/** The app path of a page of the shop's web site, or null when the app has no screen for it. */
export function urlToRoute(address: string): string | null {
  if (!URL.canParse(address)) return null
  const { pathname } = new URL(address)
  const last = pathname.slice(pathname.lastIndexOf('/') + 1)
  if (/collections\/(store|luxe-store)/.test(pathname) && last) return `brands/pindex/${last}`

  const segments = pathname.split('/')
  const route = appNav.screenRoutes.find(({ webUrl }) => {
    const pattern = webUrl?.split('/')
    return (
      pattern?.length === segments.length &&
      pattern.every((part, index) => part === segments[index] || (part.startsWith(':') && segments[index]))
    )
  })
  return route ? (pathsOf(route)[0] ?? '').replace(/:\w+/g, last) : null
}

/** What the link service knows of a link: `$deeplink_path`, `$fallback_url` and others. */
export type LinkParams = Record<string, unknown>

export function getPathFromBranchParams(params: LinkParams): string | null {
  const path = params.$deeplink_path
  if (path) return `${kScheme}${path}`
  const address = params.$fallback_url ?? params.$canonical_url
  const route = address ? urlToRoute(String(address)) : null
  return route && `${kScheme}${route}`
}
