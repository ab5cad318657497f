/*
 * Asks the service how many points a purchase may bring, which activities are open to a customer
 * and which campaigns are running. The requests run within `nameFailure`, and an answer must have
 * a body before it is normalized. Lists go through `readList`, so one unreadable entry does not
 * cost the others.
 */
import type { LoyaltyActivity, LoyaltyCampaign, ProductLoyaltyPotential } from '@/types'
import { readList } from '@/utils/answers'
import { type Base, type Constructor, userIdOf } from '../Base'
import { assertSuccessfulPartnerResponse, nameFailure } from '../failures'
import { loyaltyActivity } from '../normalizers/customerLoyalty'
import { loyaltyCampaign } from '../normalizers/loyaltyCampaign'
import { productLoyaltyPotential } from '../normalizers/productLoyaltyPotential'
import { type ProductPotentialQuery, serializeProductPotentialQuery } from '../requests/productPotential'

/**
 * The query string is part of the path, and as the constant also serves as the operation's name,
 * it appears in error messages too.
 */
const kCampaigns = '/partner/loyalty/campaigns?type=transaction&active=true'

export const LoyaltyMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    async fetchProductPotential(
      query: ProductPotentialQuery,
      signal?: AbortSignal,
    ): Promise<ProductLoyaltyPotential> {
      // No products can earn no points, so this is answered without a request. An `async` method
      // makes the plain object a promise like the other result.
      if (query.products.length === 0) return { originalPoints: 0, points: 0, items: {} }
      return nameFailure('GET /partner/loyalty/product-potential', async () => {
        const response = await this.request('GET', '/partner/loyalty/product-potential', {
          // The serializer takes no notice of its arguments and writes the query string from
          // `query` itself. An abort through `signal` rejects with an error of the type `IGNORED`.
          paramsSerializer: () => serializeProductPotentialQuery(query),
          signal,
        })
        assertSuccessfulPartnerResponse(response)
        return productLoyaltyPotential(response.data)
      })
    }

    fetchEligibleActivities(customerId: string): Promise<LoyaltyActivity[]> {
      return nameFailure('GET /partner/loyalty/eligible-activities', async () => {
        const params = { userId: userIdOf(customerId) }
        const response = await this.request('GET', '/partner/loyalty/eligible-activities', { params })
        assertSuccessfulPartnerResponse(response)
        return readList(response.data, loyaltyActivity)
      })
    }

    fetchCampaigns(): Promise<LoyaltyCampaign[]> {
      return nameFailure(kCampaigns, async () => {
        const response = await this.request('GET', kCampaigns)
        assertSuccessfulPartnerResponse(response)
        return readList(response.data, loyaltyCampaign)
      })
    }
  }
