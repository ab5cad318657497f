import { useEffect, useRef, useState } from 'react'
import { partnerDataSource } from '@/services/partner'
import type { OrderRecord } from '@/types'
import { reportError } from '@/utils'
import { isCancelWindowOpen } from './orderRules'

/** What the shopper can still do about an order. Each new copy of it is judged anew. */
export function useCancelOrReturn(order: OrderRecord) {
  const [canCancel, setCanCancel] = useState(() => isCancelWindowOpen(order))
  const [canReturn, setCanReturn] = useState(false)
  const isAsking = useRef(false)

  useEffect(() => {
    const isOpen = isCancelWindowOpen(order)
    setCanCancel(isOpen)
    if (isOpen || !order.resourceId || isAsking.current) return
    isAsking.current = true
    partnerDataSource
      .fetchReturnBoundary(order.resourceId)
      .then(({ maxReturnDate }) => maxReturnDate && setCanReturn(new Date(maxReturnDate) >= new Date()))
      .catch(reportError)
      .finally(() => {
        isAsking.current = false
      })
  }, [order])

  return { canCancel, canReturn }
}
