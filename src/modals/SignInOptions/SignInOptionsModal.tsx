import { useState } from 'react'
import { TopBar } from '@/components'
import { ForgotPasswordComponent, JoinNowComponent, SignInForm } from '@/features/signIn'
import type { TxKey } from '@/i18n'
import {
  type ModalName,
  type ModalProps,
  makeModal,
  ScreenActions,
  type SignInOptionsParams,
} from '@/navigation'
import { iconRegistry } from '@/theme'
import type { CustomerRecord } from '@/types'
import { reportError, useIsMounted } from '@/utils'

type Props = ModalProps<CustomerRecord> &
  SignInOptionsParams & { onTermsPress?: () => unknown; onPrivacyPress?: () => unknown }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.SignInOptions]: Props
  }
}

async function runPostLogin(onPostLogin: NonNullable<Props['onPostLogin']>, customer: CustomerRecord) {
  try {
    await onPostLogin(customer)
  } catch (error) {
    reportError(error)
  }
}

function SignInOptions({
  initialScreen = ScreenActions.signIn,
  titleTx = 'common.signIn',
  leadingTextTx,
  leadingTextStyle,
  showJoinIncentives,
  onPostLogin,
  postLoginTimeout = 0,
  onTermsPress,
  onPrivacyPress,
  resolve,
  reject,
}: Props) {
  const [panel, setPanel] = useState(initialScreen)
  const isOpen = useIsMounted()

  const finish = (customer: CustomerRecord) => {
    // Whoever has closed the modal meanwhile no longer wants what it was opened for.
    if (!isOpen.current) return
    resolve(customer)
    // The opener goes on first.
    if (onPostLogin) setTimeout(runPostLogin, postLoginTimeout, onPostLogin, customer)
  }
  const goBack = () => {
    if (panel === ScreenActions.forgotPassword) setPanel(ScreenActions.signIn)
    else if (panel !== initialScreen) setPanel(initialScreen)
    else reject()
  }
  const titles: Record<ScreenActions, TxKey> = {
    [ScreenActions.signIn]: titleTx as TxKey,
    [ScreenActions.signUp]: 'screenTitles.becomeAMember',
    [ScreenActions.forgotPassword]: 'signIn.forgotPassword',
  }
  return (
    <>
      <TopBar
        leftIcon={iconRegistry.arrowBack}
        onPressLeftIcon={goBack}
        titleTx={titles[panel]}
        withSeparator
      />
      {panel === ScreenActions.signIn && (
        <SignInForm
          onSuccess={finish}
          onCreateAccountPress={() => setPanel(ScreenActions.signUp)}
          onForgotPassword={() => setPanel(ScreenActions.forgotPassword)}
          leadingTextTx={leadingTextTx as TxKey | undefined}
          leadingTextStyle={leadingTextStyle}
          showJoinIncentives={showJoinIncentives}
        />
      )}
      {panel === ScreenActions.signUp && (
        <JoinNowComponent
          onAccountCreationSuccess={finish}
          onSignInPress={() => setPanel(ScreenActions.signIn)}
          onTermsPress={onTermsPress}
          onPrivacyPress={onPrivacyPress}
        />
      )}
      {panel === ScreenActions.forgotPassword && (
        <ForgotPasswordComponent onReturnToSignIn={() => setPanel(ScreenActions.signIn)} />
      )}
    </>
  )
}

export const SignInOptionsModal = makeModal(SignInOptions)
