import { ErrorType, KvoError } from '@/types'
import { createNewest } from './results/newest'

const customers = createNewest()
let isPresent = customers.start()

/** Somebody signs in or out: what was begun for the shopper before them ends with its present step. */
export function endPresence() {
  isPresent = customers.start()
}

/** Tells later whether the shopper of this moment is still there. */
export const watchPresence = () => isPresent

/** Whoever something was begun for is no longer there, which is no failure. */
export class CustomerLeftError extends KvoError {
  override name = 'CustomerLeftError'
  constructor() {
    super('customer', { message: 'Has left meanwhile', type: ErrorType.IGNORED })
  }
}

/**
 * For what is done for a customer in several steps. Made at the press, the function that this gives begins a step only
 * while that customer is there: `const goOn = whilePresent()`, and after each wait `await goOn(() => …)`.
 */
export function whilePresent() {
  const isStillPresent = watchPresence()
  return async <T>(step: () => T | Promise<T>): Promise<T> => {
    if (!isStillPresent()) throw new CustomerLeftError()
    return step()
  }
}
