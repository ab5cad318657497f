import { Analytics, airship, branch, trackForFlags } from '@/analytics'
import { nostoDataSource } from '@/services/nosto'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { CartRecord } from '@/types'
import { reportAllSettledErrors } from '@/utils/errors'
import { orderedItems, readConfirmation } from './confirmation'

/** A checkout that is opened again after its order confirms the same order again. */
const trackedOrders = new Set<string>()

async function trackOrder(message: string, cart?: CartRecord, customerId?: string) {
  const { order, amount } = readConfirmation(message)
  const orderNumber = String(order.orderNumber)
  if (trackedOrders.has(orderNumber)) return
  trackedOrders.add(orderNumber)

  const items = cart?.items ?? orderedItems(order)
  Analytics.trackPurchase(amount, orderNumber, items)
  reportAllSettledErrors(
    'orderTracking',
    await Promise.allSettled([
      trackForFlags('purchase', {}, amount.value.toNumber()),
      trackForFlags('Order (User & Guest)'),
      airship.trackPurchase(orderNumber, amount),
      branch.purchase(orderNumber, amount, order, items, customerId),
      nostoDataSource.completeOrder(orderNumber, items),
    ]),
  )
}

/**
 * Gives the function that reports an order by the message of its confirmation page. `cart` is the one that
 * was paid, where the app holds it. It rejects when the message tells of no order.
 */
export function useOrderTracking() {
  const customerId = useAppSelector(selectCustomerId)
  return (message: string, cart?: CartRecord) => trackOrder(message, cart, customerId)
}
