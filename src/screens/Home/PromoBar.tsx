import { LinearGradient } from 'expo-linear-gradient'
import { use } from 'react'
import { StyleSheet } from 'react-native'
import { attentive } from '@/analytics'
import { Ghost, GhostChild } from '@/components/Ghost'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useAppNavigation } from '@/navigation'
import { controls } from '@/platform/controls'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { HomeContentContext } from './HomeContentContext'

const kHeight = 44
/** No path: editors write this for the sign-up to text messages. */
const kSignUpLink = 'attentive'

const bannerGradientParams = { colors: colors.bannerGradient, start: { x: 0, y: 0 }, end: { x: 1, y: 0 } }

/** The editors' announcement. There mostly is one, so its place is held while it is on its way. */
export function PromoBar() {
  const { cms, cmsLoading } = use(HomeContentContext)
  const { push } = useAppNavigation()
  if (cmsLoading) {
    return (
      <Ghost>
        <GhostChild height={kHeight} />
      </Ghost>
    )
  }
  const { title, link, accessibilityLabel } = cms?.announcementBar ?? {}
  if (!title?.trim()) return null

  const handlePressBanner = () => {
    if (link === kSignUpLink) attentive.triggerCreative()
    else if (link) push(link)
  }
  return (
    <Touchable
      accessibilityRole={controls.imageButtonRole}
      accessibilityLabel={accessibilityLabel}
      onPress={handlePressBanner}
    >
      <LinearGradient {...bannerGradientParams} style={$promoBar.bar}>
        <Text
          type="captionMedium"
          center
          uppercase
          allowFontScaling={false}
          numberOfLines={2}
          text={title}
          style={$promoBar.title}
        />
      </LinearGradient>
    </Touchable>
  )
}

const $promoBar = StyleSheet.create({
  bar: {
    height: kHeight,
    justifyContent: 'center',
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.homeAnnouncementBackground,
  },
  title: { color: colors.textButtonLabelPrimary, letterSpacing: 1 },
})
