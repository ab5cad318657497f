import { StyleSheet } from 'react-native'
import { colors, spacing } from '@/theme'

export const $account = StyleSheet.create({
  failure: { marginHorizontal: spacing.medium, marginTop: spacing.medium },
  unknown: { flexGrow: 0, alignItems: 'center', paddingTop: spacing.massive, paddingBottom: spacing.large },
})

export const $accountDetails = StyleSheet.create({
  header: { paddingHorizontal: spacing.medium, paddingTop: spacing.huge, paddingBottom: spacing.large },
  passwordNotice: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    padding: spacing.small,
    backgroundColor: colors.textSuccess,
  },
  passwordText: { color: colors.textNotification },
  notice: { marginBottom: spacing.extraSmall },
})

export const $accountSignInOptions = StyleSheet.create({
  container: { gap: spacing.extraSmall, paddingHorizontal: spacing.medium, paddingTop: spacing.huge },
  logo: { alignSelf: 'center', width: 56, height: 56 },
  header: { margin: spacing.medium },
})

export const $accountIncentives = StyleSheet.create({
  container: {
    gap: spacing.medium,
    marginTop: spacing.extraLarge,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.large,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  badge: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  icon: { width: 24, height: 24 },
})

export const kOrderTileHeight = 162

export const $orderCarousel = StyleSheet.create({
  container: { marginTop: spacing.medium },
  header: { marginHorizontal: spacing.medium, marginBottom: spacing.medium },
  list: { gap: spacing.extraSmall, paddingHorizontal: spacing.medium },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.small,
    minWidth: 172,
    minHeight: kOrderTileHeight,
    padding: spacing.medium,
    paddingBottom: spacing.small,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundBox,
  },
  picture: { width: 100, height: 100 },
  failure: { flexGrow: 0, minHeight: 204, paddingBottom: 0 },
  notice: { marginHorizontal: spacing.medium, marginBottom: spacing.medium },
  empty: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium, margin: spacing.medium },
})

export const $accountFooter = StyleSheet.create({
  member: {
    gap: spacing.large,
    marginHorizontal: spacing.medium,
    marginBottom: spacing.extraSmall,
    paddingBottom: spacing.large,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  deletion: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.tiny },
  legal: { gap: spacing.extraSmall, padding: spacing.large },
  logo: { alignSelf: 'center', height: 24, maxWidth: '100%', marginBottom: spacing.extraSmall },
})
