import { Config } from '@/config'
import { type englishStrings, translate } from '@/i18n'
import { iconRegistry, socialLogos } from '@/theme/generated/pictures'
import type { Picture } from '@/theme/registries'
import { LoyaltyActivityId } from '@/types'

type TextKey = keyof typeof englishStrings.rewardsInformation.activities
type Shown = { texts: TextKey; icon: Picture }

/** Undefined: only members are told of it, or nobody. */
const kActivities: Record<LoyaltyActivityId, Shown | undefined> = {
  [LoyaltyActivityId.ACCOUNT_CREATE]: { texts: 'accountCreate', icon: iconRegistry.profile },
  [LoyaltyActivityId.PURCHASE]: { texts: 'purchase', icon: iconRegistry.bag },
  [LoyaltyActivityId.BIRTHDAY]: { texts: 'birthday', icon: iconRegistry.birthday },
  [LoyaltyActivityId.MOBILE_LOGIN]: { texts: 'mobileLogin', icon: iconRegistry.phone },
  [LoyaltyActivityId.SMS]: { texts: 'sms', icon: iconRegistry.phone },
  // Without a page there is nobody to follow.
  [LoyaltyActivityId.SOCIAL_INSTA]: Config.instagramUrl
    ? { texts: 'socialInstagram', icon: socialLogos.instagramSquare }
    : undefined,
  [LoyaltyActivityId.SOCIAL_FACEBOOK]: { texts: 'socialFacebook', icon: socialLogos.facebookSquare },
  [LoyaltyActivityId.PUSH]: { texts: 'push', icon: iconRegistry.notification24Px },
  [LoyaltyActivityId.SURVEY]: { texts: 'takeOurSurvey', icon: iconRegistry.survey },
  [LoyaltyActivityId.ANNIVERSARY]: undefined,
  [LoyaltyActivityId.STYLE_QUIZ]: undefined,
  [LoyaltyActivityId.REDEEMED_POINTS]: undefined,
  [LoyaltyActivityId.AMBASSADOR]: undefined,
}

/** The ways to earn points that everyone is told of. */
export const activitiesInfo = Object.values(kActivities).flatMap((activity) =>
  activity
    ? {
        points: translate(`rewardsInformation.activities.${activity.texts}.points`),
        description: translate(`rewardsInformation.activities.${activity.texts}.description`),
        frequency: translate(`rewardsInformation.activities.${activity.texts}.frequency`),
        iconUrl: activity.icon,
      }
    : [],
)
