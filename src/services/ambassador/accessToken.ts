import type { CustomerRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { CustomerLeftError, whilePresent } from '@/utils/presence'
import { partnerDataSource } from '../partner'
import { shopifyDataSource } from '../shopify'
import { responseOf } from './failures'
import { InfluencerApiError } from './InfluencerApiError'

/** The signed-in customer, for whom every operation is made */
export type Member = Pick<CustomerRecord, 'customerId' | 'email'>

/**
 * The customer's token for this service and its site: the stored one while it lasts, else a new one. One that the
 * service has `refused` lasts no longer.
 */
export async function obtainAccessToken({ customerId, email }: Member, refused?: string): Promise<string> {
  const goOn = whilePresent()
  const stored = await partnerDataSource.getShopifyJwt()
  const isUsable = stored?.customerId === customerId && stored.token !== refused
  if (isUsable && stored.expiresAt.getTime() >= Date.now()) return stored.token

  const customerToken = await shopifyDataSource.getCustomerToken()
  if (!customerToken) throw new Error('Nobody is signed in')
  const issued = await goOn(() =>
    partnerDataSource.generateShopifyJwt(customerId, email, customerToken).catch(async (cause) => {
      // The customer's session may have ended, which only the commerce service tells.
      if (responseOf(cause)?.status === 401) await shopifyDataSource.fetchAccount().catch(reportError)
      // Its status is that of another service, and says nothing of what was asked of this one.
      throw new InfluencerApiError('accessToken', { cause })
    }),
  )
  // After a sign-out it must neither be used nor stay on the device.
  if (!(await shopifyDataSource.isPresent(customerToken))) throw new CustomerLeftError()
  await partnerDataSource.setShopifyJwt({ ...issued, customerId }).catch(reportError)
  return issued.token
}
