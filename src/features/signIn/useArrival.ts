import { useEffect, useEffectEvent, useState } from 'react'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { CustomerRecord } from '@/types'

/**
 * Hears of a customer who has come by another way than the caller's form, such as by an earlier one that was closed
 * before its answer. The function that this gives is for the form's own attempts, which answer by themselves.
 */
export function useArrival(onArrival: (customer: CustomerRecord) => unknown) {
  const account = useAppSelector(selectAccount)
  const [before] = useState(account?.customerId)
  const [isOwn, setIsOwn] = useState(false)
  const hasArrived = account !== undefined && account.customerId !== before && !isOwn
  const tell = useEffectEvent(() => account && onArrival(account))
  useEffect(() => {
    if (hasArrived) tell()
  }, [hasArrived])

  return async (attempt: Promise<CustomerRecord>) => {
    setIsOwn(true)
    try {
      return await attempt
    } catch (error) {
      setIsOwn(false)
      throw error
    }
  }
}
