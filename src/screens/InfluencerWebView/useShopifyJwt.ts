import { useEffect, useEffectEvent, useState } from 'react'
import { obtainAccessToken } from '@/services/ambassador'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results'

type Outcome = { customerId: string; token?: string }

/**
 * The customer's token, whether it is still on its way, and the function that asks for it again. A customer who
 * has none once it is no longer on its way could not get one.
 */
export function useShopifyJwt(customerId?: string, email?: string) {
  const [outcome, setOutcome] = useState<Outcome>()
  const [newest] = useState(createNewest)

  const load = async () => {
    if (!customerId || !email) return
    const isNewest = newest.start()
    const token = await obtainAccessToken({ customerId, email }).catch((error) => void reportError(error))
    if (isNewest()) {
      setOutcome((former) => (!token && former?.customerId === customerId ? former : { customerId, token }))
    }
  }
  const onCustomer = useEffectEvent(load)
  // biome-ignore lint/correctness/useExhaustiveDependencies: they say when to ask again
  useEffect(() => void onCustomer(), [customerId, email])

  const own = outcome?.customerId === customerId ? outcome : undefined
  return [own?.token, Boolean(customerId && email && !own), load] as const
}
