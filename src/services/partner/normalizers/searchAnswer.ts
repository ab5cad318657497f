import type { NavMenuNode } from '@/types'

/** What the search service sends; only what is read of it. */
export type SearchDocument = {
  ProductID: number
  Title?: string | null
  Brand?: string | null
  Handle?: string | null
  Vendor?: string | null
  CreateDate?: string | null
  Images?: string[] | null
  Price?: number | null
  CompareAtPrice?: number | null
  /** 0 for a product that is sold out */
  AvailabilityQuotient?: number | null
  PromoList?: string[] | null
  ProductCondition?: string | null
  ProductType?: string | null
  BrandType?: string | null
  BrandCategory?: string | null
  color?: string[] | null
  Variants?: SearchVariant[] | null
  TopSeller?: boolean | null
  OneDayPageViewVelocity?: number | null
  Editorspick?: boolean | null
}

export type SearchVariant = {
  SKU: string
  Color?: string | null
  Size?: string | null
  Image?: string | null
  ColorHex?: string | null
}

export type SearchFacetAnswer = {
  handle: string
  label?: string
  /** `from` is the start of a price bucket. */
  values: { value: string; count: number; from?: number }[]
}

export type SearchPage = {
  '@odata.count'?: number
  value?: SearchDocument[]
  facets?: SearchFacetAnswer[]
  navMenu?: NavMenuNode
}

export type SearchAnswer = SearchPage | { redirect: string }

export const isSearchRedirect = (answer: SearchAnswer): answer is { redirect: string } =>
  'redirect' in answer && typeof answer.redirect === 'string'
