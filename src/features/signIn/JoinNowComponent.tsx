import { useState } from 'react'
import { useTrackingConsent } from '@/analytics'
import { InlineLink } from '@/components/InlineLink'
import { Notification } from '@/components/Notification'
import { Text } from '@/components/Text'
import { announce } from '@/platform/announcer'
import { createAccount, NotSignedInError } from '@/store/account/accountActionFunctions'
import { useAppDispatch } from '@/store/store'
import type { CustomerRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { JoinNowForm } from './JoinNowForm'
import { explainJoinFailure } from './joinFailure'
import { checkEmail, type JoinFormValues } from './joinForm'
import { $form } from './styles'
import { useArrival } from './useArrival'

type Props = {
  /** Gets the new customer, who is signed in. */
  onAccountCreationSuccess: (customer: CustomerRecord) => void
  onSignInPress?: () => void
  onTermsPress?: () => unknown
  onPrivacyPress?: () => unknown
}

export function JoinNowComponent({
  onAccountCreationSuccess,
  onSignInPress,
  onTermsPress,
  onPrivacyPress,
}: Props) {
  const dispatch = useAppDispatch()
  const trackingConsent = useTrackingConsent()
  const [banner, setBanner] = useState<string>()
  const track = useArrival(onAccountCreationSuccess)

  const join = async (values: JoinFormValues) => {
    const problem = checkEmail(values.email)
    setBanner(problem)
    if (problem) {
      announce(problem) // A banner that still stands is not read out by itself again.
      return undefined
    }
    try {
      onAccountCreationSuccess(await track(createAccount(dispatch, values, trackingConsent)))
      return undefined
    } catch (error) {
      reportError(error)
      if (error instanceof NotSignedInError && onSignInPress) {
        onSignInPress()
        return undefined
      }
      const failure = explainJoinFailure(error)
      setBanner(failure.banner)
      return failure.fields
    }
  }
  return (
    <>
      {banner && (
        <Notification type="error" style={$form.banner}>
          {banner}
        </Notification>
      )}

      <JoinNowForm createAccount={join} onTermsPress={onTermsPress} onPrivacyPress={onPrivacyPress}>
        {onSignInPress && (
          <Text center style={$form.button}>
            <Text tx="joinNowForm.alreadyHaveAccount" />{' '}
            <InlineLink tx="common.signIn" onPress={onSignInPress} />
          </Text>
        )}
      </JoinNowForm>
    </>
  )
}
