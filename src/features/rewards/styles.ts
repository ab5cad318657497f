import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $rewardsPotential = StyleSheet.create({
  container: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: spacing.medium,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.separatorPrimary,
  },
  content: { flexDirection: 'row', paddingVertical: 13 },
  ghost: { paddingVertical: 13 },
  // As high as one line of the text beside it
  badge: { height: 22, justifyContent: 'center', marginRight: 10 },
  texts: { flexShrink: 1 },
  // Pictures stand on the line of the text; this one is to be level with its letters.
  infoIcon: { top: 3 },
  smallIcon: { top: 0, height: 8, width: 8 },
})

export const $bonusPotential = StyleSheet.create({
  container: { alignSelf: 'flex-start', marginRight: spacing.extraSmall },
  plus: { position: 'absolute', top: 0, left: 0 },
  multiplier: {
    position: 'absolute',
    top: 9,
    alignSelf: 'center',
    width: 24,
    height: 24,
    justifyContent: 'center',
  },
  multiplierText: { color: colors.systemBackgroundPrimary },
  banner: { flexDirection: 'row', alignItems: 'center', marginBottom: spacing.extraSmall },
})

export const $bonusPotentialTooltip = StyleSheet.create({
  body: { margin: spacing.large },
})

/** `message` is for the content of a notice. */
export const $rewardNotice = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  content: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1 },
  icon: { alignSelf: 'center', width: 24, height: 24 },
  message: { flexGrow: 1, flexShrink: 1, marginHorizontal: spacing.medium },
  compact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  compactText: { flexShrink: 1, marginHorizontal: spacing.tiny },
})
