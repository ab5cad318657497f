import { StyleSheet, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { PreLovedTag } from '@/components/PreLovedTag'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { showModal } from '@/navigation/modals'
import { ModalName } from '@/navigation/names'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { noop } from '@/utils/async'
import { isPreLoved } from '@/utils/products'
import { $notice } from './styles'

/** In what state a pre-owned product is. */
export function ProductCondition({ product }: { product: Pick<ProductRecord, 'condition'> }) {
  if (!isPreLoved(product)) return null
  const condition = product.condition?.replace('Preowned - ', '')
  return (
    <View style={[$notice.row, $condition.row]}>
      <PreLovedTag />
      <Touchable
        hitSlop="auto"
        onPress={() => showModal(ModalName.ProductCondition).catch(noop)}
        style={$condition.line}
      >
        <Text tx="pdp.condition" txOptions={{ condition }} />
        <Icon icon="info" />
      </Touchable>
    </View>
  )
}

const $condition = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: spacing.extraSmall },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
})
