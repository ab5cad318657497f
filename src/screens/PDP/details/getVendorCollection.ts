import type { ProductRecord, VendorCollection, VendorSettings } from '@/types'
import { isPreLoved } from '@/utils/products'

/** The listing of a seller that a product belongs to: that of its brand, else the one for all goods of its kind. */
export function getVendorCollection(
  { collections }: VendorSettings,
  { brandInfo, condition }: Pick<ProductRecord, 'brandInfo' | 'condition'>,
): VendorCollection | undefined {
  const find = (tag?: string) => collections.find((collection) => collection.tag === tag)
  return (
    find(brandInfo?.brand) ??
    (brandInfo?.isLuxe ? find('luxe') : undefined) ??
    (isPreLoved({ condition }) ? find('preowned') : undefined)
  )
}
