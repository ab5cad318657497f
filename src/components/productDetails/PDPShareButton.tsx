import { View } from 'react-native'
import type { ProductRecord } from '@/types'
import { Icon } from '../Icon'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { $detailRow } from './styles'
import { useShareProduct } from './useShareProduct'

export function PDPShareButton({ product }: { product: ProductRecord }) {
  const shareProduct = useShareProduct(product)
  return (
    <Touchable onPress={shareProduct} style={[$detailRow.row, $detailRow.separator]}>
      <View style={$detailRow.title}>
        <Icon icon="share" style={$detailRow.icon} />
        <Text tx="pdp.shareItem" />
      </View>
    </Touchable>
  )
}
