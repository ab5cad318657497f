import { useState } from 'react'
import { useDidAppearEvent } from '@/navigation'
import { reportError } from '@/utils'

/** Loads each time the screen comes into view. Until the first load has ended, what the store holds counts as old. */
export function useFreshOnAppear(load: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(true)
  const refresh = async () => {
    setIsRefreshing(true)
    await load().catch(reportError)
    setIsRefreshing(false)
  }
  useDidAppearEvent(refresh)
  return { isRefreshing, refresh }
}
