import { parsePageAddress } from '@/platform/webPage/origins'

const origins = new Set<string>()

/** Remembers the site on which the service has given out a checkout. */
export function rememberCheckout(address: string) {
  const origin = parsePageAddress(address)?.origin
  if (origin) origins.add(origin)
  return address
}

/** Whether the commerce service has its checkouts on the site of this address. */
export const isOnCheckoutSite = (address: string) => origins.has(parsePageAddress(address)?.origin ?? '')
