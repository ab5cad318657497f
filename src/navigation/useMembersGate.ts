import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native'
import { useCallback, useEffectEvent, useRef } from 'react'
import { selectIsCustomerUnknown, selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { type SignInOptionsParams, useSignInOptionsModal } from './useSignInOptionsModal'

/** `unknown`: nobody can say yet whether the shopper is a member, so `UnknownCustomer` takes the page's place. */
export type MembersAccess = 'open' | 'closed' | 'unknown'

/** Keeps guests out of a page for members: they are asked to sign in, and the page goes when they do not. */
export function useMembersGate(isForMembers: boolean, signIn: SignInOptionsParams): MembersAccess {
  const { key } = useRoute()
  const navigation = useNavigation()
  const openSignIn = useSignInOptionsModal()
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isUnknown = useAppSelector(selectIsCustomerUnknown)
  const isAsking = useRef(false)
  const isOpen = isLoggedIn || !isForMembers

  // Left where it is, the page would ask again at every visit to its tab. Others may lie above it by now.
  const leave = () => {
    const stack = navigation.getState()
    if (!stack?.routes.slice(1).some((route) => route.key === key)) return
    navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key })
  }
  const ask = useEffectEvent(() => {
    // The page comes into view again as the modal goes, before the answer is there.
    if (isAsking.current) return
    isAsking.current = true
    openSignIn(signIn)
      .catch(leave)
      .finally(() => {
        isAsking.current = false
      })
  })
  const mustAsk = !isOpen && !isUnknown
  useFocusEffect(
    useCallback(() => {
      if (mustAsk) ask()
    }, [mustAsk]),
  )
  if (isOpen) return 'open'
  return isUnknown ? 'unknown' : 'closed'
}
