import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

const separator = { height: 1, backgroundColor: colors.separatorPrimary }

export const $cartComponent = StyleSheet.create({
  tabBar: { width: 280 },
  // Over the pages, and open to presses where it is empty
  tooltips: { zIndex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    minHeight: 82,
    paddingVertical: spacing.extraSmall,
    borderTopWidth: 1,
    borderTopColor: colors.separatorPrimary,
    backgroundColor: colors.systemBackgroundPrimary,
    boxShadow: '0 -6px 16px rgba(0, 0, 0, 0.05)',
  },
  footer: { gap: 40, paddingBottom: 40 },
  quickPick: { marginHorizontal: spacing.tiny, gap: spacing.tiny },
})

export const $cartItems = StyleSheet.create({
  separator,
  restriction: { marginTop: spacing.medium },
  notice: { marginTop: spacing.medium, marginHorizontal: spacing.medium, color: colors.textError },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: spacing.large,
    rowGap: spacing.extraSmall,
  },
  spreadActions: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.extraSmall },
  action: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
  disabledAction: { opacity: 0.4 },
  actionIcon: { width: 12, height: 12 },
  error: { color: colors.textError },
  // A line of its own above the actions
  shortage: { width: '100%', color: colors.textError },
  removed: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    minHeight: 60,
    marginVertical: spacing.large,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  removedImage: { width: 60, height: 60, backgroundColor: colors.systemBackgroundPrimary },
  removedText: { flex: 1 },
  // The text beside it keeps its lines when the spinner takes the place of the button.
  undo: { minWidth: 40, alignItems: 'flex-end' },
  undoSpinner: { height: 16 },
})

export const $emptyList = StyleSheet.create({
  banner: {
    flexGrow: 0,
    minHeight: 314,
    paddingBottom: 0,
    marginBottom: 40,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  recentlyViewed: { marginBottom: 40 },
  title: { marginHorizontal: spacing.medium, marginBottom: spacing.medium },
  footer: { height: spacing.huge },
})
