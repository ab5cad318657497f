import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import type { OrderItemRecord } from '@/types'
import { OrderItemImage } from './OrderItemImage'

type Props = {
  lines: readonly OrderItemRecord[]
  slots: number
  overflowText: (count: number) => string
  slotStyle: StyleProp<ViewStyle>
}

/** A row with a picture for each line. When not all fit, the last slot tells how many more there are. */
export function OrderPictures({ lines, slots, overflowText, slotStyle }: Props) {
  const shown = lines.length <= slots ? lines : lines.slice(0, slots - 1)
  return (
    <View style={$orderPictures.row}>
      {shown.map((line, position) => (
        <OrderItemImage key={position} source={line.images?.[0]} style={slotStyle} />
      ))}
      {shown.length < lines.length && (
        <View style={[$orderPictures.overflow, slotStyle]}>
          <Text type="bodySmMedium" center text={overflowText(lines.length - shown.length)} />
        </View>
      )}
    </View>
  )
}

const $orderPictures = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.extraSmall },
  overflow: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.productImageOverlay },
})
