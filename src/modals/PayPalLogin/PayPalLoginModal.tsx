import { StyleSheet, View } from 'react-native'
import { Button, ErrorAlertMessage, Text, TopBar } from '@/components'
import { payPalLogin } from '@/features/ambassador'
import { ModalName, type ModalProps, makeModal, showModal } from '@/navigation'
import { colors, commissionsAssets, spacing, typography } from '@/theme'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.PayPalLogin]: ModalProps<string>
  }
}

/** Answers with the code of PayPal's login page. */
function PayPalLogin({ resolve, reject }: ModalProps<string>) {
  const logIn = () => showModal(ModalName.PayPalLoginWebView).then(resolve, reject)
  return (
    <>
      <TopBar titleTx="influencer.cashBalance.payPalLogin.title" withSeparator onPressLeftIcon={reject} />
      <View style={$payPalLoginModal.content}>
        <Text type="bodyMedium" center tx="influencer.cashBalance.payPalLogin.promptMessage" />
        {payPalLogin ? (
          <Button
            tx="influencer.cashBalance.payPalLogin.cta"
            customIcon={commissionsAssets.paypalLoginIcon}
            iconTintDisabled
            style={$payPalLoginModal.button}
            pressedStyle={$payPalLoginModal.button}
            textStyle={$payPalLoginModal.caption}
            onPress={logIn}
          />
        ) : (
          <ErrorAlertMessage />
        )}
      </View>
    </>
  )
}

export const PayPalLoginModal = makeModal(PayPalLogin)

const $payPalLoginModal = StyleSheet.create({
  content: { flex: 1, justifyContent: 'center', gap: spacing.large, padding: spacing.medium },
  button: { borderWidth: 0, backgroundColor: colors.payPalPrimary },
  caption: { ...typography.bodyMedium, letterSpacing: 0, textTransform: 'none' },
})
