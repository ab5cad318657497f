import { useEffect, useState } from 'react'
import { partnerDataSource } from '@/services/partner'
import type { OrderRecord } from '@/types'
import { reportError } from '@/utils'
import { useReading } from '@/utils/results'
import { isCancelWindowOpen } from './orderRules'

async function isReturnable(orderId: string) {
  const { maxReturnDate } = await partnerDataSource.fetchReturnBoundary(orderId)
  return maxReturnDate ? new Date(maxReturnDate) >= new Date() : false
}

/** What the shopper can still do about an order. Each new copy of it is judged anew. */
export function useCancelOrReturn(order: OrderRecord) {
  const [canCancel, setCanCancel] = useState(() => isCancelWindowOpen(order))
  const [{ value: canReturn = false }, read] = useReading<boolean>()

  useEffect(() => {
    const isOpen = isCancelWindowOpen(order)
    setCanCancel(isOpen)
    if (!isOpen && order.resourceId) read(() => isReturnable(order.resourceId)).catch(reportError)
  }, [order, read])

  return { canCancel, canReturn }
}
