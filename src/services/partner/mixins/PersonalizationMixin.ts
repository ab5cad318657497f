/*
 * Reads and writes a customer's answers on style and fetches the Discover feed. The preference
 * methods share `sendStylePreferences` and differ in the HTTP method and in whether they send
 * entries. Both kinds of answer must contain a list, and one without it is an error, not an empty
 * result.
 */
import type { ProductRecord, StylePreferenceEntry, StylePreferences } from '@/types'
import { asList, required } from '@/utils/answers'
import { pathSegment } from '@/utils/http'
import { stylePreferences } from '@/utils/stylePreferences'
import { type Base, type Constructor, userIdOf } from '../Base'
import { assertSuccessfulPartnerResponse, nameFailure } from '../failures'
import { products } from '../normalizers/product'
import { discoverRequestParams } from '../requests/discoverRequestParams'

/**
 * Borrows the parameter types of `discoverRequestParams`, so the feed's arguments follow that
 * signature. The indexes 0 to 3 are positions in it, and reordering its parameters would shift
 * them.
 */
type DiscoverTaste = Parameters<typeof discoverRequestParams>

export const PersonalizationMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    fetchShoppingStylePreferences(customerId: string): Promise<StylePreferences> {
      return this.sendStylePreferences('GET', customerId)
    }

    /** Replaces all answers. */
    createShoppingStylePreferences(
      customerId: string,
      entries: StylePreferenceEntry[],
    ): Promise<StylePreferences> {
      return this.sendStylePreferences('POST', customerId, entries)
    }

    /** Replaces the answers to the given questions. */
    updateShoppingStylePreferences(
      customerId: string,
      entries: StylePreferenceEntry[],
    ): Promise<StylePreferences> {
      return this.sendStylePreferences('PATCH', customerId, entries)
    }

    /**
     * The HTTP method carries the meaning: GET reads, POST replaces everything and PATCH only what
     * is given. For GET `entries` is undefined, so there are no data to send.
     */
    sendStylePreferences(method: string, customerId: string, entries?: StylePreferenceEntry[]) {
      // The placeholder stays in the name, so failures of different customers are reported alike
      // and without their numbers.
      const name = `${method} /personalization/v1/users/:userId/style-preferences`
      return nameFailure(name, async () => {
        const user = pathSegment(userIdOf(customerId) ?? '')
        const path = `/personalization/v1/users/${user}/style-preferences`
        const response = await this.request(method, path, { data: entries })
        assertSuccessfulPartnerResponse(response)
        return stylePreferences(required(asList(response.data), 'answers'))
      })
    }

    fetchDiscoverFeed(
      quizOptions: DiscoverTaste[0],
      favoriteProductIds?: DiscoverTaste[1],
      recentlyViewed?: DiscoverTaste[2],
      favoriteBrandIds?: DiscoverTaste[3],
      pagesize = 20,
      page = 1,
    ): Promise<ProductRecord[]> {
      return nameFailure('fetchDiscoverFeed', async () => {
        const taste = discoverRequestParams(quizOptions, favoriteProductIds, recentlyViewed, favoriteBrandIds)
        // `pagesize` and `page` come after the spread and so win over entries of the same name in
        // `taste`. By default this asks for page 1 with 20 products.
        const response = await this.request('GET', '/Discover', { params: { ...taste, pagesize, page } })
        assertSuccessfulPartnerResponse(response)
        // A missing or null `value` is refused with an error that mentions products, while single
        // documents that cannot be read are merely left out.
        return products(required(asList(response.data.value), 'products'))
      })
    }
  }
