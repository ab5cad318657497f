import { View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { ProductRecord } from '@/types'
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
