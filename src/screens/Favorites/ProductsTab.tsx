import { FlashList } from '@shopify/flash-list'
import { View } from 'react-native'
import { CartItemsGhost, useAddedToCartNotice } from '@/features/cart'
import { favoriteProductCompare } from '@/features/favorites'
import { fetchFavoriteProducts, removeFavoriteProduct, selectFavoriteProducts } from '@/store/favorites'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { FavoriteProduct } from './FavoriteProduct'
import { MissingFavorites } from './MissingFavorites'
import { $favorites } from './styles'
import { FavoritesTabKeys } from './tabs'

export function ProductsTab({ onPressProduct }: { onPressProduct: (id: string) => void }) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const list = useAppSelector(selectFavoriteProducts)
  const confirmAddToBag = useAddedToCartNotice()

  const products = Object.values(list.value ?? {}).sort(favoriteProductCompare)
  const remove = (id: string) => removeFavoriteProduct(dispatch, customerId, id)

  if (products.length === 0) {
    return (
      <MissingFavorites
        tab={FavoritesTabKeys.PRODUCTS}
        list={list}
        fetchList={fetchFavoriteProducts}
        ghost={<CartItemsGhost />}
      />
    )
  }
  return (
    <FlashList
      data={products}
      keyExtractor={({ productId }) => productId}
      renderItem={({ item }) => (
        // A cell is used again for other products: the key keeps swipe, removal and options apart.
        <FavoriteProduct
          key={item.id}
          product={item}
          onPress={onPressProduct}
          onRemove={remove}
          onAddToBag={confirmAddToBag}
        />
      )}
      ItemSeparatorComponent={Separator}
    />
  )
}

const Separator = () => <View style={$favorites.separator} />
