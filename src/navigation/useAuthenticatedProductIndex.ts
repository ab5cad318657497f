import { useRef } from 'react'
import { isMembersCollection } from '@/store/productIndex/isMembersCollection'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { useDidAppearEvent } from './focus'
import { useAppNavigation } from './useAppNavigation'
import { useSignInOptionsModal } from './useSignInOptionsModal'

/** Keeps guests out of a listing for members: they sign in, or go back to where they came from. */
export function useAuthenticatedProductIndex(
  categoryId?: string,
  loginRequired = false,
): [isLoggedIn: boolean, isPrivateCollection: boolean] {
  const { pop } = useAppNavigation()
  const openSignIn = useSignInOptionsModal()
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isPrivate = isMembersCollection(categoryId)
  const isSignInRequired = !isLoggedIn && (loginRequired || isPrivate)
  const stage = useRef<'new' | 'shown' | 'left'>('new')

  // A dismissed sheet is noticed twice: by its answer, and by the listing's coming back into view.
  const leave = () => {
    if (stage.current === 'left') return
    stage.current = 'left'
    pop()
  }

  useDidAppearEvent(() => {
    if (stage.current === 'new') {
      stage.current = 'shown'
      if (!isSignInRequired) return
      openSignIn({
        titleTx: 'signIn.signInToUnlock',
        leadingTextTx: isPrivate ? 'signIn.membersGetAccess' : 'signIn.earlyAccess',
      }).catch(leave)
    } else if (isSignInRequired) leave()
  })

  return [isLoggedIn, isPrivate]
}
