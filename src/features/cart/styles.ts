import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const kImageWidth = 136
export const kImageHeight = 168
/** Of the action that lies behind a row; the row opens as far. */
export const kSwipeActionWidth = 94

export const $productListItem = StyleSheet.create({
  container: {
    flexDirection: 'row',
    gap: 15,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.large,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  pressed: { opacity: 0.7 },
  image: { width: kImageWidth, height: kImageHeight },
  luxeTag: { position: 'absolute', bottom: 0, left: 0 },
  luxeTagIcon: { width: 50, height: 21 },
  content: { flex: 1, justifyContent: 'space-between', gap: spacing.small },
  // Keeps clear of the close button.
  title: { marginRight: 46, marginBottom: spacing.tiny, letterSpacing: 0.5 },
  promotion: { marginBottom: spacing.tiny, color: colors.textAccent },
  signIn: { flexDirection: 'row', alignItems: 'center', marginBottom: spacing.tiny },
  signInLock: { marginRight: spacing.tiny },
  signInText: { flexShrink: 1 },
  accent: { color: colors.textAccent },
  tags: { flexDirection: 'row', gap: spacing.extraSmall, marginBottom: spacing.extraSmall },
  close: { position: 'absolute', top: 29, right: 18 },
  closeIcon: { width: 13, height: 13 },
  loading: { height: kImageHeight + 2 * spacing.large, alignItems: 'center', justifyContent: 'center' },
  spinner: { height: 33 },
  swipeAction: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    backgroundColor: colors.drawerBackgroundPrimary,
    // Where points are no whole pixels, its color would show as a line along the closed row.
    marginVertical: 1,
  },
})

export const swipeActionStyles = StyleSheet.create({
  box: { width: kSwipeActionWidth, backgroundColor: colors.drawerBackgroundPrimary },
  destructiveBox: { backgroundColor: colors.drawerBackgroundDestructive },
  button: { flex: 1, width: kSwipeActionWidth, alignItems: 'center', justifyContent: 'center' },
  destructiveTitle: { color: colors.textNotification },
})
