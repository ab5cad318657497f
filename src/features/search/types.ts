import type { ProductIndexQuery } from '@/types'

/** A row of the overlay that was pressed. The history keeps it as it is. */
export type SearchResultItem = {
  title: string
  query: ProductIndexQuery
  type?: 'category' | 'store'
  /** The row that stands for the text as it was typed */
  viewAll?: true
  categoryId?: string
}
