import type { QueryUpdater } from '@/services/partner/query'
import type { ProductIndexQuery, RangeFacet, Refinement, ValueFacet } from '@/types'

/** Changes what a listing shows. It stays good when the listing has loaded again in the meantime. */
export type SetQuery = (next: ProductIndexQuery | QueryUpdater) => void

/** An in-place sheet of the refinement bar. */
export type FilterSheetProps = { visible: boolean; setQuery: SetQuery; onClose: () => void }

export const isValueFacet = (facet?: Refinement): facet is ValueFacet =>
  facet !== undefined && 'values' in facet

export const isRangeFacet = (facet?: Refinement): facet is RangeFacet =>
  facet !== undefined && !isValueFacet(facet)
