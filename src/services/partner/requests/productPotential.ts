import type { CartItemRecord, Money } from '@/types'
import { getVariantResId } from '@/utils/ids'
import { userIdOf } from '../Base'

/** A piece of a cart or a product page whose points are asked for. */
export type ProductPotentialEntry = {
  variantId: string
  price: Money
  quantity: number
  vendorId: string
  brandName: string
  primaryCategoryId: string
  collections?: { title: string }[]
}

/** `userId` is the customer's global id. */
export type ProductPotentialQuery = { products: ProductPotentialEntry[]; userId?: string }

/** Longer addresses are not taken on the way to the service. */
const kMaxBytes = 2048

/** The lines of a cart that can earn points. */
export function getProductPotentialQuery(items: CartItemRecord[]): ProductPotentialEntry[] {
  return items.flatMap(({ available, product, variant, quantity, price: linePrice }) => {
    const variantId = variant?.id
    const price = linePrice ?? variant?.price ?? product?.price
    const { vendorId, primaryCategoryId, collections } = product ?? {}
    const brandName = product?.brandInfo?.brand
    return available && variantId && price && quantity && vendorId && brandName && primaryCategoryId
      ? [{ variantId, price, quantity, vendorId, brandName, primaryCategoryId, collections }]
      : []
  })
}

const shortForm = (entry: ProductPotentialEntry) =>
  [
    getVariantResId(entry.variantId)[0],
    entry.price.value.toFixed(),
    entry.quantity,
    entry.primaryCategoryId,
    entry.vendorId,
    entry.brandName,
  ].join('|')

function longForm(entry: ProductPotentialEntry) {
  const titles = entry.collections?.map(({ title }) => title.replaceAll(',', ' ')) ?? []
  return titles.length > 0 ? `${shortForm(entry)}||${titles.join('|')}` : shortForm(entry)
}

// Every character that is not plain ASCII is written as one "%xx" for each of its bytes.
const byteLength = (text: string) => encodeURIComponent(text).replace(/%../g, '-').length

/** One `product` for each entry. The collections are left out when that makes the query too long. */
export function serializeProductPotentialQuery({ products, userId }: ProductPotentialQuery): string {
  const long = products.map(longForm)
  const entries = byteLength(long.join('&')) < kMaxBytes ? long : products.map(shortForm)
  const pairs = entries.map((entry) => `product=${encodeURIComponent(entry)}`)
  const user = userIdOf(userId)
  return [...pairs, ...(user ? [`userId=${user}`] : [])].join('&')
}
