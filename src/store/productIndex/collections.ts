import { nostoDataSource } from '@/services/nosto'
import {
  convertFilterStringToRefinements,
  DEFAULT_PIP_LIMIT,
  getPrimaryCategoryRefinementQuery,
  kClearanceRefinements,
  kDealsRefinements,
} from '@/services/partner/query'
import { type CommerceDataSource, type ProductIndexQuery, type RefinementQuery, SearchFacet } from '@/types'
import { getPipTitle } from './getPipTitle'

type CollectionRouteData = {
  categoryId?: string
  title?: string
  query?: ProductIndexQuery
  filters?: string
}

export type CollectionConfig = {
  title: string
  query: ProductIndexQuery
  /** Absent where the search of the shop answers */
  dataSource?: CommerceDataSource
  categoryId: string
}

const kJustInDays = 6

/** The same at any hour of a day, so that a listing does not load again while it is shown. */
function startOfJustIn() {
  const now = new Date()
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - kJustInDays).toISOString()
}

const value = (facet: SearchFacet, text: string): RefinementQuery => ({
  [facet]: { values: { [facet]: [text] } },
})

const kCurated: Record<string, () => RefinementQuery> = {
  'curated-best-sellers': () => value(SearchFacet.topSeller, 'true'),
  'curated-just-in': () => value(SearchFacet.createDate, startOfJustIn()),
  'curated-trending-today': () => ({
    [SearchFacet.oneDayPageViewVelocity]: { from: 0.00004, to: 1 },
    ...value(SearchFacet.topSeller, 'false'),
  }),
  'curated-clearance': () => kClearanceRefinements,
  'curated-deals': () => kDealsRefinements,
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

const collectionRefinements = (id: string): RefinementQuery =>
  Object.hasOwn(kCurated, id)
    ? kCurated[id]!()
    : { [SearchFacet.category]: getPrimaryCategoryRefinementQuery(id) }

/** What a collection lists, and under which title; nothing without an id. */
export function resolveCollectionConfig({
  categoryId,
  title,
  query,
  filters,
}: CollectionRouteData): CollectionConfig | undefined {
  if (!categoryId) return undefined
  return {
    title: getPipTitle(false, title, categoryId),
    query: {
      limit: DEFAULT_PIP_LIMIT,
      ...query,
      refinements: {
        ...collectionRefinements(categoryId),
        ...query?.refinements,
        ...convertFilterStringToRefinements(filters),
      },
    },
    dataSource: categoryId === kForYou ? forYouSource : undefined,
    categoryId,
  }
}
