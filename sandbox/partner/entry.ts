/*
 * Prepares a product for searching: its filter values, numbers and words are worked out once, so
 * that filters and matching need not go back to the product. `makeEntry` does this for the whole
 * catalog, which then fills in `choices`; colors and document follow on first use. `documentOf`
 * turns an entry into its answer, with another color in front if one was asked for.
 */
import type { ProductColor } from '../images/compare.ts'
import type { Product, Sandbox, Variant } from '../types.ts'
import { isShoeCategory } from '../world/categories.ts'
import { categories, colorOf, departments, mainCategory, sizeOf, traits } from '../world/index.ts'
import { searchDocument, velocityOf } from './document.ts'
import { toWords, type Word, wordsOf } from './words.ts'

/** A product as the search sees it. */
export type Entry = {
  product: Product
  /**
   * Such an entry stays in the catalog; whoever lists entries has to leave it out, as `discover`
   * does.
   */
  membersOnly: boolean
  trending: boolean
  /** Texts to filter by */
  values: Record<string, string[]>
  /** Numbers to filter by */
  numbers: Record<string, number>
  /** See `Choices`. */
  choices: number[][]
  titleWords: Word[]
  /** Of brand, categories and colors */
  otherWords: Word[]
  /** What it is, first by its title: a "Dress Shirt" is a shirt. */
  kinds: string[]
  // Made when they are first needed
  colors?: ProductColor[]
  /**
   * Holds the document in the product's own order of colors, never one made for a chosen color.
   */
  document?: ReturnType<typeof searchDocument>
}

/**
 * The capitalized form is the value to filter by; for the match with the title's words it is put
 * in lower case.
 */
const kMaterials = 'Linen Silk Wool Cotton Denim Leather Satin Canvas Cork Pearl'.split(' ')
const kFormal = /suit|tuxedo|dress shirt|heels|oxfords|blouse/i

/**
 * Categories go first, then departments; a handle found in neither has no title.
 */
const titleOf = (handle: string) =>
  categories.get(handle)?.title ?? departments.find((department) => department.handle === handle)?.title

/**
 * A share of the old price, not a percentage: from 80 down to 60 gives 0.25. Without a higher old
 * price it is 0.
 */
export const discountOf = ({ price, was }: Product) => (was && was > price ? (was - price) / was : 0)

export function makeEntry(product: Product): Entry {
  const { luxury, membersOnly, bestSeller, trending, condition, promotions } = traits(product)
  const colors = colorOf(product.options)?.map((color) => color.toLowerCase()) ?? []
  const sizes = sizeOf(product.options) ?? []
  // Decides which facet gets the sizes. The other one stays empty, so a shoe size 8 never shows up
  // among the clothing sizes.
  const isShoe = product.categories.some(isShoeCategory)
  const titleWords = toWords(product.title)
  // Its last word becomes the second of `kinds`, after that of the title. The order matters, as
  // `matchRelated` adds the place in `kinds` to the distance.
  const category = toWords(mainCategory(product)?.title ?? '')
  const others = [product.brand, ...product.categories.map((handle) => titleOf(handle) ?? ''), ...colors]
  // The keys of `values` and `numbers` are the facet names that filters use. Each facet needs its
  // key here even when it has no values, as the readers take the list for granted.
  return {
    product,
    membersOnly,
    trending,
    values: {
      'Category/Handle': product.categories,
      Brand: [product.brand],
      BrandType: [luxury ? '1' : '0'],
      color: colors,
      ProductCondition: condition ? [condition] : [],
      ShoeSize: isShoe ? sizes : [],
      Size: isShoe ? [] : sizes,
      Fzy_Style: [kFormal.test(product.title) ? 'Formal' : 'Casual'],
      Fzy_Material: kMaterials.filter((material) =>
        titleWords.some(({ word }) => word === material.toLowerCase()),
      ),
      ActivePromo: promotions.length > 0 ? ['1'] : [],
      SiteDisplay: membersOnly ? ['1'] : [],
      TopSeller: [`${bestSeller}`],
    },
    numbers: {
      Price: product.price,
      Discount: discountOf(product),
      OneDayPageViewVelocity: velocityOf(trending),
      CreateDate: Date.parse(product.createdAt),
    },
    choices: [],
    titleWords,
    otherWords: toWords(others.join(' ')),
    kinds: [titleWords, category].flatMap((words) => words.at(-1)?.singular ?? []),
  }
}

/** The color of a product that a text names */
export function namedColor({ values }: Entry, text = '') {
  // A color is found just as a whole word, and of several named ones the first in the product's
  // order wins.
  const words = wordsOf(text)
  return values.color!.find((color) => words.includes(color))
}

/** A product is shown in the color that was asked for. */
export function documentOf(sandbox: Pick<Sandbox, 'origin'>, entry: Entry, color?: string) {
  // `color` must be one of the entry's own, in lower case, as `namedColor` returns it. The first
  // color needs no reordering, so it shares the kept document.
  if (color && color !== entry.values.color![0]) {
    return searchDocument(sandbox, withColorFirst(entry.product, color))
  }
  entry.document ??= searchDocument(sandbox, entry.product)
  return entry.document
}

/** Colors, pictures and variants follow the order of the options. */
function withColorFirst(product: Product, color: string): Product {
  // This must be the very array within `options`, as the color option is recognized below by
  // identity, not by its name.
  const colors = colorOf(product.options)!
  // Back to the spelling of the options, since variants are compared by that.
  const first = colors.find((name) => name.toLowerCase() === color)!
  const isFirst = ({ options }: Variant) => colorOf(options) === first
  // A copy, since the product belongs to the world and other requests read it. With Black, Red,
  // Blue and a wish for red, the options become Red, Black, Blue, and the red variants move ahead
  // while both groups keep their order.
  return {
    ...product,
    options: Object.fromEntries(
      Object.entries(product.options).map(([name, values]) => [
        name,
        values === colors ? [first, ...colors.filter((other) => other !== first)] : values,
      ]),
    ),
    variants: [...product.variants.filter(isFirst), ...product.variants.filter((other) => !isFirst(other))],
  }
}
