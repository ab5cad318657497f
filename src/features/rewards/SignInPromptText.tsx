/*
 * Tells a guest what the cart would earn a member, in one paragraph that opens with a link to the
 * sign-in screen. Link, count and program name are nested in one Text, so they wrap as a sentence.
 */
import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native'
import { InlineLink } from '@/components/InlineLink'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { type PotentialItem, useLoyaltyAccent } from '@/store/loyalty'
import type { LoyaltyTierInfo } from '@/types'
import { PotentialPointsIcon } from './PotentialPointsIcon'
import { $rewardsPotential } from './styles'

type Props = {
  potentialItem: PotentialItem
  tier?: LoyaltyTierInfo
  iconStyle?: ImageStyle
  style?: StyleProp<ViewStyle>
}

/** The points that a guest's cart would earn a member. */
export function SignInPromptText({ potentialItem: { points = 0 }, tier, iconStyle, style }: Props) {
  const $accent = useLoyaltyAccent(tier?.id)
  // Missing points count as 0. RewardsPotential draws nothing for 0, so a prompt that comes
  // through it names another number.
  const count = translate('rewardsStatus.pointCount', { count: points })
  // The last part follows the program's name without a space, because it closes the sentence.
  return (
    <View style={[$rewardsPotential.content, style]}>
      <PotentialPointsIcon tier={tier} iconStyle={iconStyle} />
      <Text type="bodySm" style={[$rewardsPotential.texts, $accent]}>
        <InlineLink
          type="bodySm"
          tx="rewardsPotential.signIn.signIn"
          to={ScreenName.SignIn}
          style={$accent}
        />{' '}
        {translate('rewardsPotential.signIn.prePts')} {count} {translate('rewardsPotential.signIn.postPts')}{' '}
        <Text type="bodySmSemiBold" tx="rewardsPotential.signIn.kvoRewards" style={$accent} />
        {translate('rewardsPotential.signIn.postKvoRewards')}
      </Text>
    </View>
  )
}
