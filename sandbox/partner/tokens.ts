/*
 * Issues and resolves partner tokens. The route checks the customer's access token, then stores a
 * newly built JWT in `world.partnerTokens` with the customer's id; `tokenOwner` later looks up
 * that same string. The map therefore decides whose a token is, and the claims inside decide only
 * how long it lasts.
 */
import { randomUUID } from 'node:crypto'
import { requireBody } from '../check.ts'
import type { Routes } from '../routes.ts'
import type { Customer, Sandbox } from '../types.ts'
import { customerOf, requireToken } from './customers.ts'

const kSecondsValid = 3600

const part = (record: object) => Buffer.from(JSON.stringify(record)).toString('base64url')

/** Whose token it is, as long as it lasts. */
export function tokenOwner({ world }: Pick<Sandbox, 'world'>, token = ''): Customer | undefined {
  const owner = world.customers.get(world.partnerTokens.get(token) ?? 0)
  const claims = owner && token.split('.')[1]
  if (!claims) return owner // a test's own token, which has no end
  const { exp } = JSON.parse(Buffer.from(claims, 'base64url').toString())
  // `exp` counts seconds and `Date.now()` milliseconds, hence the factor.
  return exp * 1000 > Date.now() ? owner : undefined
}

export const tokenRoutes: Routes = {
  'POST /auth/tokens/jwt/shopify'({ body }, sandbox) {
    requireBody(body, { userId: 'text', email: 'text', accessToken: 'text' })
    const customer = customerOf(sandbox, body.userId)
    requireToken(sandbox, customer, body.accessToken)
    const exp = Math.floor(Date.now() / 1000) + kSecondsValid
    // The random `jti` keeps two tokens made for one customer within the same second apart, as
    // they would otherwise be one map key.
    const claims = part({ sub: body.userId, exp, jti: randomUUID() })
    const shopifyJwt = `${part({ alg: 'none', typ: 'JWT' })}.${claims}.sandbox`
    sandbox.world.partnerTokens.set(shopifyJwt, customer.id)
    return { body: { shopifyJwt } }
  },
}
