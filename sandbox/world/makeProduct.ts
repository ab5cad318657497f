/*
 * Turns a sparse entry into a full product: it picks a drawing, derives the collections, makes a
 * variant for each combination of options and lays individual changes over them. The steps are
 * exported separately because changing an existing product repeats just some of them.
 */
import type { Product, Variant } from '../types.ts'
import { brandCollections } from './brands.ts'
import { collectionsAbove, kindsOf } from './categories.ts'
import { type Good, goods } from './goods.ts'

export type ProductEntry = {
  id: number
  title?: string
  brand?: string
  vendor?: string
  categories?: string[]
  price?: number
  was?: number
  options?: Record<string, string[]>
  stock?: number
  variants?: Partial<Variant>[]
  tags?: string[]
  createdAt?: string
  drawing?: string
}

const kDay = 86_400_000

export function makeProduct(entry: ProductEntry, now: Date): Product {
  const { id, brand = 'Acme', options = {}, tags = ['returnable'], price = 50, was } = entry
  const title = entry.title ?? `Product ${id}`
  const own = entry.categories ?? ['women-tops']
  // Chosen before the product is put together, since `kindsOf` derives further categories from the
  // drawing.
  const drawing = entry.drawing ?? chooseDrawing(`${title} ${own[0]}`, own, id)
  const product: Product = {
    id,
    title,
    brand,
    vendor: entry.vendor ?? brand,
    categories: allCollections([...own, ...kindsOf(own, drawing)], brand, tags.includes('luxe')),
    price,
    ...(was !== undefined && { was }),
    options,
    variants: makeVariants(id, options, { price, was, stock: entry.stock ?? 10 }),
    tags,
    createdAt: entry.createdAt ?? new Date(now.getTime() - 365 * kDay).toISOString(),
    drawing,
  }
  if (entry.variants) changeVariants(product, entry.variants)
  return product
}

/**
 * The set drops repeats, so categories that share a parent list it once, and the given ones stay
 * in front.
 */
export function allCollections(own: string[], brand: string, luxury: boolean): string[] {
  return [...new Set([...own, ...own.flatMap(collectionsAbove), ...brandCollections(brand, luxury)])]
}

/** One for each combination, numbered in the order of the options. */
export function makeVariants(
  product: number,
  options: Record<string, string[]>,
  { price, was, stock }: { price: number; was?: number; stock: number },
): Variant[] {
  // Starting from one empty combination gives a product without options its single variant. Two
  // colors and three sizes make six, with the last option changing fastest.
  let combinations: Record<string, string>[] = [{}]
  for (const [name, values] of Object.entries(options)) {
    combinations = combinations.flatMap((chosen) => values.map((value) => ({ ...chosen, [name]: value })))
  }
  return combinations.map((chosen, index) => {
    // Product 104 gets 10401, 10402 and so on. `findVariant` divides by 100 to find the product
    // again, which leaves room for 99 variants each.
    const id = product * 100 + index + 1
    return { id, sku: `V${id}`, options: chosen, price, ...(was !== undefined && { was }), stock, stores: [] }
  })
}

/** Lays the given fields over the variants that they name, by number or else by options. */
export function changeVariants(product: Product, changes: Partial<Variant>[]) {
  // Options may name just some of the values; the first variant that fits is changed. An unknown
  // id adds a variant, while options that fit none are passed over.
  for (const { id, options, ...fields } of changes) {
    const variant = product.variants.find((candidate) =>
      id === undefined
        ? Object.entries(options ?? {}).every(([name, value]) => candidate.options[name] === value)
        : candidate.id === id,
    )
    if (variant) Object.assign(variant, fields)
    else if (id !== undefined)
      product.variants.push({
        id,
        sku: `V${id}`,
        options: options ?? {},
        price: product.price,
        stock: 10,
        stores: [],
        ...fields,
      })
  }
  // The product shows the price of its cheapest variant, the first one on a tie, and that
  // variant's `was`, even if undefined. There must be at least one variant.
  const cheapest = product.variants.reduce((best, variant) => (variant.price < best.price ? variant : best))
  product.price = cheapest.price
  product.was = cheapest.was
}

const goodsByCategory = new Map<string, Good[]>()

/**
 * The list is kept and handed out again, so callers must not change it.
 */
export function goodsOf(category: string): Good[] {
  let found = goodsByCategory.get(category)
  if (!found) {
    found = [...goods.values()].filter((good) => good.categories.includes(category))
    goodsByCategory.set(category, found)
  }
  return found
}

/** The drawing whose name says most of these words; without any, one that suits the category. */
export function chooseDrawing(words: string, own: string[], id: number): string {
  const text = words.toLowerCase()
  const fitting = own.flatMap(goodsOf)
  const candidates = fitting.length ? fitting : [...goods.values()]
  // Counts the words of the drawing's title that occur anywhere in the text, without a final s:
  // `Boots` counts when the text has `boot`.
  const score = (good: Good) =>
    good.title
      .toLowerCase()
      .split(/[\s-]+/)
      .filter((word) => text.includes(word.replace(/s$/, ''))).length
  const best = Math.max(...candidates.map(score))
  const equals = candidates.filter((good) => score(good) === best)
  // The id spreads products over equally good drawings, yet gives the same one each time: with
  // three equals, product 104 takes index 2.
  return equals[id % equals.length]!.name
}
