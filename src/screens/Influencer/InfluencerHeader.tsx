import { Image, StyleSheet, View } from 'react-native'
import { Spinner, Text } from '@/components'
import { cashText } from '@/features/ambassador'
import { translate } from '@/i18n'
import { colors, imageAssets, spacing } from '@/theme'
import type { CommissionBalances } from '@/types'
import type { APIResult } from '@/utils/results'

type Props = {
  isLoading: boolean
  isEnrolled: boolean
  acceptedTerms: boolean
  name: string
  balanceData: APIResult<CommissionBalances>
}

export function InfluencerHeader({ isLoading, isEnrolled, acceptedTerms, name, balanceData }: Props) {
  if (isLoading) {
    return (
      <View style={[$header.banner, $header.loading]}>
        <Spinner />
      </View>
    )
  }
  const title = <Image source={imageAssets.influencerTitle} resizeMode="contain" style={$header.title} />
  if (!isEnrolled) {
    return (
      <View style={[$header.banner, $header.invitation]}>
        <Image source={imageAssets.influencerHero} resizeMode="cover" style={$header.hero} />
        {title}
        <Text center tx="influencer.headerCopyUnenrolled" style={[$header.light, $header.copy]} />
      </View>
    )
  }
  const greeting = translate('influencer.headerGreeting', { name }).replace(/,\s*$/, '')
  return (
    <View style={[$header.banner, $header.member]}>
      {title}
      <Text type="h3" accessibilityRole="header" text={greeting} style={$header.light} />
      {acceptedTerms && <BalanceBox {...balanceData} />}
    </View>
  )
}

const BalanceBox = ({ value, error }: APIResult<CommissionBalances>) => (
  <View style={$header.balanceBox}>
    <View style={$header.amount}>
      {value || error ? (
        <Text type="h2" text={value ? cashText(value.availableBalance) : '–'} style={$header.light} />
      ) : (
        <Spinner />
      )}
    </View>
    <Text type="bodySm" tx="influencer.cashBalance.title" style={$header.light} />
  </View>
)

const $header = StyleSheet.create({
  banner: { minHeight: 144, gap: spacing.medium, backgroundColor: colors.influencerBanner },
  loading: { alignItems: 'center', justifyContent: 'center' },
  invitation: { alignItems: 'center', paddingBottom: spacing.extraLarge },
  member: { paddingHorizontal: spacing.medium, paddingVertical: spacing.large },
  hero: { width: '100%', height: 310 },
  title: { width: 240, height: 43 },
  light: { color: colors.textButtonLabelPrimary },
  copy: { marginHorizontal: spacing.large },
  balanceBox: {
    alignItems: 'center',
    padding: spacing.medium,
    borderRadius: 4,
    backgroundColor: colors.influencerCashBalance,
  },
  amount: { minHeight: 32, justifyContent: 'center' },
})
