import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native'
import { type ComponentType, useCallback, useEffectEvent, useRef } from 'react'
import { Analytics } from '@/analytics'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { ScreenRouteDataContext } from './routeData'
import type { RouteParams } from './types'
import { useSignInOptionsModal } from './useSignInOptionsModal'

/** The parameters that go with a screen view: those that are named and present. */
export const pickParams = (params: RouteParams, keys: readonly string[] = []): RouteParams =>
  Object.fromEntries(keys.filter((key) => params[key] != null).map((key) => [key, params[key]]))

/**
 * Makes a component a screen: it reads its parameters with `useRouteData`, each appearance is told to
 * analytics, and a guest who opens a members-only screen is asked to sign in.
 */
export function makeScreen(Component: ComponentType, analyticsKeys?: string[], membersOnly = false) {
  function Screen() {
    const { key, name, params } = useRoute()
    const navigation = useNavigation()
    const isLoggedIn = useAppSelector(selectIsLoggedIn)
    const showSignIn = useSignInOptionsModal()
    const isAsking = useRef(false)
    const routeParams: RouteParams = params ?? {}

    // Left where it is, the screen would ask again at every visit to its tab.
    const leaveStack = () => {
      const stack = navigation.getState()
      if (!stack?.routes.slice(1).some((route) => route.key === key)) return
      navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key })
    }

    const askToSignIn = () => {
      // The screen comes into view again as the modal goes, before the shopper is led away.
      if (isAsking.current) return
      isAsking.current = true
      showSignIn({ backButtonToHome: true })
        .catch(leaveStack)
        .finally(() => {
          isAsking.current = false
        })
    }

    const onFocus = useEffectEvent((mayEnter: boolean) => {
      if (mayEnter) Analytics.trackScreenView(name, pickParams(routeParams, analyticsKeys))
      else askToSignIn()
    })
    const mayEnter = isLoggedIn || !membersOnly
    useFocusEffect(useCallback(() => onFocus(mayEnter), [mayEnter]))

    return (
      <ScreenRouteDataContext value={{ routeKey: key, routeName: name, routeParams }}>
        <Component />
      </ScreenRouteDataContext>
    )
  }
  Screen.displayName = `Screen(${Component.displayName ?? Component.name})`
  return Screen
}
