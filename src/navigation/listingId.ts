import { narrowingParams } from './listingParams'
import type { RouteParams } from './types'

const kNoCategory = 'no_category'

export const getCategoryId = ({ params }: { params?: RouteParams }): string =>
  params?.categoryId ?? kNoCategory

/** A listing is told apart by all that it searches for: two searches have no category between them. */
export function getListingId({ params = {} }: { params?: RouteParams }): string {
  const { categoryId, query, searchByColor } = params
  const photo = query?.base64Image && { size: query.base64Image.length, end: query.base64Image.slice(-40) }
  const { imagePreview, base64Image, ...search } = query ?? {}
  const color = searchByColor?.hexCode ?? searchByColor?.value
  const parts = [...Object.values(narrowingParams(params)), search, photo, color]
  const isSearch = parts.some((part) => part && (typeof part !== 'object' || Object.keys(part).length > 0))
  return isSearch ? `${categoryId ?? kNoCategory}?${JSON.stringify(parts)}` : (categoryId ?? kNoCategory)
}
