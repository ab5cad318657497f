import type { ImageRef, ProductOption, ProductRecord } from '@/types'
import { uniqBy } from './lists'

/** Whether a product, or an item of a cart or an order, was owned by somebody before. */
export const isPreLoved = (item?: { condition?: string }) => Boolean(item?.condition?.startsWith('Preowned'))

/** The name of a product where its brand has no line of its own */
export const titleWithBrand = (title: string, brand?: string) => (brand ? `${brand} ${title}` : title)

export const isColorOption = ({ name }: Pick<ProductOption, 'name'>) => /^colou?r$/i.test(name.trim())
export const isSizeOption = ({ name }: Pick<ProductOption, 'name'>) => /size/i.test(name)

const kJustInPeriod = 7 * 24 * 60 * 60 * 1000

export function isProductJustIn(createdAt?: string) {
  const age = Date.now() - new Date(createdAt ?? Number.NaN).getTime()
  return age <= kJustInPeriod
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
