import { useState } from 'react'
import { reportError } from './errors'

/**
 * For work that a shopper waits for: `attempt` runs it, reports what it throws and tells whether it has succeeded.
 * Work that is refused gives false. `hasFailed` holds until the next attempt, or until `forget`.
 */
export function useAttempt() {
  const [hasFailed, setHasFailed] = useState(false)
  const attempt = async (work: () => Promise<unknown>) => {
    setHasFailed(false)
    const outcome = await work().catch((error) => {
      reportError(error)
      return false
    })
    if (outcome === false) setHasFailed(true)
    return outcome !== false
  }
  return { attempt, hasFailed, forget: () => setHasFailed(false) }
}
