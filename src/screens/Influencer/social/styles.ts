import { StyleSheet } from 'react-native'
import { spacing } from '@/theme'

export const $social = StyleSheet.create({
  form: { gap: spacing.medium },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing.large },
  save: { width: 120 },
})

export const $socialItem = StyleSheet.create({
  row: { minHeight: 56, gap: 0, paddingVertical: 0, paddingRight: spacing.tiny },
  link: { flex: 1, marginLeft: spacing.medium },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 16, height: 16 },
  waiting: { opacity: 0.3 },
  spinner: { marginHorizontal: spacing.small },
})
