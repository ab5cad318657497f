import { LinearGradient } from 'expo-linear-gradient'
import { Image, View } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { ErrorAlertMessage } from '@/components/ErrorAlertMessage'
import { Text } from '@/components/Text'
import { useLoyaltyTiersOrdered } from '@/store/loyalty'
import { colors } from '@/theme/colors'
import { rewardsAssets } from '@/theme/generated/pictures'
import { RewardsInfoActivities } from './RewardsInfoActivities'
import { RewardsInfoSteps } from './RewardsInfoSteps'
import { RewardsQuestions } from './RewardsQuestions'
import { $rewardsInfoBanner, $rewardsInfoHeader, $rewardsInformationContent } from './styles'
import { TierCard } from './TierCard'
import { TitleLogo } from './TitleLogo'
import { useMembership } from './useMembership'

type Props = { handleJoinNowPress: () => unknown; onTermsPress: () => void }

/** What the program offers, told to those who have not joined it. */
export function RewardsInformationContent({ handleJoinNowPress, onTermsPress }: Props) {
  const { optOut, hasFailed } = useMembership()
  return (
    <>
      <RewardsInfoHeader onJoinNowPress={handleJoinNowPress} />
      <RewardsInfoSteps />
      <MembershipTiersInfo />
      <RewardsInfoBanner onJoinNowPress={handleJoinNowPress} />
      <RewardsInfoActivities onTermsPress={onTermsPress} />
      <RewardsQuestions onOptOut={optOut} />
      {hasFailed && <ErrorAlertMessage containerStyle={$rewardsInformationContent.failure} />}
    </>
  )
}

type JoinProps = { onJoinNowPress: () => unknown }

const RewardsInfoHeader = ({ onJoinNowPress }: JoinProps) => (
  <View>
    <Image source={rewardsAssets.masthead} resizeMode="cover" style={$rewardsInfoHeader.masthead} />
    <View style={$rewardsInfoHeader.content}>
      <TitleLogo />
      <Text center tx="rewardsInformation.description" />
      <Button tx="rewardsInformation.joinNow" onPress={onJoinNowPress} style={$rewardsInfoHeader.button} />
    </View>
  </View>
)

function MembershipTiersInfo() {
  const tiers = useLoyaltyTiersOrdered() ?? []
  return (
    <View style={[$rewardsInformationContent.section, $rewardsInformationContent.separated]}>
      <Text
        type="subtitleSemiBold"
        center
        accessibilityRole="header"
        tx="rewardsInformation.tiersTitle"
        style={$rewardsInformationContent.title}
      />
      {tiers.map(
        (tier) =>
          tier &&
          !tier.secret && (
            <TierCard
              key={tier.id}
              tier={tier.id}
              isFixedContainer
              containerStyle={$rewardsInformationContent.tier}
            />
          ),
      )}
    </View>
  )
}

const RewardsInfoBanner = ({ onJoinNowPress }: JoinProps) => (
  <LinearGradient
    colors={colors.bannerGradient}
    start={{ x: 0, y: 0.5 }}
    end={{ x: 1, y: 0.5 }}
    style={$rewardsInfoBanner.container}
  >
    <Text
      type="h3SemiBold"
      center
      accessibilityRole="header"
      tx="rewardsInformation.bannerTitle"
      style={$rewardsInfoBanner.title}
    />
    <Text center tx="rewardsInformation.bannerDescription" style={$rewardsInfoBanner.ladder} />
    <Button
      type={ButtonType.secondary}
      tx="rewardsInformation.joinNow"
      onPress={onJoinNowPress}
      style={$rewardsInfoBanner.button}
    />
  </LinearGradient>
)
