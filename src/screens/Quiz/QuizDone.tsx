import { ScrollView, StyleSheet, View } from 'react-native'
import { Button, Link, Text } from '@/components'
import { translate } from '@/i18n'
import { Photo } from '@/platform/photo'
import { selectGuestActivities } from '@/store/loyalty'
import { selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { spacing } from '@/theme'
import { LoyaltyActivityId, type QuizEndScreen } from '@/types'

type Props = {
  endScreen?: QuizEndScreen
  onPress: () => void
  /** A guest goes on without signing in. */
  onLeave: () => void
}

export function QuizDone({ endScreen, onPress, onLeave }: Props) {
  const isGuest = useAppSelector(selectIsGuest)
  return (
    <ScrollView contentContainerStyle={$quizDone.container}>
      <View style={[$quizDone.part, $quizDone.upper]}>
        {endScreen && (
          <>
            {endScreen.titleIconUrl ? (
              <Photo uri={endScreen.titleIconUrl} contentFit="contain" style={$quizDone.icon} />
            ) : null}
            {endScreen.title ? (
              <Text type="h2" center accessibilityRole="header" text={endScreen.title} />
            ) : null}
            {isGuest && <GuestIncentive />}
            {!isGuest && endScreen.subtitle ? <Text center secondary text={endScreen.subtitle} /> : null}
            <Button
              text={isGuest ? translate('quiz.endScreen.signInOrJoinNow') : endScreen.ctaText}
              onPress={onPress}
              style={$quizDone.button}
            />
          </>
        )}
      </View>
      <View style={[$quizDone.part, $quizDone.lower]}>
        {isGuest && <Link titleTx="quiz.continueShopping" underline onPress={onLeave} />}
      </View>
    </ScrollView>
  )
}

function GuestIncentive() {
  const activity = useAppSelector(selectGuestActivities).find(({ id }) => id === LoyaltyActivityId.STYLE_QUIZ)
  if (!activity?.points) return null
  return (
    <Text center>
      <Text secondary tx="quiz.endScreen.signInOrJoinTo" />
      {'\n'}
      <Text type="bodyMedium" tx="quiz.endScreen.saveQuiz" />
      {'\n'}
      <Text
        type="bodyMedium"
        accent
        tx="quiz.endScreen.rewardPoints"
        txOptions={{ points: activity.points }}
      />
    </Text>
  )
}

const $quizDone = StyleSheet.create({
  container: { flexGrow: 1, paddingHorizontal: spacing.medium, paddingBottom: spacing.large },
  part: { alignItems: 'center', justifyContent: 'flex-end', gap: spacing.medium },
  // On a small phone the texts take what they need from the half below them.
  upper: { minHeight: '50%' },
  lower: { flexGrow: 1, paddingTop: spacing.large },
  icon: { width: 24, height: 24 },
  button: { alignSelf: 'stretch', marginTop: spacing.extraSmall },
})
