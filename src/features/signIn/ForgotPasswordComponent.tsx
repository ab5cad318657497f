import { useState } from 'react'
import { translate } from '@/i18n'
import { isGraphQLClientError, shopifyDataSource } from '@/services/shopify'
import { ResetPasswordEnterEmail } from './ResetPasswordEnterEmail'
import { ResetPasswordGetMessage } from './ResetPasswordGetMessage'

const reasonOf = (error: unknown) =>
  isGraphQLClientError(error) ? error.response.errors?.find(({ message }) => message)?.message : undefined

/** Has the shop send a link to a new password, and then offers to send it again. */
export function ForgotPasswordComponent({ onReturnToSignIn }: { onReturnToSignIn: () => void }) {
  const [requested, setRequested] = useState(false)
  const [userEmail, setUserEmail] = useState('')
  const [errorMessage, setErrorMessage] = useState<string>()

  // Whether the address belongs to a customer is nobody else's business: the answer is the same.
  const forgotPassword = async (email = userEmail) => {
    setErrorMessage(undefined)
    try {
      await shopifyDataSource.forgotPassword(email)
      setRequested(true)
    } catch (error) {
      setErrorMessage(reasonOf(error) ?? translate('errorScreen.title'))
      throw error
    }
  }
  return requested ? (
    <ResetPasswordGetMessage
      userEmail={userEmail}
      forgotPassword={forgotPassword}
      onReturnToSignIn={onReturnToSignIn}
      errorMessage={errorMessage}
    />
  ) : (
    <ResetPasswordEnterEmail
      userEmail={userEmail}
      forgotPassword={forgotPassword}
      onSaveEmail={setUserEmail}
      errorMessage={errorMessage}
    />
  )
}
