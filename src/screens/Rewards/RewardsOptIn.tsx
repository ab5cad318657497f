import { Image, StyleSheet, View } from 'react-native'
import { Button, ErrorAlertMessage, Text } from '@/components'
import { TitleLogo, useMembership } from '@/features/rewardsProgram'
import { useAppSize } from '@/platform/appSize'
import { imageAssets, spacing } from '@/theme'

export function RewardsOptIn() {
  const { joinAgain, hasFailed } = useMembership()
  // On a small screen the picture gives way to the button.
  const maxHeight = useAppSize().height * 0.3
  return (
    <View>
      <Image
        source={imageAssets.rewardsMasthead}
        resizeMode="cover"
        style={[$rewardsOptIn.masthead, { maxHeight }]}
      />
      <View style={$rewardsOptIn.content}>
        <TitleLogo />
        <Text center tx="rewardsOptOut.optInMessage" />
        <Button tx="rewardsOptOut.joinAgain" enableLoading onPress={joinAgain} style={$rewardsOptIn.wide} />
        {hasFailed && <ErrorAlertMessage containerStyle={$rewardsOptIn.wide} />}
      </View>
    </View>
  )
}

const $rewardsOptIn = StyleSheet.create({
  masthead: { width: '100%' },
  content: {
    alignItems: 'center',
    gap: spacing.large,
    padding: spacing.medium,
    paddingTop: spacing.large,
    paddingBottom: 40,
  },
  wide: { alignSelf: 'stretch', marginHorizontal: 0 },
})
