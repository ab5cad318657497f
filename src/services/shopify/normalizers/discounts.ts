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

/**
 * The price of one piece after the line's own discounts, if it has any. What they took off says it to the cent, which
 * their percentages do not.
 */
export function getItemDiscountedPrice(
  allocations: OrderItemFragment['discountAllocations'],
  unitPrice: Money | undefined,
  quantity: number,
): Money | undefined {
  let discount = new Big(0)
  for (const { allocatedAmount, discountApplication } of allocations) {
    if (discountApplication.targetSelection !== 'ALL') discount = discount.plus(allocatedAmount.amount)
  }
  if (!unitPrice || discount.eq(0)) return undefined
  const value = unitPrice.value.minus(discount.div(quantity))
  return { ...unitPrice, value: value.lt(0) ? new Big(0) : value }
}
