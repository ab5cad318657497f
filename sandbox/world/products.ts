import type { Product, Variant, World } from '../types.ts'
import { type Category, categories } from './categories.ts'

/** `Levi's` becomes `levis`, `Maison Orly` `maison-orly`. */
export function slug(text: string): string {
  if (/^[a-z0-9]+$/i.test(text)) return text.toLowerCase() // most are, and it is asked for often
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
}

export function findVariant(world: World, id: number): { product: Product; variant: Variant } | undefined {
  const product = world.products.get(Math.floor(id / 100))
  const variant = product?.variants.find((candidate) => candidate.id === id)
  return product && variant && { product, variant }
}

/** Also a product that left the shop. */
export function recallProduct(world: World, id: number): Product | undefined {
  return world.products.get(id) ?? world.formerProducts.get(id)
}

/** `acme-silk-dress-101` */
export function productHandle(product: Product): string {
  return `${slug(fullTitle(product))}-${product.id}`
}

export function findByHandle(world: World, handle: string): Product | undefined {
  const product = world.products.get(Number(handle.split('-').at(-1)))
  return product && productHandle(product) === handle ? product : undefined
}

/** With the brand in front, as the services write it. */
export function fullTitle(product: Product): string {
  return `${product.brand} ${product.title}`
}

export function isIn(product: Product, collection: string): boolean {
  return product.categories.includes(collection)
}

/** The category that a product belongs to, the first when there are several. */
export function mainCategory(product: Product): Category | undefined {
  return categories.get(product.categories.find((handle) => categories.has(handle)) ?? '')
}

type Options<Value> = Record<string, Value>

/** The values of the color option, by its name. */
export function colorOf<Value>(options: Options<Value>): Value | undefined {
  return options[Object.keys(options).find((name) => /^colou?r$/i.test(name)) ?? '']
}

export function sizeOf<Value>(options: Options<Value>): Value | undefined {
  return options[Object.keys(options).find((name) => /size/i.test(name)) ?? '']
}

export function isSoldOut(product: Product): boolean {
  return product.variants.every((variant) => variant.stock <= 0)
}

/** What the tags say. */
export function traits(product: Product) {
  const has = (...names: string[]) => product.tags.some((tag) => names.includes(tag.toLowerCase()))
  const after = (prefix: string) => product.tags.find((tag) => tag.startsWith(prefix))?.slice(prefix.length)
  return {
    luxury: has('luxe'),
    /** Shown to members alone. */
    membersOnly: has('private', 'sitedisplay'),
    returnable: has('returnable'),
    bestSeller: has('bestseller', 'topseller'),
    editorsPick: has('editorspick'),
    trending: has('trendingtoday', 'trending'),
    /** `Preowned - Good` */
    condition: after('condition:'),
    /** `promo_public_20% off` */
    promotions: product.tags.filter((tag) => tag.startsWith('promo_')),
    limit: Number(after('limit:')) || undefined,
    /** States that the product does not ship to: `['NY', 'NJ']` */
    noShipping: after('noship:')?.split(',') ?? [],
  }
}

/** All tags as the commerce service lists them, with those that follow from the product itself. */
export function allTags(product: Product): string[] {
  const category = mainCategory(product)
  return [
    `brand:${product.brand}`,
    ...(category ? [`brandCategory:${category.title}`] : []),
    `sku:${product.id}`,
    ...product.tags,
  ]
}
