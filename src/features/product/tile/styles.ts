import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** Of the picture; carousels give their skeletons and last cards the same height. */
export const kPipItemHeight = 208
export const kFindSimilarButtonHeight = 28
/** Between two columns of products, and around each block of their skeleton */
export const kProductMargin = 4

export const $pipItem = StyleSheet.create({
  container: { flex: 1 },
  pictures: { height: kPipItemHeight },
  picture: { width: '100%', height: kPipItemHeight },
  statusTag: { position: 'absolute', top: 9, left: spacing.small },
  favorite: { position: 'absolute', top: 7, right: 7 },
  findSimilar: { position: 'absolute', top: 43, right: 7 },
  findSimilarIcon: { width: 16, height: 16 },
  luxeTag: { position: 'absolute', top: kPipItemHeight - 21, left: 0, width: 50, height: 21 },
  information: { marginTop: spacing.extraSmall },
  brand: { letterSpacing: 0.5 },
  price: { marginTop: spacing.micro },
})

/** Two columns, 8 apart and 16 from the edges of the screen. */
export const $productCell = StyleSheet.create({
  even: { flex: 1, paddingLeft: spacing.medium, paddingRight: spacing.tiny },
  odd: { flex: 1, paddingLeft: spacing.tiny, paddingRight: spacing.medium },
  rowSeparator: { height: 40, backgroundColor: colors.systemBackgroundPrimary },
})

export const productCellStyle = (index: number) => (index % 2 === 0 ? $productCell.even : $productCell.odd)

/** Lets a grid use its tiles again for other products, which costs a fraction of making new ones. */
export const productCellKey = (_product: unknown, index: number) => String(index % 2)
