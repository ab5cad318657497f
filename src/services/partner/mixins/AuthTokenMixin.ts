/*
 * Obtains a token from the service and keeps it in persistent storage. The two are separate steps:
 * `generateShopifyJwt` does not save its result, so the caller has to pass it to `setShopifyJwt`
 * before `getShopifyJwt` can find it.
 */
import type { ShopifyJwt } from '@/utils/persistentStorage'
import { type Base, type Constructor, userIdOf } from '../Base'
import { assertSuccessfulPartnerResponse } from '../failures'
import { shopifyJwt } from '../normalizers/shopifyJwt'

export const AuthTokenMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /** Exchanges the customer's token of the commerce service for one of this service. */
    async generateShopifyJwt(customerId: string, email: string, accessToken: string): Promise<ShopifyJwt> {
      const data = { userId: userIdOf(customerId), email, accessToken }
      const response = await this.request('POST', '/auth/tokens/jwt/shopify', { data })
      assertSuccessfulPartnerResponse(response)
      return shopifyJwt(response.data)
    }

    /**
     * Asks the storage only: when nothing is found, no exchange is started.
     */
    getShopifyJwt(): Promise<ShopifyJwt | undefined> {
      return this.persistentStorage.getShopifyJwt()
    }

    setShopifyJwt(token: ShopifyJwt): Promise<void> {
      return this.persistentStorage.setShopifyJwt(token)
    }

    deleteShopifyJwt(): Promise<void> {
      return this.persistentStorage.deleteShopifyJwt()
    }
  }
