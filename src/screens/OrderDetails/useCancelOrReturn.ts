import { useState } from 'react'
import { partnerDataSource } from '@/services/partner'
import { useCustomerRecord } from '@/store/customerRecords'
import type { OrderRecord } from '@/types'
import { useOnChange } from '@/utils'
import { isCancelWindowOpen } from './orderRules'

async function isReturnable(orderId: string) {
  const { maxReturnDate } = await partnerDataSource.fetchReturnBoundary(orderId)
  return maxReturnDate ? new Date(maxReturnDate) >= new Date() : false
}

/** What the shopper can still do about an order. Each new copy of it is judged anew. */
export function useCancelOrReturn(order: OrderRecord) {
  const [canCancel, setCanCancel] = useState(() => isCancelWindowOpen(order))
  const [{ value: canReturn = false }, judge] = useCustomerRecord(
    ['returnable', order.resourceId],
    () => isReturnable(order.resourceId),
    { isOnDemand: true },
  )
  useOnChange(() => {
    const isOpen = isCancelWindowOpen(order)
    setCanCancel(isOpen)
    if (!isOpen && order.resourceId) judge()
  }, order)

  // A copy that tells of the cancellation is drawn before it is judged.
  return { canCancel: canCancel && !order.canceledAt, canReturn }
}
