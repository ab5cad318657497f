import { StyleSheet, View } from 'react-native'
import { InlineLink } from '@/components/InlineLink'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { showAlert } from '@/platform/alert'
import { useRewardsFaqCms } from '@/services/dato'
import { selectLoyaltyProfile } from '@/store/loyalty'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { QuestionAccordion } from './QuestionAccordion'

/** With `onOptOut`, the last question but one tells how to leave the program. */
export function RewardsQuestions({ onOptOut }: { onOptOut?: () => unknown }) {
  const { value: faq = [] } = useRewardsFaqCms()
  const hasOptedOut = useAppSelector(selectLoyaltyProfile)?.hasOptedOut

  const rows = faq.map((item) => <QuestionAccordion key={item.id} {...item} />)
  const optOut = onOptOut && !hasOptedOut && <OptOutQuestion key="optOut" onOptOut={onOptOut} />
  if (rows.length === 0 && !optOut) return null
  return (
    <View style={$rewardsQuestions.container}>
      <Text
        type="subtitleSemiBold"
        center
        accessibilityRole="header"
        tx="rewardsInformation.faqTitle"
        style={$rewardsQuestions.title}
      />
      {[...rows.slice(0, -1), optOut, ...rows.slice(-1)]}
    </View>
  )
}

function OptOutQuestion({ onOptOut }: { onOptOut: () => unknown }) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const link = (
    <InlineLink
      tx="rewardsInformation.optOut.link"
      onPress={() => (isLoggedIn ? confirmOptOut(onOptOut) : refuseGuest())}
    />
  )
  return (
    <QuestionAccordion
      id="optOut"
      title={translate('rewardsInformation.optOut.question')}
      body={[translate('rewardsInformation.optOut.answer'), link]}
    />
  )
}

const confirmOptOut = (onOptOut: () => unknown) =>
  showAlert(
    translate('rewardsOptOut.optOutAlert.title'),
    translate('rewardsOptOut.optOutAlert.description'),
    [
      { text: translate('rewardsOptOut.optOutAlert.optOut'), style: 'destructive', onPress: onOptOut },
      { text: translate('rewardsOptOut.optOutAlert.cancel'), style: 'cancel' },
    ],
    { cancelable: true },
  )

const refuseGuest = () =>
  showAlert(
    translate('rewardsOptOut.optOutAlert.notLoggedIn.title'),
    translate('rewardsOptOut.optOutAlert.notLoggedIn.description'),
  )

const $rewardsQuestions = StyleSheet.create({
  container: {
    paddingHorizontal: spacing.medium,
    paddingTop: 40,
    paddingBottom: spacing.large,
    borderTopWidth: 1,
    borderColor: colors.separatorPrimary,
  },
  title: { marginBottom: spacing.large },
})
