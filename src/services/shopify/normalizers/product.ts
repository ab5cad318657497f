/*
 * Turns product nodes from the commerce service into the app's product records, a short form for
 * lists and a full one for a single product. Both take their prices from one selected variant. The
 * full form picks the variants once, hands them to the short form so that they are not read twice,
 * and then lays its own fields over the result. A product without variants ends in an error
 * instead of a record without a price.
 */
import type { ImageArgs, ProductRecord } from '@/types'
import { asList, readList, required } from '@/utils/answers'
import { getProductResId } from '@/utils/ids'
import { productTags } from '@/utils/productTags'
import { fixCharEncodings, getProductTitle } from '@/utils/text'
import { ShopifyAPIError } from '../ShopifyAPIError'
import type {
  BasicProductFragment,
  BasicVariantFragment,
  ProductFragment,
  VariantFragment,
} from '../sdk/generated/graphql'
import { imagesOf } from './image'
import { basicVariant, getOptions, inventoryOf, toVariant, variantPrices } from './variant'

type Variants<V> = { selectedVariant?: V; variants: V[] }
type WithVariants<V> = { variants?: { edges: { node: V }[] } }

/** All variants, and the cheapest one that is for sale. When none is, the last one stands for the product. */
export function getVariantFragments<V extends BasicVariantFragment | VariantFragment>(
  product: WithVariants<V>,
): Variants<V> {
  const variants = readList(product.variants?.edges, ({ node }) => {
    required(variantPrices(node).price, 'price of a variant')
    required(asList(node.selectedOptions), 'options of a variant')
    return node
  })
  // With variants at 100 (sold out), 90 and 80 (both for sale), 90 is taken first and then gives
  // way to 80. Of two at the same price the earlier stays, because the comparison is strict.
  let selected: V | undefined
  for (const variant of variants) {
    // Amounts are compared as numbers, since as text "100" would sort before "66.67".
    const isCheaper = !selected || Number(variant.priceV2.amount) < Number(selected.priceV2.amount)
    if (isCheaper && variant.availableForSale) selected = variant
  }
  // An empty list has no last entry either, so selectedVariant is undefined then, which
  // basicProduct rejects.
  return { selectedVariant: selected ?? variants.at(-1), variants }
}

/** For a list; with `fragments` without the variants, which the caller adds in full. */
export function basicProduct(
  product: BasicProductFragment | ProductFragment | null | undefined,
  args?: ImageArgs,
  fragments?: Variants<BasicVariantFragment | VariantFragment>,
): ProductRecord {
  const fail = (message: string) => new ShopifyAPIError('Denormalizers.basicProduct', message, product)
  if (!product) throw fail('No product')
  const { selectedVariant, variants } = fragments ?? getVariantFragments(product)
  if (!selectedVariant) throw fail('No product variant information')

  const facts = productTags(product.tags)
  // The two spreads come last, so a key of theirs would replace one of the same name above.
  return {
    id: product.id,
    resourceId: getProductResId(product.id)[0],
    title: getProductTitle(product.title, facts.brandInfo.brand),
    handle: product.handle,
    vendorId: product.vendor,
    primaryCategoryId: product.productType,
    images: imagesOf(product.images.edges, args),
    variants: fragments ? undefined : variants.map(basicVariant),
    available: product.availableForSale,
    inventory: inventoryOf(product.availableForSale, product.totalInventory),
    ...variantPrices(selectedVariant),
    ...facts,
  }
}

export function product(node: ProductFragment | null | undefined, args?: ImageArgs): ProductRecord {
  // Called only for its error: basicProduct throws when there is no product.
  if (!node) return basicProduct(node)
  const fragments = getVariantFragments<VariantFragment>(node)
  const { collections, createdAt, description, descriptionHtml, options } = node
  // The short record has to be spread first: it carries variants as undefined here, and the full
  // list below must replace that.
  return {
    ...basicProduct(node, args, fragments),
    collections: readList(collections.edges, ({ node: { id, title, handle } }) => ({ id, title, handle })),
    createdAt,
    options: getOptions(options, fragments.variants),
    description: fixCharEncodings(typeof descriptionHtml === 'string' ? descriptionHtml : description),
    variants: readList(fragments.variants, (variant) => toVariant(variant, args)),
  }
}
