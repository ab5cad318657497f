import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import { reportError } from '@/utils/errors'
import type { ShopifyJwt } from '@/utils/persistentStorage'

/** The customer's token for the ambassador service and its site: the stored one while it lasts, else a new one. */
export async function obtainShopifyJwt(customerId: string, email: string): Promise<string | undefined> {
  const stored = await partnerDataSource.getShopifyJwt()
  const own = stored?.customerId === customerId ? stored : undefined
  if (own && own.expiresAt.getTime() >= Date.now()) return own.token

  const accessToken = await shopifyDataSource.getCustomerToken()
  if (!accessToken) return own?.token
  const issued = await partnerDataSource.generateShopifyJwt(customerId, email, accessToken)
  keep({ ...issued, customerId }, accessToken).catch(reportError)
  return issued.token
}

/** A token that arrives after the sign-out must not stay on the device. */
async function keep(jwt: ShopifyJwt, accessToken: string) {
  const session = await shopifyDataSource.persistentStorage.getToken()
  if (session?.token === accessToken) await partnerDataSource.setShopifyJwt(jwt)
}
