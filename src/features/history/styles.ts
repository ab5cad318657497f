import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $historyFrame = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.large },
  spinner: { height: spacing.massive },
  content: { paddingBottom: spacing.medium },
  failure: { marginTop: spacing.medium },
  note: { marginTop: spacing.medium, marginHorizontal: spacing.medium },
  pages: { marginTop: 40 },
})

// Make one line of small text as high as a finger needs, and keep the frame around it off the line above.
const kReachAbove = spacing.tiny
const kReachBelow = 18

export const $historyCard = StyleSheet.create({
  container: {
    gap: spacing.tiny,
    marginHorizontal: spacing.medium,
    paddingVertical: spacing.medium,
    borderBottomWidth: 1,
    borderColor: colors.separatorPrimary,
  },
  amount: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall, zIndex: 1 },
  line: { flexDirection: 'row', gap: spacing.medium },
  title: { flex: 1 },
  accordion: { flex: 1, marginTop: -kReachAbove, marginBottom: -kReachBelow, borderBottomWidth: 0 },
  opener: { alignSelf: 'flex-start', maxWidth: '65%', paddingTop: kReachAbove, paddingBottom: kReachBelow },
  openerTitle: { flex: -1, marginRight: spacing.extraSmall },
  arrow: { width: 12, height: 12 },
  details: { gap: spacing.tiny, paddingBottom: kReachBelow },
  // The details take the whole width, also below the date.
  dateOverDetails: { position: 'absolute', top: 0, right: 0 },
})
