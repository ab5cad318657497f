import { StyleSheet } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

export const NUMBER_OF_COLUMNS = 3
/** Height over width, of both kinds of tile */
export const ITEM_ASPECT_RATIO = 1.285
export const kGap = 4

const tile = (width: number) => ({ width, height: width * ITEM_ASPECT_RATIO })

export const tileSizes = (appWidth: number) => ({
  small: tile((appWidth - (NUMBER_OF_COLUMNS - 1) * kGap) / NUMBER_OF_COLUMNS),
  big: tile((appWidth / NUMBER_OF_COLUMNS) * 2 - kGap / 2),
})

export const $discoverFeed = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: kGap },
  stack: { gap: kGap },
  tile: { backgroundColor: colors.systemBackgroundPrimary },
  price: {
    position: 'absolute',
    left: spacing.extraSmall,
    bottom: 10,
    paddingHorizontal: 6,
    borderRadius: 2,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  failure: { paddingTop: spacing.extraLarge },
})
