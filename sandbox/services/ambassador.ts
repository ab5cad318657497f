/*
 * Serves the ambassador endpoints from one route table, which both names the operation of a
 * request and produces its answer, the latter once the client token has been checked.
 */
import { accountRoutes } from '../ambassador/accounts.ts'
import { earningsRoutes } from '../ambassador/earnings.ts'
import { requireHeader } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import { answerRoute, routeOf } from '../routes.ts'
import type { Service } from '../types.ts'

/**
 * On an equal key the earnings route would replace the account one.
 */
const routes = { ...accountRoutes, ...earningsRoutes }

/** The ambassador program: who has joined it, what they share, what they earn. */
export const ambassador: Service = {
  name: 'ambassador',
  basePath: '/ambassador',
  operation: (request) => routeOf(routes, request),
  answer(request, sandbox) {
    requireHeader(request, 'X-Client-Token', sandboxConfig(sandbox.port).AMBASSADOR_TOKEN!)
    return answerRoute(routes, request, sandbox)
  },
}
