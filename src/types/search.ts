import type { ImageSourcePropType, ImageURISource } from 'react-native'
import type { ProductRecord } from './commerce'

/** Lists of chosen values. The keys only tell inside the app where a list came from. */
export type ValueRefinement = { values: Record<string, string[]> }
export type RangeRefinement = { from?: number; to?: number }
/** The chosen filters, by the handle of their facet. */
export type RefinementQuery = Record<string, ValueRefinement | RangeRefinement>

export type SortOrder = 'asc' | 'desc'
export type QuerySort = { field: string; order: SortOrder }

type QueryParameters = Record<string, string | number | boolean | null | undefined>

/** What an address may say of a listing, beside its category. */
export type ListingLink = {
  title?: string
  term?: string
  /** A sort field, a blank and "asc" or "desc" */
  orderBy?: string
  filters?: string
  colorHex?: string
  loginRequired?: boolean
  ref?: string
}

/** A search for words, a category, a collection or a color. */
export type PagedSearchQuery = {
  keyword?: string
  refinements?: RefinementQuery
  /** Without it the service's own order holds. */
  sortBy?: QuerySort
  limit?: number
  /** Counted from 1 */
  page?: number
  hexColor?: string
  /** Asks for what comes close to the keyword too. */
  vectorizeTerm?: boolean
  /** Laid under the parameters that the query itself gives. */
  params?: QueryParameters
}

/** A search for what looks like a photo. */
export type ImageSearchQuery = {
  refinements?: RefinementQuery
  /** A JPEG or PNG without the data prefix */
  base64Image: string | undefined
  /** The same photo as it is shown; never sent. */
  imagePreview?: ImageSourcePropType
  params?: QueryParameters
}

/** A photo that was just taken: its bytes as the search takes them, and the file for showing it. */
export type CameraCapture = { base64Image: string; imageResource: ImageURISource }

/** What a listing shows. The field `base64Image` makes it a search by photo. */
export type ProductIndexQuery = PagedSearchQuery | ImageSearchQuery

type RefinementHead = {
  /** The handle of the facet */
  id: string
  title: string
}
export type RefinementValue = { title: string; value: string; count: number }
export type ValueFacet = RefinementHead & { values: RefinementValue[] }
export type RangeFacet = RefinementHead & { from: number; to: number }
/** A filter that a listing offers: a choice of values, for the price a range. */
export type Refinement = ValueFacet | RangeFacet

export type NavMenuNode = { handle?: string; title?: string; children?: NavMenuNode[] }
export type SelectedCategory = { id: string; title: string }

/** A loaded page of products, or all pages loaded so far. */
export type CommerceData = {
  products: ProductRecord[]
  /** Of all pages; where all are loaded, what could be read of them. Absent when the search leads elsewhere. */
  total?: number
  keyword?: string
  selectedRefinements?: RefinementQuery
  navMenu: { data?: NavMenuNode; selectedCategory?: SelectedCategory[] }
  page?: number
  limit?: number
  hasPrevPage?: boolean
  hasNextPage?: boolean
  refinements?: Record<string, Refinement>
  refinementOrder?: string[]
  /** The category to open in place of this listing */
  categoryRedirect?: string
  /** Recommendations only */
  fullCategoryId?: string
  title?: string
}

export type CommerceDataSource = {
  fetchProductIndex(query: ProductIndexQuery): Promise<CommerceData>
}

export type SortOption = QuerySort & { id: string; title: string }

export type CategoryNode = { id?: string; title?: string; handle?: string; categories: CategoryNode[] }

/** `id` is the name in lower case. */
export type BrandSummary = { id: string; title: string }

export type SearchSuggestions = {
  query: string
  categorySuggestions: { categories: { categoryId: string; title: string }[] }
  brandSuggestions: { brands: { title: string }[] }
}
