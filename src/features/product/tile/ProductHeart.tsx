import { useProductFavorites } from '@/features/favorites/useProductFavorites'
import { translate } from '@/i18n'
import { FavoriteSourceLocation, type ProductRecord } from '@/types'
import { FavoriteIndicator, FavoriteIndicatorSize } from './FavoriteIndicator'
import { $pipItem } from './styles'

/** The heart of a product tile. Apart from the tile, so that a change of the favorites draws hearts alone. */
export function ProductHeart({ product }: { product: ProductRecord }) {
  const { hasInFavorites, addToFavorites, removeFromFavorites } = useProductFavorites(
    FavoriteSourceLocation.PIP,
    product,
  )
  const label = hasInFavorites ? 'a11y.product.favorites.remove' : 'a11y.product.favorites.add'
  return (
    <FavoriteIndicator
      itemId={product.id}
      sizeType={FavoriteIndicatorSize.pip}
      isFavorite={hasInFavorites}
      onAdd={addToFavorites}
      onRemove={removeFromFavorites}
      accessibilityLabel={translate(label, { title: product.title })}
      containerStyle={$pipItem.favorite}
    />
  )
}
