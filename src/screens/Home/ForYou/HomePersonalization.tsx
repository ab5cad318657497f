import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Link } from '@/components/Link'
import { Text } from '@/components/Text'
import { CompactRewardMsg } from '@/features/rewards/CompactRewardMsg'
import { RewardStatusCTA } from '@/features/rewards/RewardStatusCTA'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { RewardReminderScreen, selectUserLoyaltyTier, useHighestRewardNotDismissed } from '@/store/loyalty'
import { selectAccountName, selectIsGuest, selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { noop } from '@/utils/async'
import { useComponentDidMount } from '@/utils/hooks'
import { isNewDay } from './isNewDay'

/** The greeting, and below it what the shopper has or could have of the rewards program. */
export function HomePersonalization() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isGuest = useAppSelector(selectIsGuest)
  const name = useAppSelector(selectAccountName) || 'there'
  const [isFirstOfDay, setFirstOfDay] = useState(false)
  useComponentDidMount(() => isNewDay().then(setFirstOfDay, noop))

  // Of a member who could not be read yet, not even the name is known.
  const greeting =
    isLoggedIn || isGuest
      ? translate(isFirstOfDay || isGuest ? 'home.greeting.hi' : 'home.greeting.welcomeBack', { name })
      : translate('accountDetails.greeting').trim()

  return (
    <View style={$homePersonalization.container}>
      <Text type="subtitleSemiBold" center text={greeting} />
      {isLoggedIn && <MemberLine />}
      {isGuest && (
        <Link
          type="body"
          titleTx="home.signIn"
          to={ScreenName.SignIn}
          iconImage={iconRegistry.chevronRight12Px}
          style={$homePersonalization.signIn}
        />
      )}
    </View>
  )
}

function MemberLine() {
  const { open } = useAppNavigation()
  const [reward] = useHighestRewardNotDismissed(RewardReminderScreen.Home)
  const tier = useAppSelector(selectUserLoyaltyTier)
  const openRewards = () => open(ScreenName.Rewards)
  return reward && tier ? (
    <CompactRewardMsg reward={reward} onPress={openRewards} style={$homePersonalization.reward} />
  ) : (
    <RewardStatusCTA compact onPress={openRewards} />
  )
}

const $homePersonalization = StyleSheet.create({
  container: { padding: spacing.medium, paddingBottom: 20 },
  signIn: { alignSelf: 'center', marginTop: spacing.micro },
  reward: { alignSelf: 'center', marginTop: spacing.tiny },
})
