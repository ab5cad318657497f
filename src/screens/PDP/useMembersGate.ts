import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffectEvent, useRef } from 'react'
import { useAppNavigation, useSignInOptionsModal } from '@/navigation'
import { selectIsAccountLoading, selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { ProductRecord } from '@/types'

/**
 * Keeps products for members from guests: they are asked to sign in, and the page closes when they do not.
 * Answers whether the product has to be held back.
 */
export function useMembersGate(product?: Pick<ProductRecord, 'tags'>) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isAccountLoading = useAppSelector(selectIsAccountLoading)
  const showSignIn = useSignInOptionsModal()
  const { pop } = useAppNavigation()
  const isAsking = useRef(false)
  const isHeldBack = !isLoggedIn && Boolean(product?.tags?.private || product?.tags?.siteDisplay)

  const askToSignIn = useEffectEvent(async () => {
    // The page also comes into view between the end of the sign-in and its answer.
    if (isAsking.current) return
    isAsking.current = true
    try {
      await showSignIn({ titleTx: 'signIn.signInToUnlock', leadingTextTx: 'signIn.membersGetAccess' })
      isAsking.current = false
    } catch {
      pop()
    }
  })
  const mustAsk = isHeldBack && !isAccountLoading
  useFocusEffect(
    useCallback(() => {
      if (mustAsk) askToSignIn()
    }, [mustAsk]),
  )
  return isHeldBack
}
