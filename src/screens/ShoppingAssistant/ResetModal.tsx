import { StyleSheet, View } from 'react-native'
import { ModalComponent, Text, Touchable } from '@/components'
import { colors, spacing } from '@/theme'

type Props = { visible: boolean; close: () => void; onReset: () => void }

/** Asks before a conversation is thrown away. */
export function ResetModal({ visible, close, onReset }: Props) {
  const confirm = () => {
    close()
    onReset()
  }
  return (
    <ModalComponent visible={visible} height={270} withRoundCorners onRequestClose={close}>
      <View style={$resetModal.question}>
        <Text type="subtitle" accessibilityRole="header" tx="shoppingAssistant.resetAlertTitle" />
        <Text center tx="shoppingAssistant.resetAlertSubtitle" />
      </View>
      <Touchable onPress={confirm} style={$resetModal.row}>
        <Text type="bodyMedium" tx="shoppingAssistant.resetAlertConfirm" style={$resetModal.confirm} />
      </Touchable>
      <Touchable onPress={close} style={$resetModal.row}>
        <Text tx="common.cancel" />
      </Touchable>
    </ModalComponent>
  )
}

const $resetModal = StyleSheet.create({
  question: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.extraSmall,
    paddingHorizontal: spacing.large,
  },
  row: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 64,
    borderTopWidth: 1,
    borderTopColor: colors.separatorPrimary,
  },
  confirm: { color: colors.textError },
})
