import { translate } from '@/i18n'
import { closeLayers } from '@/platform/hardwareBack'
import type { CustomerRecord } from '@/types'
import { noop } from '@/utils/async'
import { useIsInView } from './focus'
import { showModal } from './modals'
import { AppTabs, ModalName, ScreenName } from './names'
import type { RouteParams } from './types'
import { showScreen } from './useAppNavigation'

/** The panels of the sign-in modal. */
export enum ScreenActions {
  signIn = 'signIn',
  signUp = 'signUp',
  forgotPassword = 'forgotPassword',
}

export type SignInOptionsParams = {
  initialScreen?: ScreenActions
  titleTx?: string
  leadingTextTx?: string
  leadingTextStyle?: object
  showJoinIncentives?: boolean
  /** Whoever does not sign in is led to Home instead of back to the page that needs an account. */
  backButtonToHome?: boolean
  onPostLogin?: (customer: CustomerRecord) => unknown
  /** Milliseconds between the sign-in and `onPostLogin` */
  postLoginTimeout?: number
}

const showPage = (title: string, uri: string) => showModal(ModalName.WebView, { title, uri }).catch(noop)

/** The programme's terms and the privacy policy, above the screen that asks for consent. */
export const accountSignInModals = {
  showTermsModal() {
    showPage(translate('screenTitles.termsAndConditions'), '/pages/kvo-rewards-program-terms')
  },
  showPrivacyModal: () => showPage(translate('common.privacyPolicy'), '/policies/privacy-policy'),
}

/** Opens the modal that explains the rewards program. */
export const showRewardsInformation = () => showModal(ModalName.RewardsInformation)

function leaveForHome() {
  showScreen(ScreenName.AccountDetails, {}, AppTabs.ACCOUNT_TAB)
  // In a step of its own: the tabs take up one change at a time.
  setTimeout(() => showScreen(ScreenName.Home, {}, AppTabs.HOME_TAB))
}

type SignInAnswer = Promise<CustomerRecord | undefined>

function showSignInOptions(options?: SignInOptionsParams): SignInAnswer {
  const params: RouteParams = {
    initialScreen: ScreenActions.signIn,
    ...options,
    onTermsPress: accountSignInModals.showTermsModal,
    onPrivacyPress: accountSignInModals.showPrivacyModal,
  }
  return showModal(ModalName.SignInOptions, params)
}

let renewal: SignInAnswer | undefined

/**
 * Tells the shopper that the service has ended the session. A page for members waits for the same answer. Ends when they
 * have signed in or declined, and whoever waited has gone on.
 */
export async function offerNewSession() {
  // A sheet would lie above the form.
  renewal = closeLayers().then(() => showSignInOptions({ leadingTextTx: 'signIn.sessionEnded' }))
  await renewal.catch(noop)
  renewal = undefined
}

/** Opens the sign-in modal, which answers with the customer. */
export function useSignInOptionsModal() {
  const isInView = useIsInView()
  return (options?: SignInOptionsParams): SignInAnswer => {
    const answer = renewal ?? showSignInOptions(options)
    // A link may have led the shopper elsewhere meanwhile.
    if (options?.backButtonToHome) answer.catch(() => isInView() && leaveForHome())
    return answer
  }
}

/** What members get that guests do not: lower prices, and what is shown to them alone. */
export const kUnlockOffers = {
  titleTx: 'signIn.signInToUnlock',
  leadingTextTx: 'signIn.membersGetAccess',
} as const

/** Lets a guest sign in for the promotions that only members see. */
export function useUnlockPromotions() {
  const openSignIn = useSignInOptionsModal()
  return () => {
    openSignIn({ ...kUnlockOffers, showJoinIncentives: true }).catch(noop)
  }
}
