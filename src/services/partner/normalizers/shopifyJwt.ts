import { asNumber, asText, required, type Served } from '@/utils/answers'
import type { ShopifyJwt } from '@/utils/persistentStorage'

/** Reads the middle part of a token. Its signature is the concern of the service that takes it. */
function readPayload(token: string): Served {
  const payload = token.split('.')[1] ?? ''
  return JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')))
}

/** A token that names no end has ended already. */
export function shopifyJwt(served: Served): ShopifyJwt {
  const token = required(asText(served.shopifyJwt), 'token')
  return { token, expiresAt: new Date((asNumber(readPayload(token).exp) ?? 0) * 1000) }
}
