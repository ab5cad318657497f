import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { cashText, twoDecimals } from '@/features/ambassador'
import { formatDate, translate } from '@/i18n'
import { colors, fontFamily, spacing } from '@/theme'
import type { CommissionBalances } from '@/types'
import { $program, InfoButton } from '../parts'

export function BalanceCard({
  availableBalance,
  paymentDate,
  paymentMinimum,
  showDisclaimer,
}: CommissionBalances) {
  const day = `${formatDate(paymentDate, 'MM/dd/yy')}${showDisclaimer ? '*' : ''}`
  const minimum = translate('influencer.cashBalance.minimumAmount', {
    amount: paymentMinimum.value.toString(),
  })
  return (
    <>
      <View style={[$program.card, $balanceCard.card]}>
        <Text type="h2" text={cashText(availableBalance)} style={fontFamily.montserrat.medium} />
        <Text type="bodySm" secondary tx="influencer.cashBalance.title" />
        <View style={$balanceCard.divider} />
        <Text type="bodySm" center text={translate('influencer.cashBalance.paymentDate') + day} />
        <View style={$program.row}>
          <Text type="bodySm" text={minimum} style={$program.shrinking} />
          <InfoButton
            topic={minimum}
            text={translate('influencer.cashBalance.minimumTooltipText', {
              amount: twoDecimals(paymentMinimum),
            })}
            sheetHeight={250}
          />
        </View>
      </View>
      {showDisclaimer && <Text type="captionSm" secondary tx="influencer.cashBalance.disclaimer" />}
    </>
  )
}

const $balanceCard = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.tiny },
  divider: {
    alignSelf: 'stretch',
    height: 1,
    marginVertical: spacing.small,
    backgroundColor: colors.separatorPrimary,
  },
})
