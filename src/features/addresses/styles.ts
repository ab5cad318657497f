import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const $deliveryAddressComponent = StyleSheet.create({
  content: { gap: spacing.medium, paddingHorizontal: spacing.medium, paddingVertical: spacing.large },
  remove: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.extraSmall,
    minHeight: 44,
  },
  removeText: { color: colors.textError },
})

export const $addressForm = StyleSheet.create({
  container: { gap: spacing.large },
  field: { marginVertical: 0 },
  halves: { flexDirection: 'row', gap: spacing.extraSmall },
  half: { flex: 1 },
  // Read before the value, drawn over the border
  pickerTitle: { zIndex: 1 },
  picker: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  switchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: spacing.extraSmall,
  },
})

export const kLocationSheetHeight = 261
export const kLocationBarHeight = 44
/** As the list draws them */
export const kLocationRowHeight = 50

export const $addressLocationPicker = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kLocationBarHeight,
    paddingHorizontal: spacing.tiny,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  arrow: { width: 44, height: kLocationBarHeight, alignItems: 'center', justifyContent: 'center' },
  up: { transform: [{ rotate: '180deg' }] },
  dimmed: { opacity: 0.5 },
  done: {
    height: kLocationBarHeight,
    justifyContent: 'center',
    marginLeft: 'auto',
    paddingHorizontal: spacing.small,
  },
  row: { paddingLeft: 6 },
})

export const $removeAddress = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: spacing.small, padding: spacing.large },
  question: { alignSelf: 'center', width: 225, marginBottom: spacing.small },
  remove: { backgroundColor: colors.textError, borderColor: colors.textError },
})
