/*
 * Joins a product's favorites to the heart button: the hook supplies the stored state and the two
 * calls that change it, and FavoriteIndicator decides when to make them.
 */
import { useProductFavorites } from '@/features/favorites'
import { translate } from '@/i18n'
import type { FavoriteSourceLocation, ProductRecord } from '@/types'
import { FavoriteIndicator, FavoriteIndicatorSize } from '../tile/FavoriteIndicator'

type Props = {
  product: ProductRecord
  location: FavoriteSourceLocation
  containerStyle?: Parameters<typeof FavoriteIndicator>[0]['containerStyle']
}

/** The large heart of a product view. */
export function ProductViewHeart({ product, location, containerStyle }: Props) {
  const { hasInFavorites, addToFavorites, removeFromFavorites } = useProductFavorites(location, product)
  // Names what a press would do to the stored state, so a stored product gets the removal text.
  const label = hasInFavorites ? 'a11y.product.favorites.remove' : 'a11y.product.favorites.add'
  return (
    <FavoriteIndicator
      sizeType={FavoriteIndicatorSize.pdp}
      isFavorite={hasInFavorites}
      onAdd={addToFavorites}
      onRemove={removeFromFavorites}
      accessibilityLabel={translate(label, { title: product.title })}
      containerStyle={containerStyle}
    />
  )
}
