import { useFocusEffect, useRoute } from '@react-navigation/native'
import { type ComponentType, use, useCallback, useEffectEvent, useState } from 'react'
import { Analytics } from '@/analytics'
import { Freeze } from '@/platform/screenLayers'
import { FailureBoundary } from '@/utils/FailureBoundary'
import { useSeenPage } from './focus'
import { ScreenRouteDataContext } from './routeData'
import { ScreenStandInContext, UnknownCustomer } from './screenStandIn'
import type { RouteParams } from './types'
import { useMembersGate } from './useMembersGate'

/** The parameters that go with a screen view: those that are named and present. */
export const pickParams = (params: RouteParams, keys: readonly string[] = []): RouteParams =>
  Object.fromEntries(keys.filter((key) => params[key] != null).map((key) => [key, params[key]]))

/**
 * Makes a component a screen: it reads its parameters with `useRouteData`, each appearance is told to
 * analytics, a guest who opens a members-only screen is asked to sign in, and what goes wrong while drawing
 * it costs no other screen.
 */
export function makeScreen(Component: ComponentType, analyticsKeys?: string[], membersOnly = false) {
  function Screen() {
    const { key, name, params } = useRoute()
    const access = useMembersGate(membersOnly, { backButtonToHome: true })
    const StandIn = use(ScreenStandInContext)
    const routeParams: RouteParams = params ?? {}
    useSeenPage(key)

    const trackView = useEffectEvent(() =>
      Analytics.trackScreenView(name, pickParams(routeParams, analyticsKeys)),
    )
    const isOpen = access === 'open'
    const [wasOpen, setWasOpen] = useState(isOpen)
    if (isOpen && !wasOpen) setWasOpen(true)
    useFocusEffect(
      useCallback(() => {
        if (isOpen) trackView()
      }, [isOpen]),
    )

    return (
      <ScreenRouteDataContext value={{ routeKey: key, routeName: name, routeParams }}>
        <FailureBoundary fallback={(retry) => <StandIn onRetry={retry} />}>
          {access === 'unknown' && <UnknownCustomer />}
          {membersOnly ? (
            // When the session ends, its customer may sign in again, and finds the page as it was.
            (wasOpen || access !== 'unknown') && (
              <Freeze freeze={wasOpen && !isOpen}>
                <Component />
              </Freeze>
            )
          ) : (
            <Component />
          )}
        </FailureBoundary>
      </ScreenRouteDataContext>
    )
  }
  Screen.displayName = `Screen(${Component.displayName ?? Component.name})`
  return Screen
}
