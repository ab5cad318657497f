import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useState } from 'react'
import { createReading, keepFresh } from './readings'
import { useAPIResultState } from './useAPIResultState'

/**
 * Has a component's data renewed while its page is in view, and when it comes into view. `renew` decides whether that is
 * due. Of a screen with several pages, each says whether it is the one shown.
 */
export function useRenewal(renew: () => unknown, isShown = true) {
  const navigation = use(NavigationContext)
  const renewInView = useEffectEvent(async () => {
    if (!navigation || navigation.isFocused()) await renew()
  })
  useEffect(() => {
    if (!isShown) return
    renewInView()
    // Later than those that read at each appearance: what they have begun is not due.
    const stopListening = navigation?.addListener('focus', () => setTimeout(renewInView))
    const stopRenewing = keepFresh({ renew: () => renewInView() })
    return () => {
      stopListening?.()
      stopRenewing()
    }
  }, [navigation, isShown])
}

type Options = {
  /** Something is going to be read at once. */
  loading?: boolean
  /** Milliseconds after which the answer is asked for again */
  freshFor?: number
}

/**
 * As `useAPIResultState`, for what is read from a service. `read` is given the way to read, not the answer on its way, and
 * reads again by itself when that has failed. `run` is there for writes that answer with the same.
 */
export function useReading<T>({ loading = false, freshFor }: Options = {}) {
  const [result, run, set] = useAPIResultState<T>({ loading })
  const [reading] = useState(() => createReading(freshFor))
  useRenewal(reading.renew)
  const [read] = useState(
    () => (request: () => Promise<T>) => reading.run((isQuiet) => run(request(), isQuiet)),
  )
  return [result, read, set, run] as const
}
