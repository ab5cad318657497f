import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { Text } from '@/components/Text'
import { WriteFailure } from '@/components/WriteFailure'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'
import { reportError } from '@/utils/errors'
import { $form } from './styles'

type Props = {
  userEmail: string
  forgotPassword: () => Promise<void>
  onReturnToSignIn: () => void
  /** Why the e-mail could not be sent once more */
  errorMessage?: string
}

/** How long the shopper waits before the e-mail can be sent once more (ms) */
const kResendLock = 15_000

export function ResetPasswordGetMessage({
  userEmail,
  forgotPassword,
  onReturnToSignIn,
  errorMessage,
}: Props) {
  const [emailSent, setEmailSent] = useState(false)
  useEffect(() => {
    if (!emailSent) return undefined
    const timer = setTimeout(() => setEmailSent(false), kResendLock)
    return () => clearTimeout(timer)
  }, [emailSent])

  const resend = () => forgotPassword().then(() => setEmailSent(true), reportError)
  return (
    <View style={[$form.content, $getMessage.sections]}>
      <Text type="bodySemiBold" center tx="managePassword.reset.requestReceived" />
      <Text center>
        <Text tx="managePassword.reset.linkWay" />
        <Text text={userEmail} style={typography.bodySemiBold} />
        <Text tx="managePassword.reset.follow" />
      </Text>
      {errorMessage && <WriteFailure text={errorMessage} />}
      <View style={$getMessage.buttons}>
        <Button tx="managePassword.reset.backToSignIn" onPress={onReturnToSignIn} />
        {emailSent ? (
          <Button
            type={ButtonType.success}
            tx="managePassword.reset.emailSent"
            disabled
            disabledType={ButtonType.success}
          />
        ) : (
          <Button type={ButtonType.secondary} tx="managePassword.reset.resendEmail" onPress={resend} />
        )}
      </View>
    </View>
  )
}

const $getMessage = StyleSheet.create({
  sections: { gap: spacing.large },
  buttons: { gap: spacing.medium },
})
