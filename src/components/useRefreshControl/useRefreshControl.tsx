import { type ReactElement, useState } from 'react'
import { RefreshControl, type RefreshControlProps } from '@/platform/refresh'
import { reportError } from '@/utils/errors'

type Refresh = [control: ReactElement<RefreshControlProps>, trigger: () => Promise<void>, refreshing: boolean]

/** Pull to refresh for a scrolling view, and the same refresh started from code. A failure is reported here. */
export function useRefreshControl(refresh: () => unknown): Refresh {
  const [refreshing, setRefreshing] = useState(false)

  const run = async () => {
    try {
      await refresh()
    } catch (error) {
      reportError(error)
    }
    setRefreshing(false)
  }
  const pull = () => {
    setRefreshing(true)
    return run()
  }
  const trigger = async () => {
    setRefreshing(true)
    // One frame for the sign to show before the work begins
    requestAnimationFrame(run)
  }
  return [<RefreshControl key="refresh" refreshing={refreshing} onRefresh={pull} />, trigger, refreshing]
}
