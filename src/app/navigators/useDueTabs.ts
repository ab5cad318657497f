import { startTransition, useEffect, useState } from 'react'
import { loadAllRoutes } from './routeComponents'

/** Milliseconds that the first tab gets for itself, and that are left to the shopper's finger between two tabs */
const kOthersAfter = 1000
const kPause = 50

/**
 * How many tabs, from the left, are to be made. The shopper waits for one; the others follow one by one when that
 * one stands, so that the first visit to each shows it at once.
 */
export function useDueTabs(count: number) {
  const [due, setDue] = useState(0)
  useEffect(() => {
    if (due === count) return
    const makeNext = async () => {
      if (await loadAllRoutes()) startTransition(() => setDue(due + 1))
    }
    const timer = setTimeout(makeNext, due === 0 ? kOthersAfter : kPause)
    return () => clearTimeout(timer)
  }, [due, count])
  return due
}
