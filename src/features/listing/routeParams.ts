import type { ProductIndexRouteData } from '@/services/partner/query'
import type { SwatchColor } from '@/types'

export type ProductIndexRouteParams = Omit<ProductIndexRouteData, 'searchByColor' | 'term'> & {
  title?: string
  term?: string
  loginRequired?: boolean
  searchByColor?: SwatchColor
}

const onlyText = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** A link writes true and false where a text belongs: a word to search for stays one, anything else is left out. */
export const readRouteParams = (given: ProductIndexRouteParams): ProductIndexRouteParams => ({
  ...given,
  term: given.term === undefined ? undefined : String(given.term),
  categoryId: onlyText(given.categoryId),
  colorHex: onlyText(given.colorHex),
  filters: onlyText(given.filters),
  orderBy: onlyText(given.orderBy),
  title: onlyText(given.title),
})
