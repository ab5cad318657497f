import type { ImageRef, ProductRecord, PromotionEntry, SelectedOption, VariantRecord } from '@/types'
import { asNumber, asText, readList, readTexts, required } from '@/utils/answers'
import { createGid, getProductResId } from '@/utils/ids'
import { specifyImageUriSize } from '@/utils/imageSize'
import { uniqBy } from '@/utils/lists'
import { makeCurrencyFromAmount, makePriceDiscount, validateOriginalPrice } from '@/utils/money'
import { productFlags } from '@/utils/productFlags'
import { parsePromotion } from '@/utils/productTags'
import { getProductTitle } from '@/utils/text'
import type { SearchDocument, SearchVariant } from './searchAnswer'

const kListWidth = 335
const kLargeWidth = 500

/** Sizes each address once: the variants of a product share most of their pictures. */
function imageSizer(width: number) {
  const known = new Map<string, ImageRef>()
  return (address: string): ImageRef => {
    const image = known.get(address) ?? { uri: specifyImageUriSize(address, { width }), width }
    known.set(address, image)
    return image
  }
}

/** Nothing without any text; what is no promotion is left out. */
export function getPromos(promotions?: unknown[] | null): PromotionEntry[] | undefined {
  const texts = readTexts(promotions)
  return texts.length > 0 ? texts.flatMap((text) => parsePromotion(text) ?? []) : undefined
}

function variant(
  { SKU, Color, Size, Image, ColorHex }: SearchVariant,
  sizeImage: (address: string) => ImageRef,
): VariantRecord {
  const optionValues: SelectedOption[] = []
  if (asText(Color)) optionValues.push({ name: 'Color', value: `${Color}` })
  if (asText(Size) || asNumber(Size)) optionValues.push({ name: 'Size', value: `${Size}` })
  return {
    id: required(asText(SKU), 'SKU'),
    optionValues,
    images: Image ? readTexts([Image]).map(sizeImage) : undefined,
    colorHex: asText(ColorHex),
  }
}

const colorOption = (colors: string[]) => ({
  id: 'color',
  name: 'Color',
  values: colors.map((color) => ({ name: color, value: color, available: true })),
})

export const products = (documents?: SearchDocument[]) =>
  uniqBy(
    readList(documents, (document) => product(document)),
    'id',
  )

export function product(document: SearchDocument, large = false): ProductRecord {
  const price = makeCurrencyFromAmount(document.Price)
  const originalPrice = validateOriginalPrice(makeCurrencyFromAmount(document.CompareAtPrice), price)
  const available = Boolean(asNumber(document.AvailabilityQuotient))
  const brand = asText(document.Brand)
  const colors = readTexts(document.color)
  const sizeImage = imageSizer(large ? kLargeWidth : kListWidth)
  return {
    id: createGid('Product', required(getProductResId(`${document.ProductID}`)[0], 'ProductID')),
    title: getProductTitle(asText(document.Title), brand),
    handle: asText(document.Handle),
    vendorId: asText(document.Vendor),
    createdAt: asText(document.CreateDate),
    images: readTexts(document.Images).filter(Boolean).map(sizeImage),
    price: price as ProductRecord['price'], // absent for the few documents without one
    originalPrice,
    priceDiscount: makePriceDiscount(price, originalPrice),
    available,
    inventory: { orderable: available },
    promotions: getPromos(document.PromoList),
    condition: asText(document.ProductCondition),
    primaryCategoryId: asText(document.ProductType),
    brandInfo: { brand, isLuxe: document.BrandType === '1', category: asText(document.BrandCategory) },
    options: colors.length > 0 ? [colorOption(colors)] : [],
    variants: readList(document.Variants, (entry) => variant(entry, sizeImage)),
    tags: productFlags(document, 'inSearch'),
  }
}
