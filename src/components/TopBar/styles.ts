import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $topBar = StyleSheet.create({
  grabberContainer: { width: '100%', height: 4, marginTop: spacing.extraSmall, alignItems: 'center' },
  grabber: { width: 40, borderWidth: 2, borderColor: colors.grabberBackground, borderRadius: 10 },
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: spacing.medium,
    paddingBottom: spacing.small,
    paddingHorizontal: spacing.extraSmall,
  },
  belowGrabber: { paddingBottom: spacing.tiny },
  separator: { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  side: { width: 40, alignItems: 'center' },
  middle: { flex: 1 },
  slotBelowGrabber: { paddingBottom: spacing.small },
})
