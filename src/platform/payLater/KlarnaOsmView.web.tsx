import { useEffectEvent, useLayoutEffect } from 'react'
import { Text, View } from 'react-native'
import { colors, typography } from '@/theme'
import type { KlarnaOsmView as OsmView } from './types'

const kInstallments = 4

/** The service's message for apps exists on phones alone. This line stands in for it. */
export const KlarnaOsmView: OsmView = ({ purchaseAmount, onHeightChange, style }) => {
  const tellHeight = useEffectEvent(() => onHeightChange(typography.caption.lineHeight))
  useLayoutEffect(() => tellHeight(), [])

  // Not by `toLocaleString`, whose first call holds up the product page on a slow phone.
  const installment = (Math.ceil(purchaseAmount / kInstallments) / 100)
    .toFixed(2)
    .replace(/\B(?=(\d{3})+\.)/g, ',')
  return (
    <View style={style}>
      <Text style={[typography.caption, { color: colors.textSecondary }]}>
        {`or ${kInstallments} payments of $${installment}`}
      </Text>
    </View>
  )
}
