import type { ImageRef, ProductOption, ProductRecord } from '@/types'
import { uniqBy } from './lists'

/** Whether a product, or an item of a cart or an order, was owned by somebody before. */
export const isPreLoved = (item?: { condition?: string }) => Boolean(item?.condition?.startsWith('Preowned'))

/** The name of a product where its brand has no line of its own */
export const titleWithBrand = (title: string, brand?: string) => (brand ? `${brand} ${title}` : title)

export const isColorOption = ({ name }: Pick<ProductOption, 'name'>) => /^colou?r$/i.test(name.trim())
export const isSizeOption = ({ name }: Pick<ProductOption, 'name'>) => /size/i.test(name)

const kJustInDays = 7

export function isProductJustIn(createdAt?: string) {
  const age = Date.now() - new Date(createdAt ?? Number.NaN).getTime()
  return age <= kJustInDays * 24 * 60 * 60 * 1000
}

/** Since when products are just in. The same at any hour of a day, so that a listing does not load again while it is shown. */
export function startOfJustIn() {
  const now = new Date()
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - kJustInDays + 1)
}

type ProductStatus = Partial<
  Record<'isEditorsPick' | 'isBestSeller' | 'isTrendingToday' | 'isJustIn', boolean>
>

/** A picture has room for one badge. */
export function getProductStatusTagByPriority(status: ProductStatus) {
  if (status.isEditorsPick) return 'common.editorsPick'
  if (status.isBestSeller) return 'common.bestSeller'
  if (status.isTrendingToday) return 'common.trendingToday'
  return status.isJustIn ? 'common.justIn' : undefined
}

/** The pictures of the preselected variant first, then the product's, each of them once. */
export const allProductImages = (
  variantImages?: ImageRef[],
  productImages?: ProductRecord['images'],
): ImageRef[] => uniqBy([...(variantImages ?? []), ...(productImages ?? [])], 'uri')
