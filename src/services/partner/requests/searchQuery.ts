import type { ProductIndexQuery } from '@/types'
import type { HttpRequest } from '@/utils/http'
import { convertRefinementsToFilterString } from '../query/filterString'
import { isImageSearchQueryType } from '../query/queryTypes'

const kPhotoPageSize = 96

/** The parameters and, for a photo alone, the body of a search. */
export function searchQuery(query: ProductIndexQuery): Pick<HttpRequest, 'params' | 'data'> {
  const filter = convertRefinementsToFilterString(query.refinements)
  if (isImageSearchQueryType(query)) {
    const { params, base64Image } = query
    return { params: { ...params, filter, page: 1, pagesize: kPhotoPageSize }, data: { base64Image } }
  }
  const { params, page = 1, limit, sortBy, keyword, hexColor, vectorizeTerm } = query
  return {
    params: {
      ...params,
      filter,
      page,
      pagesize: limit,
      sort: sortBy && `${sortBy.field} ${sortBy.order}`,
      term: keyword,
      colorhex: hexColor,
      vectorizeTerm: vectorizeTerm ? 1 : undefined,
    },
  }
}
