import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent } from 'react'
import { keepFresh } from './readings'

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
