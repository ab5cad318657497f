import type { ShopifyJwt } from '@/utils/persistentStorage'

/** Reads the middle part of a token. Its signature is the concern of the service that takes it. */
function readPayload(token: string): { exp?: number } {
  const payload = token.split('.')[1] ?? ''
  return JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')))
}

/** A token that names no end has ended already. */
export const shopifyJwt = ({ shopifyJwt: token }: { shopifyJwt: string }): ShopifyJwt => ({
  token,
  expiresAt: new Date((readPayload(token).exp ?? 0) * 1000),
})
