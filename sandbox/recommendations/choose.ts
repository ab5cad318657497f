import type { Product, Visitor, World } from '../types.ts'
import { isIn, isSoldOut, mainCategory, traits } from '../world/products.ts'

/** What a slot may look at when it chooses. */
export type Occasion = { world: World; visitor: Visitor; product?: Product }
export type Choice = (occasion: Occasion) => Product[]

export const kSlotLength = 12

const onSale = ({ world }: Occasion) =>
  [...world.products.values()].filter((product) => !isSoldOut(product) && !traits(product).membersOnly)

/** One of each category after the other, so that a carousel is no row of twelve dresses. */
function mixed(products: Product[]): Product[] {
  const rounds = new Map<string, number>()
  return products
    .map((product) => {
      const category = mainCategory(product)?.handle ?? ''
      const round = rounds.get(category) ?? 0
      rounds.set(category, round + 1)
      return { product, round }
    })
    .sort((one, other) => one.round - other.round)
    .map(({ product }) => product)
}

const found = ({ world }: Occasion, ids: number[]) => ids.flatMap((id) => world.products.get(id) ?? [])

/** More of what the visitor has looked at and put into the cart; for strangers, a bit of everything. */
export const forVisitor: Choice = (occasion) => {
  const { viewed, cart } = occasion.visitor
  const known = found(occasion, [...viewed, ...cart])
  const closeness = (product: Product) =>
    known.reduce(
      (sum, { brand, categories: [category = ''] }) =>
        sum + (isIn(product, category) ? 2 : 0) + (product.brand === brand ? 1 : 0),
      0,
    )
  const others = onSale(occasion).filter(({ id }) => !viewed.includes(id) && !cart.includes(id))
  if (known.length === 0) return mixed(others)
  return others
    .map((product) => ({ product, near: closeness(product) }))
    .sort((one, other) => other.near - one.near)
    .map(({ product }) => product)
}

export const viewedBefore: Choice = (occasion) => found(occasion, occasion.visitor.viewed)

export const trending: Choice = (occasion) =>
  mixed(onSale(occasion).filter((product) => traits(product).trending))

export const bestSellers: Choice = (occasion) =>
  mixed(onSale(occasion).filter((product) => traits(product).bestSeller))

export const newest: Choice = (occasion) =>
  onSale(occasion).sort((one, other) => other.createdAt.localeCompare(one.createdAt))

/** Small things for the way to the checkout. */
export const quickPicks: Choice = (occasion) =>
  mixed(onSale(occasion).filter(({ id, price }) => price < 30 && !occasion.visitor.cart.includes(id)))

export const sameBrand: Choice = (occasion) =>
  mixed(
    onSale(occasion).filter(
      ({ id, brand }) => brand === occasion.product?.brand && id !== occasion.product.id,
    ),
  )

export const from =
  (...categories: string[]): Choice =>
  (occasion) =>
    mixed(onSale(occasion).filter((product) => categories.some((category) => isIn(product, category))))
