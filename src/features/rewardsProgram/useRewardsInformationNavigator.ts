import {
  accountSignInModals,
  ScreenActions,
  type SignInOptionsParams,
  useSignInOptionsModal,
} from '@/navigation/useSignInOptionsModal'
import { noop } from '@/utils/async'

// Long enough for the sign-in modal to have left the screen.
const kPostLoginTimeout = 600

export function useRewardsInformationNavigator() {
  const showSignIn = useSignInOptionsModal()
  return {
    onTermsPress: accountSignInModals.showTermsModal,
    onJoinNowPress: (onPostLogin?: SignInOptionsParams['onPostLogin']) =>
      showSignIn({
        initialScreen: ScreenActions.signUp,
        onPostLogin,
        postLoginTimeout: kPostLoginTimeout,
      }).catch(noop),
  }
}
