import { Config } from '@/config'
import { translate } from '@/i18n'
import { iconRegistry, socialLogos } from '@/theme/generated/pictures'
import type { Picture } from '@/theme/registries'

const activities = [
  ['accountCreate', iconRegistry.profile],
  ['purchase', iconRegistry.bag],
  ['birthday', iconRegistry.birthday],
  ['mobileLogin', iconRegistry.phone],
  ['sms', iconRegistry.phone],
  ['socialInstagram', socialLogos.instagramSquare],
  ['socialFacebook', socialLogos.facebookSquare],
  ['push', iconRegistry.notification24Px],
  ['takeOurSurvey', iconRegistry.survey],
] as const satisfies [name: string, icon: Picture][]

// Without a page there is nobody to follow.
const offered = activities.filter(([name]) => name !== 'socialInstagram' || Config.instagramUrl)

/** The ways to earn points that everyone is told of. */
export const activitiesInfo = offered.map(([name, iconUrl]) => ({
  points: translate(`rewardsInformation.activities.${name}.points`),
  description: translate(`rewardsInformation.activities.${name}.description`),
  frequency: translate(`rewardsInformation.activities.${name}.frequency`),
  iconUrl,
}))
