/*
 * Builds the API's shapes for products, variants, their pictures and collections. productShape and
 * variantShape refer to each other, and the way back from a variant to its product is a function
 * that runs on demand. Pictures take their size from the arguments of the query, so their
 * addresses are functions too.
 */
import { GraphQLError } from 'graphql'
import { productPictures, sizedPicture, variantPictures } from '../images/addresses.ts'
import type { Product, Sandbox, Variant } from '../types.ts'
import { categories, departments } from '../world/categories.ts'
import { allTags, fullTitle, isSoldOut, mainCategory, productHandle } from '../world/products.ts'
import { storeLocation } from './places.ts'
import { connection, gid, money, type Shape } from './schema.ts'

type Transform = { maxWidth?: number | null; maxHeight?: number | null; scale?: number | null }
const kLargestPicture = 5760

/** The address with the size that file names have: `_335x`, `_x200`, `_335x200`. */
function transformed(address: string, { maxWidth, maxHeight, scale }: Transform = {}) {
  // A scale that is null or left out counts as 1. The error is a GraphQLError, the library's own
  // kind for problems that belong in the answer.
  const factor = scale ?? 1
  if (factor < 1 || factor > 3) throw new GraphQLError('"scale" must lie between 1 and 3')
  // Gives one half of the size, and an empty text for a side that was not asked for. A width of
  // 335 at scale 2, without a height, becomes "670x".
  const side = (length?: number | null) => {
    if (length == null) return ''
    if (length < 1 || length > kLargestPicture) {
      throw new GraphQLError(`A picture's side must lie between 1 and ${kLargestPicture}`)
    }
    return `${length * factor}`
  }
  const size = `${side(maxWidth)}x${side(maxHeight)}`
  // A lone "x" means that neither side was given. The address then stays as it is, even if a scale
  // was sent.
  return size === 'x' ? address : sizedPicture(address, `_${size}`)
}

/**
 * The id comes from the file name at the end of the address, so the same picture has the same id
 * wherever it appears.
 */
const picture = (address: string, altText: string): Shape => ({
  __typename: 'Image',
  id: gid('ImageSource', encodeURIComponent(address.split('/').at(-1)!)),
  altText,
  height: 1000,
  width: 800,
  // Here the sizes sit inside a transform argument, which may be null; the default of transformed
  // covers undefined alone, hence the empty object. The field below gets the sizes as its own
  // arguments.
  url: ({ transform }: { transform?: Transform | null }) => transformed(address, transform ?? {}),
  transformedSrc: (args: Transform) => transformed(address, args),
})

/**
 * Turns "new-arrivals" into "New Arrivals". At the start of the word the dash is an empty string,
 * so no space is put in front.
 */
const title = (word: string) =>
  word.replace(/(^|-)(\w)/g, (_, dash, letter) => (dash && ' ') + letter.toUpperCase())

function collection(handle: string): Shape {
  // Categories go before departments with the same handle. An unknown handle still gets a
  // collection, with a title made from the handle.
  const known = categories.get(handle) ?? departments.find((department) => department.handle === handle)
  return { id: gid('Collection', handle), handle, title: known?.title ?? title(handle) }
}

/**
 * Returned as separate sentences, because productShape joins them in one field, wraps each in a
 * paragraph in another and uses the first alone for seo.
 */
function descriptionOf(product: Product) {
  const category = mainCategory(product)?.title.toLowerCase()
  return [
    `${product.title} by ${product.brand}${category ? `, from our ${category}` : ''}.`,
    'Made to be worn and used often, with a clean finish and careful seams.',
  ]
}

/**
 * Needs at least one price: Math.min of nothing is Infinity. A product must therefore have a
 * variant.
 */
const range = (prices: number[]) => ({
  minVariantPrice: money(Math.min(...prices)),
  maxVariantPrice: money(Math.max(...prices)),
})

/** The platform's own option for goods that have none. */
const kDefaultTitle = 'Default Title'
const hasNone = (options: object) => Object.keys(options).length === 0

export function variantShape(sandbox: Sandbox, product: Product, variant: Variant): Shape {
  // productShape makes the same substitution, so the option that a variant selects is also among
  // the options of its product.
  const options = hasNone(variant.options) ? { Title: kDefaultTitle } : variant.options
  // Numbers of stores that the world does not have drop out here instead of failing in
  // storeLocation.
  const stores = variant.stores.flatMap((id) => sandbox.world.stores.get(id) ?? [])
  return {
    __typename: 'ProductVariant',
    id: gid('ProductVariant', variant.id),
    title: Object.values(options).join(' / '),
    availableForSale: variant.stock > 0,
    compareAtPriceV2: variant.was === undefined ? null : money(variant.was),
    currentlyNotInStock: false,
    // Worked out when the field is asked for. It takes the first picture, so the variant must have
    // one.
    image: () => picture(variantPictures(sandbox.origin, product, variant)[0]!, fullTitle(product)),
    priceV2: money(variant.price),
    quantityAvailable: variant.stock,
    requiresShipping: true,
    selectedOptions: Object.entries(options).map(([name, value]) => ({ name, value })),
    sku: variant.sku,
    storeAvailability: connection(stores, (store) => ({
      available: variant.stock > 0,
      location: storeLocation(store),
      pickUpTime: 'Usually ready in 2 hours',
    })),
    unitPrice: null,
    unitPriceMeasurement: null,
    weight: 0,
    weightUnit: 'POUNDS',
    // Has to stay a function: productShape in turn sets up the variants through variantShape, and
    // a direct call could send the two round without end.
    product: () => productShape(sandbox, product),
  }
}

export function productShape(sandbox: Sandbox, product: Product): Shape {
  const name = fullTitle(product)
  // Made once and used for both images and media, so an entry in either list has the same id.
  const pictures = productPictures(sandbox.origin, product).map((address) => picture(address, name))
  const category = mainCategory(product)
  const description = descriptionOf(product)
  const options = hasNone(product.options) ? { Title: [kDefaultTitle] } : product.options
  // The ids of options are built from the product's number: for product 101 the first is 1011 and
  // the second 1012. In compareAtPriceRange a variant without an earlier price counts as 0, so
  // prices of 80 and none give a range from 0 to 80, whereas the variant itself shows null.
  return {
    __typename: 'Product',
    id: gid('Product', product.id),
    title: name,
    handle: productHandle(product),
    vendor: product.vendor,
    productType: category?.path ?? '',
    tags: allTags(product),
    availableForSale: !isSoldOut(product),
    totalInventory: product.variants.reduce((sum, { stock }) => sum + stock, 0),
    collections: connection(product.categories, collection),
    images: connection(pictures, (image) => image),
    media: connection(pictures, (image) => ({
      __typename: 'MediaImage',
      id: image.id,
      alt: image.altText,
      image,
      previewImage: image,
      mediaContentType: 'IMAGE',
    })),
    variants: connection(product.variants, (variant) => variantShape(sandbox, product, variant)),
    options: Object.entries(options).map(([option, values], index) => ({
      id: gid('ProductOption', product.id * 10 + index + 1),
      name: option,
      values,
    })),
    priceRange: range(product.variants.map(({ price }) => price)),
    compareAtPriceRange: range(product.variants.map(({ was = 0 }) => was)),
    description: description.join(' '),
    descriptionHtml: description.map((text) => `<p>${text}</p>`).join(''),
    seo: { title: name, description: description[0] },
    createdAt: product.createdAt,
    publishedAt: product.createdAt,
    updatedAt: product.createdAt,
    onlineStoreUrl: `${sandbox.site('shop')}/products/${productHandle(product)}`,
  }
}
