import { View } from 'react-native'
import { Text, Touchable } from '@/components'
import { AddToBagTextWithIcon } from '@/features/cart'
import { fetchFavoriteProducts } from '@/store/favorites'
import { selectCustomerId } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import { spacing } from '@/theme'
import type { ProductRecord } from '@/types'
import { reportError } from '@/utils'
import { $favorites } from './styles'

type Props = { product?: ProductRecord; remove: () => unknown; onAddToBag: () => void }

export function FavoriteProductCTAs({ product, remove, onAddToBag }: Props) {
  const { dispatch, getState } = useAppStore()
  const reload = () => fetchFavoriteProducts(dispatch, selectCustomerId(getState())).catch(reportError)
  if (product?.available) {
    return <AddToBagTextWithIcon product={product} afterAddToBag={onAddToBag} afterRefusal={reload} />
  }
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
