/*
 * Maps variants of the commerce service to the app's variant records, and derives from them the
 * option list a shopper chooses from. The short variant record is the base of the full one, which
 * adds a picture, stores and a stock count. Option values get their availability and swatch by
 * looking through the variants, so the product's options and its variants must come from the same
 * product.
 */
import type { ImageArgs, Inventory, PickupAvailability, ProductOption, VariantRecord } from '@/types'
import { readList } from '@/utils/answers'
import { makeCurrency, makePriceDiscount, type ServiceMoney, validateOriginalPrice } from '@/utils/money'
import type { BasicVariantFragment, VariantFragment } from '../sdk/generated/graphql'
import { imageFromNode } from './image'

type RawVariant = BasicVariantFragment | VariantFragment

/** Price, former price and discount, all of one variant. */
export function variantPrices(variant: { priceV2: ServiceMoney; compareAtPriceV2: ServiceMoney | null }) {
  const price = makeCurrency(variant.priceV2)
  // The former price is checked against the current one before the discount is worked out, so the
  // discount rests on the checked value and not on the raw one.
  const originalPrice = validateOriginalPrice(makeCurrency(variant.compareAtPriceV2), price)
  return { price, originalPrice, priceDiscount: makePriceDiscount(price, originalPrice) }
}

/** Goods that come in one form alone have a single option of the platform's own, which is not for the shopper. */
const kDefaultTitle = 'Default Title'
/**
 * An option of a variant has one value, an option of a product has a list. Joining the list makes
 * only a sole default value match: a second value would give "Default Title,Large", and the option
 * stays visible.
 */
const isOwnOption = (option: { name: string; value?: string; values?: readonly string[] }) =>
  option.name === 'Title' && (option.value ?? option.values?.join()) === kDefaultTitle

/** What is for sale although there is none of it can be ordered all the same: its count limits nobody. */
export const inventoryOf = (orderable: boolean, count?: number | null): Inventory => ({
  orderable,
  stock: count == null || (orderable && count <= 0) ? undefined : count,
})

/** For a list: without pictures and stores. */
export const basicVariant = (variant: RawVariant): VariantRecord => ({
  id: variant.id,
  title: variant.title === kDefaultTitle ? '' : variant.title,
  sku: variant.sku ?? undefined,
  available: variant.availableForSale,
  inventory: { orderable: variant.availableForSale },
  optionValues: variant.selectedOptions
    .filter((option) => option && !isOwnOption(option))
    .map(({ name, value }) => ({ name, value: value || '' })),
  ...variantPrices(variant),
})

type Stores = NonNullable<VariantFragment['storeAvailability']>

/** The list also names stores that have none of it. */
const pickupAvailability = ({ edges }: Stores): PickupAvailability[] =>
  readList(edges, ({ node: { available, location, pickUpTime } }) => {
    // An empty array vanishes in the flat() below, which is how a store without the variant is
    // left out.
    if (!available) return []
    // The state is set after the address is spread, so the province code wins over a field of that
    // name in the address.
    const store = {
      sellerLocationId: location.id,
      locationName: location.name,
      ...location.address,
      state: location.address.provinceCode,
      pickupInstructions: pickUpTime,
    }
    return [store]
  }).flat()

/**
 * The inventory has to follow the spread: the short record's inventory says only whether the
 * variant can be ordered, and would otherwise hide the stock count.
 */
export const toVariant = (variant: VariantFragment, args?: ImageArgs): VariantRecord => ({
  images: variant.image?.url ? [imageFromNode(variant.image, args)] : undefined,
  storeAvailability: variant.storeAvailability && pickupAvailability(variant.storeAvailability),
  ...basicVariant(variant),
  inventory: inventoryOf(variant.availableForSale, variant.quantityAvailable),
})

/** Which values some variant that is for sale has, by the option's name. */
export function getOptionAvailabilityMap(variants: readonly RawVariant[]) {
  // With size S for sale and M sold out this becomes { Size: { S: true } }. What is not for sale
  // is absent, not false, so readers compare with true.
  const available: Record<string, Record<string, true>> = {}
  for (const { availableForSale, selectedOptions } of variants) {
    if (!availableForSale) continue
    for (const { name, value } of selectedOptions.filter(Boolean)) {
      available[name] ??= {}
      available[name][value] = true
    }
  }
  return available
}

/**
 * Gives the first variant with this value, whether it is for sale or not, and whatever its other
 * options are. It suits what all variants of a value share, such as a swatch, but does not find
 * the variant of a full selection.
 */
export const findMatchingVariant = <V extends RawVariant>(
  variants: readonly V[],
  name: string,
  value: string,
): V | undefined =>
  variants.find(({ selectedOptions }) =>
    selectedOptions.some((option) => option?.name === name && option.value === value),
  )

function swatchOf(variant?: RawVariant) {
  const picture = variant?.swatch3x
  return picture
    ? { uri: picture.uri, alt: picture.alt ?? undefined, scale: 3, width: 36, height: 36 }
    : undefined
}

/**
 * Undefined options stay undefined, while a product whose sole option is the platform's own gets
 * an empty list.
 */
export function getOptions(
  options: readonly { name: string; values: readonly string[] }[] | undefined | null,
  variants: readonly RawVariant[],
): ProductOption[] | undefined {
  // Built once, before the loops, instead of searching the variants for availability at each
  // value. An option without any variant for sale has no entry in it, hence the optional access
  // below.
  const available = getOptionAvailabilityMap(variants)
  const ofGoods = options?.filter((option) => option && !isOwnOption(option))
  return (
    ofGoods &&
    readList(ofGoods, ({ name, values }) => ({
      id: name,
      name,
      values: values.map((value) => ({
        name: value,
        value,
        available: available[name]?.[value] === true,
        swatch: swatchOf(findMatchingVariant(variants, name, value)),
      })),
    }))
  )
}
