import Big from 'big.js'
import type { Money } from '@/types'
import { reportError } from '@/utils/errors'
import { isMoney, makeCurrency } from '@/utils/money'
import type { DiscountApplicationFragment, OrderFragment, OrderItemFragment } from '../sdk/generated/graphql'

type DiscountCode = Extract<DiscountApplicationFragment, { __typename: 'DiscountCodeApplication' }>

/** The code that holds for the whole order. */
export function getAppliedDiscount(applications: readonly DiscountApplicationFragment[]) {
  const codes = applications.filter(
    (application): application is DiscountCode =>
      application.__typename === 'DiscountCodeApplication' && application.targetSelection === 'ALL',
  )
  if (codes.length > 1) reportError(new Error('Multiple Discount codes have been found.'))
  return codes[0]
}

/** The sum of what a code took off each line. */
function sumOfLines(code: DiscountCode, lines: OrderFragment['lineItems']['edges']): Money | undefined {
  let sum: Money | undefined
  for (const { node } of lines) {
    for (const { allocatedAmount, discountApplication: part } of node.discountAllocations) {
      if (part.__typename !== 'DiscountCodeApplication' || part.targetSelection !== 'ALL') continue
      if (part.code !== code.code) continue
      const amount = makeCurrency(allocatedAmount)
      sum = sum ? { ...amount, value: sum.value.plus(amount.value) } : amount
    }
  }
  return sum
}

/**
 * What a code took off the order: what the lines say, which is exact, else its own value. `subtotal`
 * is what remained.
 */
export function getOrderDiscountAmount(
  code: DiscountCode,
  lines: OrderFragment['lineItems']['edges'],
  subtotal?: Money,
): Money | undefined {
  const exact = sumOfLines(code, lines)
  if (exact) return exact
  if (isMoney(code.value)) return makeCurrency(code.value)
  const { percentage } = code.value
  if (!subtotal || subtotal.value.eq(0) || percentage >= 100) return undefined
  const value = subtotal.value.times(percentage).div(new Big(100).minus(percentage)).round(2)
  return { ...subtotal, value }
}

/** The price of one piece after the line's own discount, if it has one. */
export function getItemDiscountedPrice(
  allocations: OrderItemFragment['discountAllocations'],
  unitPrice: Money | undefined,
  quantity: number,
): Money | undefined {
  const [allocation] = allocations
  if (!unitPrice || !allocation) return undefined
  const { allocationMethod, targetSelection, value: discount } = allocation.discountApplication
  if (targetSelection === 'ALL') return undefined

  const priceAfter = (amount: Big) => {
    const value = unitPrice.value.minus(amount)
    return { ...unitPrice, value: value.lt(0) ? new Big(0) : value }
  }
  if (isMoney(discount)) {
    const own = new Big(discount.amount)
    // Only a discount on each piece, and only as far as the price goes, is taken off each piece.
    const isOfEach = allocationMethod === 'EACH' && own.lte(unitPrice.value)
    return priceAfter(isOfEach ? own : new Big(allocation.allocatedAmount.amount).div(quantity))
  }
  if (!discount.percentage) return undefined
  const price = priceAfter(unitPrice.value.times(discount.percentage).div(100))
  return { ...price, value: price.value.round(2, Big.roundDown) }
}
