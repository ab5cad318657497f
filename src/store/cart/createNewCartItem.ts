import type { CartItemRecord, ProductRecord } from '@/types'

/** Dresses a product as a line that is not in the cart yet, so that adding and editing look alike. */
export const createNewCartItem = (product: ProductRecord) => {
  const { id, title, images, variants = [] } = product
  return {
    itemId: '',
    title,
    productId: id,
    quantity: 1,
    variant: variants.find(({ available }) => available) ?? variants[0],
    variants,
    product,
    images,
  } as CartItemRecord
}
