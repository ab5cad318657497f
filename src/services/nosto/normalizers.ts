/*
 * Turns the service's recommendation results into the app's own product lists. `productIndex`
 * takes one result and passes its entries through `product`, which builds prices, pictures, tags
 * and variants. Errors thrown for a damaged product or variant are caught per product, so the rest
 * of the list survives. A result without an id is refused as a whole, and that error goes to the
 * caller.
 */
import { Config } from '@/config'
import type { CommerceData, ImageRef, ProductRecord, VariantRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { createGid } from '@/utils/ids'
import { specifyImageUriSize } from '@/utils/imageSize'
import { nonNullGuard } from '@/utils/lists'
import { makeCurrencyFromAmount, makePriceDiscount, validateOriginalPrice } from '@/utils/money'
import { productTags } from '@/utils/productTags'
import { getProductTitle } from '@/utils/text'
import { NostoCampaigns } from './campaigns'
import { NostoAPIError } from './NostoAPIError'
import type {
  RecommendedProductFragment,
  RecommendedSkuFragment,
  RecommenderResultFragment,
} from './sdk/generated/graphql'

/**
 * Ends up in the picture's address: b.jpg is requested as b_335x.jpg.
 */
const kPictureWidth = 335
/**
 * Must be in lower case, because the keys are lowered before the look-up.
 */
const kCategoryAttribute = 'producttype'

/** The attributes of a product by their names in lower case. */
function attributesFromRecommendedProduct({ attributes }: RecommendedProductFragment) {
  // Entries that are null or have no key are dropped; a null value becomes undefined.
  const named = (attributes ?? []).flatMap((entry) =>
    entry?.key ? [[entry.key.toLowerCase(), entry.value ?? undefined] as const] : [],
  )
  // For keys that differ only in case, the later entry overwrites the earlier one.
  return new Map(named)
}

/** The service marks trending products only by the slot that they stand in. */
const getAdditionalProductTags = (resultId?: string) =>
  resultId === NostoCampaigns.frontPage.trending ? ['trendingToday'] : []

/** `https://shop/products/silk-dress-101?from=home` gives `silk-dress-101`. */
export function getHandleFromUrl(url?: string | null): string | undefined {
  if (!url) return undefined
  try {
    // The path starts with a slash, so the first part is empty: '/products/silk-dress/red' gives
    // '', 'products', 'silk-dress' and 'red'. Whatever follows the handle is ignored.
    const [, folder, handle] = new URL(url).pathname.split('/')
    // The folder may be in any case. Another folder throws into the catch below, where it is
    // treated like an address that cannot be parsed.
    if (folder?.toLowerCase() === 'products') return handle || undefined
    throw new NostoAPIError('product normalizer', {
      message: 'Cannot extract handle from url',
      data: { url },
    })
  } catch (error) {
    const { placeholderUrl } = Config.nostoResource
    // With no placeholder configured, every failure is reported. Either way the product stays and
    // merely has no handle.
    if (!placeholderUrl || !url.includes(placeholderUrl)) reportError(error)
    return undefined
  }
}

/**
 * The list price has to pass a check against the price before it counts as the original one: 3
 * against 2 is kept, 2 against 2 gives undefined.
 */
function prices(price?: number | null, listPrice?: number | null, currencyCode?: string | null) {
  const money = makeCurrencyFromAmount(price, currencyCode ?? undefined)
  const listMoney = makeCurrencyFromAmount(listPrice, currencyCode ?? undefined)
  return { price: money, originalPrice: validateOriginalPrice(listMoney, money) }
}

export function variant(sku: RecommendedSkuFragment, currencyCode?: string | null): VariantRecord {
  // The error passes through `product` up to `productOrNothing`, so one variant without an id
  // takes its whole product out of the list.
  if (!sku.id) {
    throw new NostoAPIError('variant normalizer', { message: 'ID is required for Variant', data: sku })
  }
  return {
    id: createGid('ProductVariant', sku.id),
    title: sku.name ?? undefined,
    ...prices(sku.price, sku.listPrice, currencyCode),
    images: sku.imageUrl ? [{ uri: sku.imageUrl }] : undefined,
    optionValues: (sku.attributes ?? [])
      .filter(nonNullGuard)
      .map(({ key, value }) => ({ name: key ?? '', value: value ?? '' })),
  }
}

/**
 * The main picture comes first, then the alternates in their order. Missing ones are skipped, so
 * the list can be empty.
 */
const images = ({ imageUrl, alternateImageUrls, name }: RecommendedProductFragment): ImageRef[] =>
  [imageUrl, ...(alternateImageUrls ?? [])].flatMap((uri) =>
    uri ? [{ uri: specifyImageUriSize(uri, { width: kPictureWidth }), alt: name ?? undefined }] : [],
  )

export function product(recommended: RecommendedProductFragment, resultId?: string): ProductRecord {
  const { name, productId, currencyCode, tags1 } = recommended
  const { price, originalPrice } = prices(recommended.price, recommended.listPrice, currencyCode)
  // These three are required; other missing fields become undefined or are left empty. When the
  // price is missing, the message names it even if the name or id is missing too.
  if (!name || !productId || !price) {
    throw new NostoAPIError('product normalizer', {
      message: price ? 'ID and Title are required for Product' : 'Price is required for Product',
      data: recommended,
    })
  }
  // Comes before the record is built, because the title needs the brand found in the tags.
  const tagInfo = productTags(tags1 && [...tags1.filter(nonNullGuard), ...getAdditionalProductTags(resultId)])
  // The brand is taken out of the title, so 'Acme Silk Dress' becomes 'Silk Dress'. `tagInfo` is
  // spread last, so its fields would win over any of the same name above.
  return {
    id: createGid('Product', productId),
    title: getProductTitle(name, tagInfo.brandInfo.brand),
    vendorId: recommended.brand ?? undefined,
    description: recommended.description ?? undefined,
    images: images(recommended),
    price,
    originalPrice,
    priceDiscount: makePriceDiscount(price, originalPrice),
    createdAt: recommended.datePublished ?? undefined,
    primaryCategoryId: attributesFromRecommendedProduct(recommended).get(kCategoryAttribute),
    variants: recommended.skus?.filter(nonNullGuard).map((sku) => variant(sku, currencyCode)),
    handle: getHandleFromUrl(recommended.url),
    ...tagInfo,
  }
}

/** One damaged product is reported and left out; the others are still good to see. */
function productOrNothing(recommended: RecommendedProductFragment, resultId: string) {
  try {
    // A list of one or none lets `flatMap` drop the damaged product without a gap.
    return [product(recommended, resultId)]
  } catch (error) {
    reportError(error)
    return []
  }
}

export function productIndex(result: RecommenderResultFragment): CommerceData {
  const { resultId, resultTitle, primary } = result
  // The id becomes `fullCategoryId` and also decides on the trending tag, so a result without one
  // cannot be used.
  if (!resultId) {
    throw new NostoAPIError('productIndex normalizer', {
      message: 'resultId is required for NostoCampaign',
      data: result,
    })
  }
  const products = (primary ?? [])
    .filter(nonNullGuard)
    .flatMap((recommended) => productOrNothing(recommended, resultId))
  // The total counts the products that were kept, so it agrees with the list even after some were
  // left out.
  return {
    fullCategoryId: resultId,
    title: resultTitle ?? undefined,
    navMenu: {},
    total: products.length,
    products,
  }
}
