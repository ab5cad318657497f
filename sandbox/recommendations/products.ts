/*
 * Builds the record of a product for recommendations from two sources: prices, brand, categories
 * and variants come from the product itself, while title, description, type, tags, address and
 * total stock come from `productShape`. Each variant becomes a sku that carries the address of its
 * product.
 */
import { productShape } from '../commerce/products.ts'
import { productPictures, variantPictures } from '../images/addresses.ts'
import type { Product, Sandbox, Variant } from '../types.ts'
import { isSoldOut } from '../world/products.ts'

const availability = (isThere: boolean) => (isThere ? 'InStock' : 'OutOfStock')
/**
 * `{ Color: 'Red' }` becomes `[{ key: 'Color', value: 'Red' }]`.
 */
const pairs = (values: Record<string, string>) =>
  Object.entries(values).map(([key, value]) => ({ key, value }))

/**
 * Options Red and M give the name `Red / M`. Without options the join yields an empty text, not
 * undefined, so the default title needs `||`. The list price equals the price unless `was` is set.
 */
const recommendedSku = ({ origin }: Sandbox, product: Product, variant: Variant, url: unknown) => ({
  id: `${variant.id}`,
  name: Object.values(variant.options).join(' / ') || 'Default Title',
  price: variant.price,
  listPrice: variant.was ?? variant.price,
  imageUrl: variantPictures(origin, product, variant)[0],
  attributes: pairs(variant.options),
  availability: availability(variant.stock > 0),
  inventoryLevel: variant.stock,
  url,
})

/** A product as the recommendation service knows it from the shop. */
export function recommendedProduct(sandbox: Sandbox, product: Product) {
  const { title, description, productType, tags, onlineStoreUrl, totalInventory } = productShape(
    sandbox,
    product,
  )
  // The first picture is both main picture and thumbnail; with no pictures it is undefined and the
  // alternates are an empty list.
  const [imageUrl, ...alternateImageUrls] = productPictures(sandbox.origin, product)
  return {
    productId: `${product.id}`,
    name: title,
    brand: product.brand,
    description,
    imageUrl,
    thumbUrl: imageUrl,
    alternateImageUrls,
    price: product.price,
    listPrice: product.was ?? product.price,
    currencyCode: 'USD',
    datePublished: product.createdAt,
    attributes: pairs({ producttype: `${productType}` }),
    availability: availability(!isSoldOut(product)),
    inventoryLevel: totalInventory,
    categories: [`/${productType}`],
    categoryIds: product.categories,
    tags1: tags,
    tags2: [],
    tags3: [],
    url: onlineStoreUrl,
    skus: product.variants.map((variant) => recommendedSku(sandbox, product, variant, onlineStoreUrl)),
  }
}
