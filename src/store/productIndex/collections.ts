import { nostoDataSource } from '@/services/nosto'
import {
  categoryRefinements,
  convertFilterStringToRefinements,
  DEFAULT_PIP_LIMIT,
} from '@/services/partner/query'
import { type CommerceDataSource, type ProductIndexQuery, type RefinementQuery, SearchFacet } from '@/types'
import { kTrendingVelocity } from '@/utils/productFlags'
import { startOfJustIn } from '@/utils/products'
import { getPipTitle } from './getPipTitle'
import { isMembersCollection } from './isMembersCollection'

type CollectionRouteData = {
  categoryId?: string
  title?: string
  query?: ProductIndexQuery
  filters?: string
}

export type CollectionConfig = {
  title: string
  query: ProductIndexQuery
  /** The same without the filters of a link */
  ownQuery: ProductIndexQuery
  /** Absent where the search of the shop answers */
  dataSource?: CommerceDataSource
  categoryId: string
}

const value = (facet: SearchFacet, text: string): RefinementQuery => ({
  [facet]: { values: { [facet]: [text] } },
})

const kCurated: Record<string, () => RefinementQuery> = {
  'curated-best-sellers': () => value(SearchFacet.topSeller, 'true'),
  'curated-just-in': () => value(SearchFacet.createDate, startOfJustIn().toISOString()),
  'curated-trending-today': () => ({
    [SearchFacet.oneDayPageViewVelocity]: { from: kTrendingVelocity, to: 1 },
    ...value(SearchFacet.topSeller, 'false'),
  }),
}

const kForYou = 'curated-for-you'

/** The shopper's own collection is made of recommendations, which know no filters. */
const forYouSource: CommerceDataSource = {
  async fetchProductIndex() {
    const { forYouPIP } = await nostoDataSource.visitFrontPage(`corvane://shop/collections/${kForYou}`, {
      forYouPIP: 'app-for-you-lp-for-you',
    })
    if (!forYouPIP) throw new Error('Unable to fetch Nosto "For You" products list')
    return forYouPIP
  },
}

const collectionRefinements = (id: string, isLoggedIn: boolean): RefinementQuery =>
  Object.hasOwn(kCurated, id)
    ? kCurated[id]!()
    : categoryRefinements(id, isLoggedIn && isMembersCollection(id))

/** What a collection lists, and under which title; nothing without an id. */
export function resolveCollectionConfig(
  { categoryId, title, query, filters }: CollectionRouteData,
  isLoggedIn = false,
): CollectionConfig | undefined {
  if (!categoryId) return undefined
  const ownQuery = {
    limit: DEFAULT_PIP_LIMIT,
    ...query,
    refinements: { ...collectionRefinements(categoryId, isLoggedIn), ...query?.refinements },
  }
  return {
    title: getPipTitle(false, title, categoryId),
    query: {
      ...ownQuery,
      refinements: { ...ownQuery.refinements, ...convertFilterStringToRefinements(filters) },
    },
    ownQuery,
    dataSource: categoryId === kForYou ? forYouSource : undefined,
    categoryId,
  }
}
