import { useSignInOptionsModal } from '@/navigation'
import { noop } from '@/utils/async'

/** Lets a guest sign in for the promotions that only members see. */
export function useUnlockPromotions() {
  const openSignIn = useSignInOptionsModal()
  return () =>
    openSignIn({
      titleTx: 'signIn.signInToUnlock',
      leadingTextTx: 'signIn.membersGetAccess',
      showJoinIncentives: true,
    }).catch(noop)
}
