import { translate } from '@/i18n'
import type { ProductIndexQuery, QuerySort, SortOption } from '@/types'
import { isImageSearchQueryType } from './queryTypes'

/** Stands for the service's own order, which is asked for by naming none. */
export const kDefaultSortOption: SortOption = {
  id: 'RELEVANCE_DESC',
  field: 'N/A',
  title: translate('sortOptions.relevance'),
  order: 'desc',
}

export const sortByProperties: SortOption[] = [
  kDefaultSortOption,
  { id: 'NEW_ARRIVALS_DESC', field: 'CreateDate', title: translate('sortOptions.newest'), order: 'desc' },
  { id: 'PRICE_ASC', field: 'Price', title: translate('sortOptions.priceUp'), order: 'asc' },
  { id: 'PRICE_DESC', field: 'Price', title: translate('sortOptions.priceDown'), order: 'desc' },
  { id: 'DISCOUNT_DESC', field: 'Discount', title: translate('sortOptions.discount'), order: 'desc' },
]

export const getSortingOption = ({ field, order }: QuerySort) =>
  sortByProperties.find((option) => option.field === field && option.order === order)

/** None for a search by photo and for an order that only a link can ask for. */
export function getSelectedSortOption(query: ProductIndexQuery): SortOption | undefined {
  if (isImageSearchQueryType(query)) return undefined
  return query.sortBy ? getSortingOption(query.sortBy) : kDefaultSortOption
}
