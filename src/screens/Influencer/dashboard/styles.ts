import { StyleSheet } from 'react-native'
import { spacing } from '@/theme'

export const $influencerDashboard = StyleSheet.create({
  headingRow: { flexWrap: 'wrap', justifyContent: 'space-between' },
  spaced: { marginTop: spacing.extraSmall },
  figures: { flexDirection: 'row', gap: spacing.medium },
  figure: { flex: 1, alignItems: 'center', gap: spacing.tiny, paddingHorizontal: spacing.extraSmall },
  info: { opacity: 0.75 },
})
