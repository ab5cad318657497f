import type { ImageRef, ProductRecord, PromotionEntry, SelectedOption, VariantRecord } from '@/types'
import { createGid } from '@/utils/ids'
import { specifyImageUriSize } from '@/utils/imageSize'
import { makeCurrencyFromAmount, makePriceDiscount, validateOriginalPrice } from '@/utils/money'
import { parsePromotion } from '@/utils/productTags'
import { getProductTitle } from '@/utils/text'
import type { SearchDocument, SearchVariant } from './searchAnswer'

const kListWidth = 335
const kLargeWidth = 500

/** The views of a day, as a part of all, from which a product counts as trending. */
const kTrendingVelocity = 0.00004

export const isTrending = (velocity?: number | null) => (velocity ?? 0) >= kTrendingVelocity

/** Sizes each address once: the variants of a product share most of their pictures. */
function imageSizer(width: number) {
  const known = new Map<string, ImageRef>()
  return (address: string): ImageRef => {
    const image = known.get(address) ?? { uri: specifyImageUriSize(address, { width }), width }
    known.set(address, image)
    return image
  }
}

/** Nothing unless it is a list of texts; what is no promotion is left out. */
export function getPromos(promotions: unknown): PromotionEntry[] | undefined {
  if (!Array.isArray(promotions) || promotions.some((text) => typeof text !== 'string')) return undefined
  return promotions.flatMap((text) => parsePromotion(text) ?? [])
}

function variant(
  { SKU, Color, Size, Image, ColorHex }: SearchVariant,
  sizeImage: (address: string) => ImageRef,
): VariantRecord {
  const optionValues: SelectedOption[] = []
  if (Color) optionValues.push({ name: 'Color', value: Color })
  if (Size) optionValues.push({ name: 'Size', value: Size })
  return {
    id: SKU,
    optionValues,
    images: Image ? [sizeImage(Image)] : undefined,
    colorHex: ColorHex ?? undefined,
  }
}

const colorOption = (colors: string[]) => ({
  id: 'color',
  name: 'Color',
  values: colors.map((color) => ({ name: color, value: color, available: true })),
})

const tags = ({ TopSeller, OneDayPageViewVelocity, Editorspick }: SearchDocument): ProductRecord['tags'] => ({
  ...(TopSeller && { bestSeller: true }),
  ...(isTrending(OneDayPageViewVelocity) && { trendingToday: true }),
  ...(Editorspick && { editorspick: true }),
})

export function product(document: SearchDocument, large = false): ProductRecord {
  const price = makeCurrencyFromAmount(document.Price)
  const originalPrice = validateOriginalPrice(makeCurrencyFromAmount(document.CompareAtPrice), price)
  const available = Boolean(document.AvailabilityQuotient)
  const brand = document.Brand ?? undefined
  const sizeImage = imageSizer(large ? kLargeWidth : kListWidth)
  return {
    id: createGid('Product', document.ProductID),
    title: getProductTitle(document.Title ?? undefined, brand),
    handle: document.Handle ?? undefined,
    vendorId: document.Vendor ?? undefined,
    createdAt: document.CreateDate ?? undefined,
    images: document.Images?.map(sizeImage) ?? [],
    price: price as ProductRecord['price'], // absent for the few documents without one
    originalPrice,
    priceDiscount: makePriceDiscount(price, originalPrice),
    available,
    inventory: { orderable: available },
    promotions: getPromos(document.PromoList),
    condition: document.ProductCondition ?? undefined,
    primaryCategoryId: document.ProductType ?? undefined,
    brandInfo: { brand, isLuxe: document.BrandType === '1', category: document.BrandCategory ?? undefined },
    options: document.color?.length ? [colorOption(document.color)] : [],
    variants: document.Variants?.map((entry) => variant(entry, sizeImage)) ?? [],
    tags: tags(document),
  }
}
