import { randomUUID } from 'node:crypto'
import { requireBody } from '../check.ts'
import type { Routes } from '../routes.ts'
import { customerOf, requireToken } from './customers.ts'

const kSecondsValid = 3600

const part = (record: object) => Buffer.from(JSON.stringify(record)).toString('base64url')

export const tokenRoutes: Routes = {
  'POST /auth/tokens/jwt/shopify'({ body }, sandbox) {
    requireBody(body, { userId: 'text', email: 'text', accessToken: 'text' })
    const customer = customerOf(sandbox, body.userId)
    requireToken(sandbox, customer, body.accessToken)
    const exp = Math.floor(Date.now() / 1000) + kSecondsValid
    const claims = part({ sub: body.userId, exp, jti: randomUUID() })
    const shopifyJwt = `${part({ alg: 'none', typ: 'JWT' })}.${claims}.sandbox`
    sandbox.world.partnerTokens.set(shopifyJwt, customer.id)
    return { body: { shopifyJwt } }
  },
}
