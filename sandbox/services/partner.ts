/*
 * Puts the shop's endpoints behind one base path and one pair of header checks. A table maps
 * method and path to a handler; it names the operation as well as choosing the answer, so the two
 * cannot disagree. Both headers are checked before the table is consulted.
 */
import { requireHeader } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import { discover } from '../partner/discover.ts'
import { messageRoutes } from '../partner/messages.ts'
import { returnsRoutes } from '../partner/returns.ts'
import { rewardsRoutes } from '../partner/rewards.ts'
import { search, searchByPhoto } from '../partner/search.ts'
import { styleRoutes } from '../partner/style.ts'
import { suggest } from '../partner/suggest.ts'
import { tokenRoutes } from '../partner/tokens.ts'
import { answerRoute, type Routes, routeOf } from '../routes.ts'
import type { Service } from '../types.ts'

/**
 * On equal keys the later entry wins, so a spread group would silently replace a route above it.
 */
const routes: Routes = {
  'GET /search': search,
  'POST /search': searchByPhoto,
  'GET /suggest': suggest,
  'GET /Discover': discover,
  ...rewardsRoutes,
  ...messageRoutes,
  ...tokenRoutes,
  ...styleRoutes,
  ...returnsRoutes,
}

/** The shop's own service: search, rewards, preferences, returns. */
export const partner: Service = {
  name: 'partner',
  basePath: '/partner-api',
  operation: (request) => routeOf(routes, request),
  answer(request, sandbox) {
    requireHeader(request, 'Ocp-Apim-Subscription-Key', sandboxConfig(sandbox.port).PARTNER_KEY!)
    requireHeader(request, 'X-KVO-Source', 'app')
    return answerRoute(routes, request, sandbox)
  },
}
