import type { ProductIndexQuery } from '@/types'
import type { HttpRequest, QueryParams } from '@/utils/http'
import { convertRefinementsToFilterString } from '../query/filterString'
import { isImageSearchQueryType } from '../query/queryTypes'

const kPhotoPageSize = 96

/** A parameter that the query does not set leaves the given one as it is. */
const overlay = (given: QueryParams | undefined, computed: QueryParams): QueryParams => ({
  ...given,
  ...Object.fromEntries(Object.entries(computed).filter(([, value]) => value !== undefined)),
})

/** The parameters and, for a photo alone, the body of a search. */
export function searchQuery(query: ProductIndexQuery): Pick<HttpRequest, 'params' | 'data'> {
  const filter = convertRefinementsToFilterString(query.refinements)
  if (isImageSearchQueryType(query)) {
    const { params, base64Image } = query
    return { params: overlay(params, { filter, page: 1, pagesize: kPhotoPageSize }), data: { base64Image } }
  }
  const { params, page = 1, limit, sortBy, keyword, hexColor, vectorizeTerm } = query
  return {
    params: overlay(params, {
      filter,
      page,
      pagesize: limit,
      sort: sortBy && `${sortBy.field} ${sortBy.order}`,
      term: keyword,
      colorhex: hexColor,
      vectorizeTerm: vectorizeTerm ? 1 : undefined,
    }),
  }
}
