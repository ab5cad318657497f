import { StyleSheet } from 'react-native'
import { spacing } from '@/theme'

export const $featuredDealsList = StyleSheet.create({
  carousel: { marginTop: spacing.medium, marginBottom: spacing.medium },
  sectionHeader: { marginTop: spacing.large, marginHorizontal: spacing.medium, marginBottom: spacing.medium },
  sections: { gap: spacing.medium },
  titleGhost: { justifyContent: 'center' },
  gridGhost: { marginHorizontal: spacing.medium },
  failure: { paddingTop: spacing.huge, paddingBottom: spacing.large },
  footer: { marginHorizontal: spacing.medium, marginVertical: spacing.large },
})
