/*
 * Holds the style sheets of the accordion parts. In the first, `area` clips its content, `closed`
 * takes away its height, and `pinned` lifts the content out of the flow so that it can be measured
 * at any height of the area.
 */
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { fontFamily } from '@/theme/fontFamily'

/**
 * The `left` and `right` of 0 in `pinned` are needed for the width: an absolute view without them
 * is sized by its content, and text could wrap differently and give another height.
 */
export const $accordionRow = StyleSheet.create({
  container: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.bordersPrimary },
  header: { flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.7 },
  title: { flex: 1 },
  titleImage: { width: 50, height: 50 },
  image: { width: 15, height: 15 },
  arrow: { width: 12, height: 20 },
  plusMinus: { ...fontFamily.lexend.semiBold, fontSize: 20, lineHeight: 20 },
  area: { overflow: 'hidden' },
  closed: { height: 0 },
  pinned: { position: 'absolute', left: 0, right: 0 },
})

/**
 * `touchControl` sets a minimum height only, so a title that wraps can make the row taller than
 * 56.
 */
export const $accordion = StyleSheet.create({
  row: { borderBottomWidth: 1, borderColor: colors.separatorPrimary },
  touchControl: { minHeight: 56, justifyContent: 'center' },
  mark: { width: 7, height: 14 },
  title: { flexDirection: 'row', alignItems: 'center' },
  titleText: { flexShrink: 1, color: colors.textPrimary, fontSize: 16, lineHeight: 18, letterSpacing: 0.5 },
  content: { width: '100%' },
  details: { color: colors.textPrimary, lineHeight: 18, marginBottom: 10 },
})
