import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const kPromotionalBannerHeight = 92

export const $promotionalBanner = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: kPromotionalBannerHeight,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  icon: { width: 24, height: 24 },
  body: { flex: 1 },
  failure: { color: colors.textError },
  ghost: { minHeight: kPromotionalBannerHeight, backgroundColor: colors.systemBackgroundPrimary },
  ghostBlocks: { justifyContent: 'center', paddingHorizontal: spacing.medium },
})

export const $dealsBanner = StyleSheet.create({
  container: { height: 120, marginHorizontal: spacing.medium, borderRadius: 4, overflow: 'hidden' },
  gradient: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  texts: { gap: spacing.micro },
  text: { color: colors.textButtonLabelPrimary },
  // On a narrow phone the picture gives way to the words.
  underlay: { flexShrink: 1, width: 124.3, height: 75, marginLeft: 'auto' },
  shopTabSpacer: { marginBottom: 40 },
})
