import { View } from 'react-native'
import { Text, Touchable } from '@/components'
import { AddToBagTextWithIcon } from '@/features/cart'
import { spacing } from '@/theme'
import type { ProductRecord } from '@/types'
import { $favorites } from './styles'

type Props = { product?: ProductRecord; remove: () => unknown; onAddToBag: () => void }

export function FavoriteProductCTAs({ product, remove, onAddToBag }: Props) {
  if (product?.available) return <AddToBagTextWithIcon product={product} afterAddToBag={onAddToBag} />
  return (
    <View style={$favorites.unavailable}>
      <Text
        type="bodySm"
        tx={product ? 'common.soldOut' : 'favorites.unavailable'}
        style={$favorites.error}
      />
      <Touchable hitSlop={spacing.medium} onPress={() => remove()}>
        <Text type="bodySmSemiBold" tx="favorites.remove" style={$favorites.error} />
      </Touchable>
    </View>
  )
}
