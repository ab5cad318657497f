import { Config } from '@/config'
import { type englishStrings, translate } from '@/i18n'
import { ModalName } from '@/navigation/names'
import type { RouteParams } from '@/navigation/types'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { selectLoyaltyProfile } from '@/store/loyalty'
import { selectCustomerId, selectHasPreferences } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { iconRegistry, socialLogos } from '@/theme/generated/pictures'
import type { Picture } from '@/theme/registries'
import { isValueOf, type LoyaltyActivity, LoyaltyActivityId, QuizEndScreenCode } from '@/types'
import { noop } from '@/utils/async'

type TextKey = keyof typeof englishStrings.rewardsActivities.activityDescriptions

/** What the app adds to an activity of the service: its words, its icon, and the modal or screen where it is done. */
type LocalActivity = {
  texts: TextKey
  icon?: Picture
  modal?: ModalName
  path?: string
  params?: RouteParams
}

/** Undefined: it is no way to earn points that a member could choose. */
const kLocalActivities: Record<LoyaltyActivityId, LocalActivity | undefined> = {
  [LoyaltyActivityId.ACCOUNT_CREATE]: { texts: 'accountCreate' },
  [LoyaltyActivityId.ANNIVERSARY]: {
    texts: 'anniversary',
    icon: iconRegistry.celebrate,
    modal: ModalName.AddAnniversary,
  },
  [LoyaltyActivityId.BIRTHDAY]: {
    texts: 'birthday',
    icon: iconRegistry.birthday,
    modal: ModalName.AddBirthday,
  },
  [LoyaltyActivityId.MOBILE_LOGIN]: { texts: 'mobileLogin', icon: iconRegistry.phone },
  [LoyaltyActivityId.PURCHASE]: { texts: 'purchase', icon: iconRegistry.bag },
  [LoyaltyActivityId.PUSH]: {
    texts: 'push',
    icon: iconRegistry.notification24Px,
    path: '/account/notifications',
  },
  [LoyaltyActivityId.SMS]: { texts: 'sms', icon: iconRegistry.phone, modal: ModalName.AddPhoneNumber },
  [LoyaltyActivityId.SOCIAL_FACEBOOK]: {
    texts: 'socialFacebook',
    icon: socialLogos.facebookSquare,
    modal: ModalName.FollowFacebook,
  },
  // Without a page there is nobody to follow.
  [LoyaltyActivityId.SOCIAL_INSTA]: Config.instagramUrl
    ? { texts: 'socialInstagram', icon: socialLogos.instagramSquare, modal: ModalName.FollowInstagram }
    : undefined,
  [LoyaltyActivityId.STYLE_QUIZ]: {
    texts: 'styleQuiz',
    icon: iconRegistry.styleQuiz,
    path: '/account/quiz',
    params: { quizEndScreenCode: QuizEndScreenCode.REWARDS },
  },
  [LoyaltyActivityId.SURVEY]: {
    texts: 'survey',
    icon: iconRegistry.survey,
    modal: ModalName.TakeOurSurvey,
  },
  [LoyaltyActivityId.REDEEMED_POINTS]: undefined,
  [LoyaltyActivityId.AMBASSADOR]: undefined,
}

export type ShownActivity = LoyaltyActivity & {
  icon?: Picture
  description: string
  actionRequired: string
  frequency: string
  onPress?: () => void
}

/** Open activities come first, and among equals those that earn by the dollar. */
const rank = ({ isAvailableToUser, points }: LoyaltyActivity) =>
  (isAvailableToUser ? 0 : 2) + (points == null ? 0 : 1)

/** The member's ways to earn points, in the order of their list. Those that the app does not know are left out. */
export function useRewardsActivities(): ShownActivity[] {
  const served = useAppSelector(selectLoyaltyProfile)?.eligibleActivities ?? []
  const userId = useAppSelector(selectCustomerId)
  const hasPreferences = useAppSelector(selectHasPreferences)
  const { push, showModal } = useAppNavigation()

  const actionOf = (activity: LoyaltyActivity, { modal, path, params }: LocalActivity) => {
    if (modal) return () => userId && showModal(modal, { userId, activity }).catch(noop)
    return path ? () => push(path, params) : undefined
  }
  const show = (activity: LoyaltyActivity): ShownActivity[] => {
    const local = isValueOf(LoyaltyActivityId, activity.id) ? kLocalActivities[activity.id] : undefined
    if (!local) return []
    const texts = `rewardsActivities.activityDescriptions.${local.texts}` as const
    const isQuizTaken = activity.id === LoyaltyActivityId.STYLE_QUIZ && hasPreferences
    return [
      {
        ...activity,
        isAvailableToUser: activity.isAvailableToUser && !isQuizTaken,
        icon: local.icon,
        description: translate(`${texts}.description`),
        actionRequired: translate(`${texts}.action`),
        frequency: translate(`${texts}.frequency`),
        onPress: actionOf(activity, local),
      },
    ]
  }
  return served.flatMap(show).sort((one, other) => rank(one) - rank(other))
}
