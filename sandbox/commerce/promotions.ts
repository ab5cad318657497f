import type { Discount, Product } from '../types.ts'
import { traits } from '../world/products.ts'

/** Of "20% off" and "Extra 10% off!". Any other message names a condition, and nobody here checks those. */
const percentageOf = (message = '') =>
  Number(/^(?:extra )?(\d+(?:\.\d+)?) ?% ?off[!.]?$/i.exec(message)?.[1] ?? 0)

/** A promise holds however its blanks were typed, or damaged on the way. */
const cleaned = (message?: string) => message?.replace(/[\sÂ]+/g, ' ').trim()

/**
 * What a promotion takes off one piece, to the cent that the shopper was told. That for members goes in the place of the
 * one for all, unless it is an extra.
 */
export function discountsOf(product: Product, price: number, isMember: boolean): Discount[] {
  const { promotions } = traits(product)
  const first = (kind: string) => cleaned(promotions.find((tag) => tag.startsWith(kind))?.slice(kind.length))
  const forAll = first('promo_public_')
  const forMembers = isMember ? first('promo_private_') : undefined
  const isInstead = percentageOf(forMembers) > 0 && !/^extra/i.test(forMembers ?? '')

  let left = Math.round(price * 100)
  return [isInstead ? undefined : forAll, forMembers].flatMap((title) => {
    const percentage = percentageOf(title)
    if (!title || percentage === 0 || percentage > 100) return []
    const before = left
    left = Math.round((before * (100 - percentage)) / 100)
    return { title, percentage, amount: (before - left) / 100 }
  })
}
