import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

export const $influencerExplainer = StyleSheet.create({
  bullet: { alignItems: 'center', gap: spacing.extraSmall },
  step: { marginTop: spacing.extraSmall },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.influencerBanner,
  },
  number: { color: colors.textButtonLabelPrimary },
  icon: { width: 40, height: 40 },
  // The next card reaches the screen's edge; the bars lie in the room below.
  carousel: { marginRight: -spacing.medium, paddingBottom: spacing.extraLarge },
  slide: { marginRight: spacing.extraSmall },
  splash: { width: '100%', height: 174 },
})
