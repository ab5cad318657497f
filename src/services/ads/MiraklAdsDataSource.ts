import { Config, kShop } from '@/config'
import { KvoError, type ProductRecord } from '@/types'
import { readList } from '@/utils/answers'
import { createHttpClient, type HttpClient } from '@/utils/http'
import { MiraklPageId, MiraklPageType, MiraklScreenToPageIdMap } from './pages'
import { product } from './product'

type Settings = { baseURL: string; subscriptionKey: string }

export class MiraklAdsDataSource {
  client: HttpClient
  subscriptionKey: string

  constructor({ baseURL, subscriptionKey }: Settings) {
    this.client = createHttpClient({ baseURL: `${baseURL}/${kShop.adsPath}` })
    this.subscriptionKey = subscriptionKey
  }

  /**
   * The paid placements for a keyword, a category's handle or a product's number. `organicCount` tells how many
   * ordinary products a search has found.
   */
  async fetchSponsoredProducts(
    handle = '',
    pageType = MiraklPageType.SEARCH,
    organicCount?: number,
  ): Promise<ProductRecord[]> {
    const isEmptySearch = pageType === MiraklPageType.SEARCH && organicCount === 0
    const params = {
      'subscription-key': this.subscriptionKey,
      customerId: '',
      handle,
      pageId: isEmptySearch ? MiraklPageId.SEARCH_EMPTY : MiraklScreenToPageIdMap[pageType],
    }
    try {
      const response = await this.client.request({ method: 'GET', url: '/', params })
      return readList(response.data?.value, product)
    } catch (cause) {
      throw new KvoError('fetchSponsoredProducts', { cause })
    }
  }
}

export const miraklAdsDataSource = new MiraklAdsDataSource(Config.miraklAdsResource)
