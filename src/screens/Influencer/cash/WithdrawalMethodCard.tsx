import { Image, StyleSheet, View } from 'react-native'
import { Text, Touchable } from '@/components'
import { translate } from '@/i18n'
import { showAlert } from '@/platform/alert'
import { commissionsAssets, spacing } from '@/theme'
import { type WithdrawalInfo, WithdrawalMethods } from '@/types'
import { $program } from '../parts'

type Props = {
  data: WithdrawalInfo
  handleAddPayPal: () => void
  deleteWithdrawalMethod: (method: WithdrawalMethods) => void
}

const kIcons = { [WithdrawalMethods.PayPal]: commissionsAssets.paypalIcon }

export function WithdrawalMethodCard({ data, handleAddPayPal, deleteWithdrawalMethod }: Props) {
  const { hasWithdrawalMethod, displayName, withdrawalMethod: method } = data
  const word = (name: 'title' | 'message' | 'confirm' | 'cancel') =>
    translate(`influencer.cashBalance.deleteWithdrawalMethod.${name}`, { method })
  const askToRemove = () =>
    showAlert(word('title'), word('message'), [
      { text: word('confirm'), style: 'destructive', onPress: () => deleteWithdrawalMethod(method) },
      { text: word('cancel'), style: 'cancel' },
    ])

  return (
    <Touchable
      style={[$program.card, $program.row, $influencerWithdrawalMethod.card]}
      onPress={hasWithdrawalMethod ? askToRemove : handleAddPayPal}
    >
      <Image source={kIcons[method]} />
      {hasWithdrawalMethod ? (
        <View style={$program.shrinking}>
          <Text numberOfLines={1}>
            {`${method} `}
            <Text type="bodyMedium" text={displayName} />
          </Text>
          <Text type="bodySm" underline tx="influencer.cashBalance.removeWithdrawalCta" />
        </View>
      ) : (
        <Text underline tx="influencer.cashBalance.addWithdrawal" txOptions={{ method }} />
      )}
    </Touchable>
  )
}

const $influencerWithdrawalMethod = StyleSheet.create({ card: { minHeight: 80, gap: spacing.medium } })
