/*
 * Reads listings, brands, designers, categories and deals, all through one search endpoint. The
 * methods send their query with `search` and then take different parts of the same kind of answer:
 * products, brands or the menu. Listings and deals wrap a failure in the operation's name, while
 * brands, designers and categories let it through as it is.
 */
import {
  type BrandSummary,
  type CategoryNode,
  type CommerceData,
  PIPBrandType,
  type ProductIndexQuery,
  type ProductRecord,
  type RefinementQuery,
  SearchFacet,
} from '@/types'
import type { Base, Constructor } from '../Base'
import { assertSuccessfulPartnerResponse, wrapFailure } from '../failures'
import { brand, categories, productIndex } from '../normalizers/productIndex'
import { getBrandTypeRefinement } from '../query/refinements'
import { searchQuery } from '../requests/searchQuery'

const kDealsLimit = 12

// The facets and the menu cover the whole result, whatever the page size.
const kBrandsQuery: ProductIndexQuery = { limit: 1 }
/**
 * Differs from the query for brands only in the brand type, so designers are the brands within
 * `LUXE`.
 */
const kDesignersQuery: ProductIndexQuery = {
  limit: 1,
  refinements: { [SearchFacet.brandType]: getBrandTypeRefinement(PIPBrandType.LUXE) },
}

/**
 * The outer key selects the facet and the inner one its values. Without a category id, or with an
 * empty one, the spread adds nothing and deals of all categories match.
 */
const dealsRefinements = (categoryId?: string): RefinementQuery => ({
  [SearchFacet.activePromo]: { values: { [SearchFacet.activePromo]: ['1'] } },
  ...(categoryId && { [SearchFacet.category]: { values: { [SearchFacet.category]: [categoryId] } } }),
})

export const CatalogMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /**
     * `searchQuery` settles the HTTP method: if it yields a body the search is a POST, otherwise a
     * GET with parameters alone. The raw response is returned, so checking it is up to the caller.
     */
    search(query: ProductIndexQuery) {
      const { params, data } = searchQuery(query)
      return this.request(data ? 'POST' : 'GET', '/search', { params, data })
    }

    fetchProductIndex(query: ProductIndexQuery): Promise<CommerceData> {
      return wrapFailure('/search', async () => {
        const response = await this.search(query)
        assertSuccessfulPartnerResponse(response)
        return productIndex(response.data, query)
      })
    }

    fetchBrands(): Promise<BrandSummary[]> {
      return this.fetchBrandList(kBrandsQuery)
    }

    fetchDesigners(): Promise<BrandSummary[]> {
      return this.fetchBrandList(kDesignersQuery)
    }

    async fetchBrandList(query: ProductIndexQuery) {
      const response = await this.search(query)
      assertSuccessfulPartnerResponse(response)
      return brand(response.data, query)
    }

    async fetchCategories(): Promise<CategoryNode> {
      const { data } = await this.search({ limit: 1 })
      // An answer without a body and one without a menu both end in this error, which is why the
      // response check is not called.
      if (!data?.navMenu) {
        throw new Error('Unable to find navMenu property from which Categories is expected')
      }
      return categories(data.navMenu)
    }

    fetchDeals(limit = kDealsLimit, categoryId?: string): Promise<ProductRecord[]> {
      return wrapFailure('fetchDeals', async () => {
        const query = { limit, refinements: dealsRefinements(categoryId) }
        const response = await this.search(query)
        assertSuccessfulPartnerResponse(response)
        // Only the products are kept; total, facets and menu of the answer are dropped.
        return productIndex(response.data, query).products
      })
    }
  }
