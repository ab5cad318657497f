/*
 * Finds the page for a request by host, method and path and lets its route answer. The routes are
 * tried in the order of the list and the first match wins, so a `*` route hides later ones of the
 * same site and method. Without a match the visit goes to `missingPage`.
 */
import { checkoutRoutes } from '../pages/checkout.ts'
import { companyRoutes } from '../pages/company.ts'
import { foreignRoutes } from '../pages/foreign.ts'
import { missingPage, type Route } from '../pages/page.ts'
import { partnerRoutes } from '../pages/partners.ts'
import { returnsRoutes } from '../pages/returns.ts'
import { shopRoutes } from '../pages/shop.ts'
import type { SandboxRequest, Service } from '../types.ts'

const routes: Route[] = [
  ...checkoutRoutes,
  ...companyRoutes,
  ...foreignRoutes,
  ...partnerRoutes,
  ...returnsRoutes,
  ...shopRoutes,
]

/** Everything that the app shows in a web view. The host name chooses the site. */
export const pages: Service = {
  name: 'pages',
  basePath: '',
  operation(request) {
    // Names the pattern, so that visits with different parameters count as one operation; `*`
    // would say too little and gives way to the real path.
    const path = findRoute(request)?.route.path ?? request.path
    return `${request.method} ${request.host}${path === '*' ? request.path : path}`
  },
  answer(request, sandbox) {
    const found = findRoute(request)
    const visit = { sandbox, request, params: found?.params ?? {} }
    return found ? found.route.answer(visit) : missingPage(visit)
  },
}

function findRoute(request: SandboxRequest) {
  for (const route of routes) {
    if (`${route.site}.localhost` !== request.host || (route.method ?? 'GET') !== request.method) continue
    const params = matchPath(route.path, request.path)
    if (params) return { route, params }
  }
  return undefined
}

function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  if (pattern === '*') return {}
  const names = pattern.split('/')
  const pieces = path.split('/')
  const params: Record<string, string> = {}
  // `/orders/:id` takes `/orders/7` as `{ id: '7' }` but not `/orders/`, since a parameter must
  // not be empty.
  const fits = names.every((name, index) => {
    const piece = pieces[index] ?? ''
    if (!name.startsWith(':')) return name === piece
    params[name.slice(1)] = decodeURIComponent(piece)
    return piece !== ''
  })
  // `every` walks the pattern alone, so the lengths must be compared to turn away longer paths.
  return fits && names.length === pieces.length ? params : undefined
}
