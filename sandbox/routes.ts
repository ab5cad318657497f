/*
 * Finds the handler for a request in a table keyed by method and path, and calls it with the
 * values taken from the path. `answerRoute` gets the key from `routeOf` and matches it once more
 * for the segments. The first key that fits wins, so the order of a table matters where two routes
 * overlap.
 */
import { refuse } from './check.ts'
import type { Answer, Sandbox, SandboxRequest } from './types.ts'

/** `segments` holds what stands in the path in place of the names with a colon. */
export type Handler = (
  request: SandboxRequest,
  sandbox: Sandbox,
  segments: Record<string, string>,
) => Answer | Promise<Answer>

/** By method and path: `GET /partner/users/:userId/loyalty`. */
export type Routes = Record<string, Handler>

function match(route: string, { method, path }: SandboxRequest): Record<string, string> | undefined {
  const [routeMethod, routePath = ''] = route.split(' ')
  const [names, values] = [routePath.split('/'), path.split('/')]
  if (routeMethod !== method || names.length !== values.length) return undefined
  const segments: Record<string, string> = {}
  for (const [index, name] of names.entries()) {
    // Decoding follows the split, so an encoded slash stays within its segment: `a%2Fb` yields the
    // value `a/b`.
    const value = decodeURIComponent(values[index]!)
    if (name.startsWith(':')) segments[name.slice(1)] = value
    else if (name !== value) return undefined
  }
  return segments
}

/**
 * Without a match this still returns method and path, which `answerRoute` puts into its 404
 * message.
 */
export const routeOf = (routes: Routes, request: SandboxRequest) =>
  Object.keys(routes).find((route) => match(route, request)) ?? `${request.method} ${request.path}`

export function answerRoute(routes: Routes, request: SandboxRequest, sandbox: Sandbox) {
  const route = routeOf(routes, request)
  const handler = routes[route] ?? refuse(`The service has no ${route}`, 404)
  return handler(request, sandbox, match(route, request)!)
}
