import type { ImageSearchQuery, PagedSearchQuery, ProductIndexQuery } from '@/types'

/** How many products a page of a listing holds. */
export const DEFAULT_PIP_LIMIT = 50

/** The field decides, whatever its value. */
export const isImageSearchQueryType = (query?: ProductIndexQuery): query is ImageSearchQuery =>
  query !== undefined && 'base64Image' in query

export const isPagedSearchQueryType = (query?: ProductIndexQuery): query is PagedSearchQuery =>
  query !== undefined && ('keyword' in query || 'sortBy' in query)

export const isVectorizedTermQuery = (query?: ProductIndexQuery): boolean =>
  query !== undefined && !isImageSearchQueryType(query) && Boolean(query.vectorizeTerm)
