/*
 * Turns a product of the world into the document that the partner's answers carry. Traits,
 * category, colors and pictures are derived on each call, and each variant becomes a smaller
 * document inside. Nothing is cached here; callers that need a document often must keep it
 * themselves.
 */
import { productPictures, variantPictures } from '../images/addresses.ts'
import { colorsOf, type ProductColor } from '../images/compare.ts'
import type { Product, Sandbox, Variant } from '../types.ts'
import { colorOf, fullTitle, mainCategory, productHandle, sizeOf, traits } from '../world/index.ts'

/** The part of all views of a day. */
export const velocityOf = (trending: boolean) => (trending ? 0.0001 : 0.00001)

/**
 * `colors` is worked out once per product and handed in, so that it isn't compared anew for each
 * variant.
 */
function searchVariant(origin: string, product: Product, variant: Variant, colors: ProductColor[]) {
  // In lower case, as the names in `colors` are matched exactly.
  const color = colorOf(variant.options)?.toLowerCase()
  const size = sizeOf(variant.options)
  // A color without a match gives no hex, and the variant then has no `ColorHex` key at all;
  // `Color` and `Size` are left out in the same way.
  const hex = colors.find(({ name }) => name === color)?.hex
  return {
    SKU: variant.sku,
    ...(color && { Color: color }),
    ...(size && { Size: size }),
    Image: variantPictures(origin, product, variant)[0],
    ...(hex && { ColorHex: hex }),
  }
}

/** A product as search and assistant answer it. */
export function searchDocument({ origin }: Pick<Sandbox, 'origin'>, product: Product) {
  const { luxury, bestSeller, editorsPick, trending, condition, promotions } = traits(product)
  const category = mainCategory(product)
  const colors = colorsOf(product)
  // Counts variants, not pieces: three of four variants in stock make an `AvailabilityQuotient` of
  // 0.75, however many pieces each has.
  const inStock = product.variants.filter((variant) => variant.stock > 0).length
  return {
    ProductID: product.id,
    Title: fullTitle(product),
    Brand: product.brand,
    Handle: productHandle(product),
    Vendor: product.vendor,
    CreateDate: product.createdAt,
    Images: productPictures(origin, product),
    Price: product.price,
    CompareAtPrice: product.was ?? null,
    AvailabilityQuotient: inStock / product.variants.length,
    PromoList: promotions,
    ProductCondition: condition ?? null,
    ProductType: category?.path ?? '',
    BrandCategory: category?.title ?? '',
    BrandType: luxury ? '1' : '0',
    color: colorOf(product.options)?.map((color) => color.toLowerCase()) ?? [],
    Variants: product.variants.map((variant) => searchVariant(origin, product, variant, colors)),
    TopSeller: bestSeller,
    Editorspick: editorsPick,
    OneDayPageViewVelocity: velocityOf(trending),
  }
}
