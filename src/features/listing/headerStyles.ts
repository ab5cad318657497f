import { StyleSheet } from 'react-native'
import { kFavoriteIndicatorDiameterPDP } from '@/features/product/tile/FavoriteIndicator'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const kBannerHeight = 200
export const kLogoWidth = 140

const kSortBarHeight = 54
/** Above and below the skeleton of the sort bar */
const kSortGhostSpace = (kSortBarHeight - 16) / 2

export const $pipHeader = StyleSheet.create({
  container: { backgroundColor: colors.systemBackgroundPrimary },
  queryImageFrame: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 78,
    height: 78,
    marginTop: spacing.medium,
    borderWidth: 1,
    borderColor: colors.bordersPrimary,
  },
  queryImage: { width: 70, height: 70 },
  refinementRow: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  // As high as the sort bar: nothing moves when it comes.
  sortGhost: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.medium,
    paddingVertical: kSortGhostSpace,
  },
  closestMatch: { paddingTop: spacing.medium, paddingHorizontal: spacing.medium },
})

export const $pipStorefrontHeader = StyleSheet.create({
  banner: { width: '100%', height: kBannerHeight, overflow: 'hidden' },
  bannerImage: StyleSheet.absoluteFill,
  logo: { position: 'absolute', left: spacing.medium, bottom: spacing.medium, width: kLogoWidth },
  description: {
    marginTop: spacing.medium,
    marginLeft: spacing.medium,
    marginRight: spacing.medium + kFavoriteIndicatorDiameterPDP / 2,
  },
  favorite: {
    position: 'absolute',
    top: kBannerHeight - kFavoriteIndicatorDiameterPDP / 2,
    right: spacing.medium,
  },
  deals: { marginTop: spacing.medium },
  deal: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 76,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.backgroundGray,
  },
})

export const $colorSearchSwatch = StyleSheet.create({
  frame: {
    aspectRatio: 1,
    margin: spacing.medium,
    padding: spacing.micro,
    borderWidth: 1,
    borderColor: colors.bordersPrimary,
  },
})
