import { StyleSheet } from 'react-native'
import { PageIndicator } from '@/components/PageIndicator'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

type Props = { currentIndex: number; itemsCount: number }

/** Bars over the lower edge of a carousel. Their look is their own, whatever the carousel says. */
export const PageIndicatorBars = ({ currentIndex, itemsCount }: Props) => (
  <PageIndicator
    currentIndex={currentIndex}
    itemsCount={itemsCount}
    dotStyle={$bars.bar}
    dotActiveStyle={$bars.active}
    style={$bars.row}
  />
)

export const $bars = StyleSheet.create({
  row: { position: 'absolute', bottom: spacing.extraSmall, pointerEvents: 'none' },
  bar: {
    width: 20,
    height: 2,
    marginHorizontal: spacing.micro,
    borderRadius: 0,
    backgroundColor: colors.dotsSecondary,
  },
  active: { backgroundColor: colors.shadowPrimary },
})
